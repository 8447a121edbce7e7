import { Button, Stack } from '@marevo/ui';
import type { PlaceOrder } from './usePlaceOrder';

interface UnclearOrderProps {
  order: PlaceOrder;
  online: boolean;
  openOrders: () => void;
}

/** Ways to learn what became of an order whose answer was lost. */
export function UnclearOrder({ order, online, openOrders }: UnclearOrderProps) {
  const { unclear, progress, isChecking } = order;
  if (!unclear || progress.isRunning) return null;
  const name = unclear.isReviewed ? 'Find my order' : 'Check again';
  return (
    <Stack gap={2}>
      <Button block loading={isChecking} disabled={!online} onPress={order.find}>
        {isChecking ? 'Checking…' : name}
      </Button>
      <Button variant="secondary" block onPress={openOrders}>
        Check My Orders
      </Button>
    </Stack>
  );
}
