/*
 * Gives a business something to buy with: a cart, a saved list and a completed, paid order. The
 * offers are named by the ids that `sampleWholesaleOffers` builds, so a renamed product or shop
 * has to be changed here too. `inCart` replaces only the cart; the saved list and the order stay
 * the same.
 */
import { stockList, stockListItem, stockListsIn } from '../records/stockList';
import type { World } from '../server/World';
import { addOrder } from '../services/wholesale/orders';
import { registeredPlace } from '../services/wholesale/places';

const item = (offerId: string, quantity: number) => ({ offerId, quantity });
const RICE = item('bulk-super-rice-25-kg--owino', 4);
const SUGAR = item('bulk-sugar-1-kg--kasozi', 3);
const OIL = item('bulk-cooking-oil-2-litres--owino', 2);

/** A cart with goods of two shops, a saved list, and an order that arrived last week. */
export function addWholesaleBuying(world: World, businessId: string, inCart = [RICE, SUGAR, OIL]): void {
  const items = (wanted: (typeof RICE)[]) => wanted.map(({ offerId, quantity }) => stockListItem(offerId, quantity));
  stockListsIn(world).push(
    stockList({ businessId, name: 'Cart', isCart: true, items: items(inCart) }),
    stockList({ businessId, name: 'Every Monday', items: items([RICE, SUGAR]) }),
  );
  const order = addOrder(world, {
    businessId,
    shopId: 'owino',
    lines: [RICE, OIL],
    lifecycle: 'COMPLETED',
    paid: true,
    payment: { state: 'SUCCEEDED', provider: 'MTN' },
    destination: { type: 'MERCHANT_LOCATION', id: registeredPlace(world, businessId).id },
    deliveryMode: 'MAREVO_DELIVERY',
    submittedAt: world.timeIn(-7 * 24 * 3600),
  });
  // Set afterwards because the ids of the lines come with the order. It goes by position: the
  // first line, rice, gets 110,000 and the other, oil, 82,000, each 2,000 below the listed price.
  order.agreed = Object.fromEntries(order.lines.map(({ id }, index) => [id, index === 0 ? 110_000 : 82_000]));
}
