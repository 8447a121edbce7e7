import { Button, Stack } from '@marevo/ui';
import type { ConsumerCart } from '../../api/calls/cart';
import { isStillCart } from './recoverOrder';
import type { PlaceOrder } from './usePlaceOrder';

interface UnclearOrderProps {
  order: PlaceOrder;
  /** As last read. */
  cart: ConsumerCart | undefined;
  online: boolean;
  openOrders: () => void;
}

/** Ways to learn what became of an order whose answer was lost. */
export function UnclearOrder({ order, cart, online, openOrders }: UnclearOrderProps) {
  const { unclear, progress, isChecking } = order;
  if (!unclear || progress.isRunning) return null;
  const name = unclear.canBeFound ? 'Find my order' : 'Check again';
  // If the server can't look for the order, only its cart can tell, and only as long as it is there.
  const canTell = unclear.canBeFound || isStillCart(cart, unclear);
  return (
    <Stack gap={2}>
      {canTell && (
        <Button block loading={isChecking} disabled={!online} onPress={order.find}>
          {isChecking ? 'Checking…' : name}
        </Button>
      )}
      <Button variant={canTell ? 'secondary' : 'primary'} block onPress={openOrders}>
        Check My Orders
      </Button>
    </Stack>
  );
}
