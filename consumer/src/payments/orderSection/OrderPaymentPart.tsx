import { IntoView } from '@marevo/ui';
import { ConfirmedPaymentRecords } from '../receipts/ConfirmedPaymentRecords';
import { PaidCard } from './PaidCard';
import { PaymentCheck } from './PaymentCheck';
import { UnpaidCard } from './UnpaidCard';
import { useOrderPaymentPart } from './useOrderPaymentPart';

/** How far the payment of an order is, and what its payer can do about it. A lost connection takes none of it away. */
export function OrderPaymentPart({ orderId }: { orderId: string }) {
  const payment = useOrderPaymentPart(orderId);
  const { summary, assisted } = payment;
  const hasCard = summary && (summary.paid || summary.status !== 'NOT_STARTED' || summary.can_pay);
  if (!hasCard) return <PaymentCheck payment={payment} />;
  return (
    <>
      <IntoView on={payment.answers}>
        {summary.paid ? (
          <PaidCard payment={payment} summary={summary} />
        ) : (
          <UnpaidCard payment={payment} summary={summary} />
        )}
      </IntoView>
      {summary.paid && !assisted && <ConfirmedPaymentRecords key={orderId} orderId={orderId} />}
    </>
  );
}
