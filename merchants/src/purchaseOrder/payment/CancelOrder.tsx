/*
 * Asks before it cancels an unpaid order, then reads the order again whatever the outcome. The
 * work goes through payment.run, which also carries paying and checking, so one running value
 * closes the button and the question alike.
 */
import { Button, errorMessage } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { cancelPurchaseOrder } from '../../api/calls/purchaseOrders';
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';
import { PageQuestion } from '../../shared/PageQuestion';
import { noteOwnEnding } from '../tracking/useNewEndings';
import { useOrderArrival } from '../useOrderArrival';
import type { BuyerPayment } from './useBuyerPayment';

const CANCELLED: readonly PurchaseOrderLifecycle[] = ['CANCELLED', 'ORDER_CANCELLED'];

interface CancelOrderProps {
  payment: BuyerPayment;
  /** Reads the order again. */
  onRefresh: () => unknown;
}

/** Calls off an order that is not paid yet. */
export function CancelOrder({ payment, onRefresh }: CancelOrderProps) {
  const { order, disabled, running, run } = payment;
  const [isAsked, setIsAsked] = useState(false);
  const [failure, setFailure] = useState<string>();
  const id = order.purchase_order_id;
  const queries = useQueryClient();
  const hasArrived = useOrderArrival(id);
  // Any running work counts, not just 'cancel': a payment check begun elsewhere on the page closes
  // this button too.
  const isClosed = disabled || running !== undefined;

  const cancel = () =>
    run('cancel', async () => {
      setFailure(undefined);
      try {
        // A failed call may still have reached the server. If hasArrived resolves, having been
        // told which lifecycles count as cancelled, the code goes on as after a success; if it
        // rejects, the failure is shown and the question stays open.
        await cancelPurchaseOrder(id, '').catch((error) =>
          hasArrived(error, ({ lifecycle }) => CANCELLED.includes(lifecycle)),
        );
        void noteOwnEnding(queries, id);
        setIsAsked(false);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
      }
      // Stands after the try, so that a failed cancellation also refreshes the order.
      await onRefresh();
    });
  const ask = () => {
    // "Keep order" leaves the failure in state, so it is cleared before the question opens anew.
    setFailure(undefined);
    setIsAsked(true);
  };
  if (!isAsked) {
    return (
      <Button block variant="secondary" disabled={isClosed} onPress={ask}>
        Cancel order
      </Button>
    );
  }
  return (
    <PageQuestion
      title="Cancel this order?"
      text={order.rfq_id ? 'You may not get its agreed price again.' : undefined}
      yes="Yes, cancel order"
      no="Keep order"
      variant="danger"
      disabled={isClosed}
      busy={running === 'cancel'}
      failure={failure}
      onYes={() => void cancel()}
      onNo={() => setIsAsked(false)}
    />
  );
}
