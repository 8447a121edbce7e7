import { Button, InlineAlert } from '@marevo/ui';
import { ConfirmedPaymentRecords } from '../receipts/ConfirmedPaymentRecords';
import { PaidCard } from './PaidCard';
import { UnpaidCard } from './UnpaidCard';
import { useOrderPaymentPart } from './useOrderPaymentPart';

/** How far the payment of an order is, and what its payer can do about it. */
export function OrderPaymentPart({ orderId }: { orderId: string }) {
  const payment = useOrderPaymentPart(orderId);
  const { summary, online, readFailed, reading, isKnown, isCurrent, isBusy, assisted } = payment;
  return (
    <>
      {!isKnown && (
        <InlineAlert tone="warning">
          Could not check payment. If you already paid, do not pay again until Marevo checks it.
        </InlineAlert>
      )}
      {readFailed && online && (
        <Button block variant="secondary" disabled={reading || isBusy} onPress={() => void payment.check()}>
          Check payment
        </Button>
      )}
      {summary?.paid && isCurrent && <PaidCard payment={payment} summary={summary} />}
      {summary?.paid && isCurrent && !assisted && <ConfirmedPaymentRecords key={orderId} orderId={orderId} />}
      {summary && !summary.paid && isKnown && (summary.status !== 'NOT_STARTED' || summary.can_pay) && (
        <UnpaidCard payment={payment} summary={summary} />
      )}
    </>
  );
}
