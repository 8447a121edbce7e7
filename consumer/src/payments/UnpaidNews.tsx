import { checkingOrderPayment } from './orderPaymentStates';
import { PaymentNews } from './PaymentNews';
import type { useOrderPayment } from './useOrderPayment';

interface UnpaidNewsProps {
  payment: Pick<ReturnType<typeof useOrderPayment>, 'summary' | 'waiting' | 'isOutdated' | 'isNews' | 'answers'>;
}

/** What the server says of the payment of an unpaid order, and which phone was asked, or why the last try failed. */
export function UnpaidNews({ payment }: UnpaidNewsProps) {
  const { summary, waiting } = payment;
  if (payment.isOutdated) return <PaymentNews payment={payment} text="Your payment may have gone through." />;
  const last = summary?.attempts[0];
  const failure = waiting ? undefined : last?.failure?.message;
  const isAsked = waiting && last?.provider !== 'CARD' && checkingOrderPayment(last?.status);
  return (
    <>
      <PaymentNews payment={payment} text={summary?.message} />
      {isAsked && last?.paying_number && (
        <PaymentNews payment={payment} text={`The request went to ${last.paying_number}.`} />
      )}
      {failure && !summary?.message?.includes(failure) && <PaymentNews payment={payment} text={failure} />}
    </>
  );
}
