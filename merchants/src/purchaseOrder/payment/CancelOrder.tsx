import { Button, Card, errorMessage, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { cancelPurchaseOrder } from '../../api/calls/purchaseOrders';
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';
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
  const hasArrived = useOrderArrival(id);
  const isClosed = disabled || running !== undefined;

  const cancel = () =>
    run('cancel', async () => {
      setFailure(undefined);
      try {
        await cancelPurchaseOrder(id, '').catch((error) =>
          hasArrived(error, ({ lifecycle }) => CANCELLED.includes(lifecycle)),
        );
        setIsAsked(false);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
      }
      await onRefresh();
    });
  if (!isAsked) {
    return (
      <Button block variant="secondary" disabled={isClosed} onPress={() => setIsAsked(true)}>
        Cancel order
      </Button>
    );
  }
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Cancel this order?</ThemedText>
        {failure && <InlineAlert tone="alert">{failure}</InlineAlert>}
        <Button block variant="danger" disabled={isClosed} loading={running === 'cancel'} onPress={() => void cancel()}>
          Yes, cancel order
        </Button>
        <Button block variant="secondary" disabled={running === 'cancel'} onPress={() => setIsAsked(false)}>
          Keep order
        </Button>
      </Stack>
    </Card>
  );
}
