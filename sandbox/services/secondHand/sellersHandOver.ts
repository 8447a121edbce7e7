import type { Order } from '../../records/order';
import { SELLERS } from '../../samples/usedGoods';
import type { World } from '../../server/World';
import { enter } from '../shopping/orderJourney';
import { personalListingsIn } from './personalListings';

const ALL_READY_AFTER = 20_000;

/** The sellers of the samples bring what was paid by themselves, one after the other, and it waits for its buyer soon after. */
export function sellersHandOver(world: World, order: Order): void {
  if (!order.isSecondHand || order.state !== 'NEW') return;
  const sold = personalListingsIn(world).filter(({ sale }) => sale?.soldAt && sale.orderId === order.id);
  const sellers = [...new Set(sold.map(({ sellerId }) => sellerId))];
  const paidFor = world.now() - Date.parse(sold[0]?.sale?.soldAt ?? '');
  const state = order.fulfilment === 'PICKUP' ? 'READY_FOR_PICKUP' : 'OUT_FOR_DELIVERY';
  for (const [index, shop] of sellers.entries()) {
    const readyAfter = (ALL_READY_AFTER * (index + 1)) / sellers.length;
    const isFromSamples = SELLERS.some(({ id }) => id === shop);
    if (!isFromSamples || order.partStates[shop] || paidFor < readyAfter / 2) continue;
    for (const { sellerId, sale } of sold) if (sale && sellerId === shop) sale.handedOverAt ??= world.timeIn(0);
    if (paidFor >= readyAfter) enter(order, { state, changedAt: world.timeIn(0), shop });
  }
}
