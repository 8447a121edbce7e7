import { PaymentNews } from './PaymentNews';
import type { useOrderPayment } from './useOrderPayment';

interface UnpaidNewsProps {
  payment: Pick<ReturnType<typeof useOrderPayment>, 'summary' | 'waiting' | 'isNews' | 'answers'>;
}

/** What the server says of the payment of an unpaid order, and why the last one failed, unless another one waits. */
export function UnpaidNews({ payment }: UnpaidNewsProps) {
  const { summary, waiting } = payment;
  const failure = waiting ? undefined : summary?.attempts[0]?.failure?.message;
  return (
    <>
      <PaymentNews payment={payment} text={summary?.message} />
      {failure && failure !== summary?.message && <PaymentNews payment={payment} text={failure} />}
    </>
  );
}
