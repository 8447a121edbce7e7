import type { Order } from '../../records/order';
import { SELLERS } from '../../samples/usedGoods';
import type { World } from '../../server/World';
import { personalListingsIn } from './personalListings';

const HANDED_OVER_AFTER = 10_000;
const READY_AFTER = 20_000;

/** The sellers of the samples bring what was paid by themselves, and it waits for its buyer soon after. */
export function sellersHandOver(world: World, order: Order): void {
  if (!order.isSecondHand || order.state !== 'NEW') return;
  const sold = personalListingsIn(world).filter(({ sale }) => sale?.soldAt && sale.orderId === order.id);
  const isFromSamples = sold.every(({ sellerId }) => SELLERS.some(({ id }) => id === sellerId));
  const paidFor = world.now() - Date.parse(sold[0]?.sale?.soldAt ?? '');
  if (!isFromSamples || !(paidFor >= HANDED_OVER_AFTER)) return;
  for (const { sale } of sold) if (sale) sale.handedOverAt ??= world.timeIn(0);
  if (paidFor < READY_AFTER) return;
  const isCollected = order.fulfilment === 'PICKUP';
  const state = isCollected ? 'READY_FOR_PICKUP' : 'OUT_FOR_DELIVERY';
  Object.assign(order, { state, collectable: isCollected, changedAt: world.timeIn(0) });
}
