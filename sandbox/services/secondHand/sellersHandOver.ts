import type { Order } from '../../records/order';
import type { PersonalListing } from '../../records/personalListing';
import { SELLERS } from '../../samples/usedGoods';
import type { World } from '../../server/World';
import { DEMO } from '../../server/Worlds';
import { enter } from '../shopping/orderJourney';
import { personalListingsIn } from './personalListings';

const ALL_READY_AFTER = 20_000;
/** In the demo world, a thing waits for its buyer this long after its seller has handed it over. */
const BROUGHT_AFTER = 10_000;

const isBrought = (world: World, { sale }: PersonalListing): boolean =>
  world.id === DEMO &&
  (sale?.soldAt ?? '') >= world.openedAt &&
  sale?.handedOverAt !== undefined &&
  world.now() - Date.parse(sale.handedOverAt) >= BROUGHT_AFTER;

/**
 * Sellers from the samples hand over paid things by themselves, one seller after the other. Soon after, the things wait
 * for their buyer.
 */
export function sellersHandOver(world: World, order: Order): void {
  if (!order.isSecondHand || order.state !== 'NEW') return;
  const sold = personalListingsIn(world).filter(({ sale }) => sale?.soldAt && sale.orderId === order.id);
  const sellers = [...new Set(sold.map(({ sellerId }) => sellerId))];
  const paidFor = world.now() - Date.parse(sold[0]?.sale?.soldAt ?? '');
  const state = order.fulfilment === 'PICKUP' ? 'READY_FOR_PICKUP' : 'OUT_FOR_DELIVERY';
  for (const [index, shop] of sellers.entries()) {
    if (order.partStates[shop]) continue;
    const things = sold.filter(({ sellerId }) => sellerId === shop);
    const isFromSamples = SELLERS.some(({ id }) => id === shop);
    const readyAfter = (ALL_READY_AFTER * (index + 1)) / sellers.length;
    if (isFromSamples && paidFor >= readyAfter / 2) {
      for (const { sale } of things) if (sale) sale.handedOverAt ??= world.timeIn(0);
    }
    const isReady = isFromSamples ? paidFor >= readyAfter : things.every((one) => isBrought(world, one));
    if (isReady) enter(order, { state, changedAt: world.timeIn(0), shop });
  }
}
