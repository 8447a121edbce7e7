import { ConfirmedPaymentRecords } from '../receipts/ConfirmedPaymentRecords';
import { PaidCard } from './PaidCard';
import { PaymentCheck } from './PaymentCheck';
import { UnpaidCard } from './UnpaidCard';
import { useOrderPaymentPart } from './useOrderPaymentPart';

/** How far the payment of an order is, and what its payer can do about it. A lost connection takes none of it away. */
export function OrderPaymentPart({ orderId }: { orderId: string }) {
  const payment = useOrderPaymentPart(orderId);
  const { summary, assisted } = payment;
  if (summary?.paid) {
    return (
      <>
        <PaidCard payment={payment} summary={summary} />
        {!assisted && <ConfirmedPaymentRecords key={orderId} orderId={orderId} />}
      </>
    );
  }
  const hasCard = summary && (summary.status !== 'NOT_STARTED' || summary.can_pay);
  return hasCard ? <UnpaidCard payment={payment} summary={summary} /> : <PaymentCheck payment={payment} />;
}
