/*
 * Sets up a buyer with spending rules, four orders at different stages, an agreed price and a
 * filled cart. The first two orders get their agreed prices after `addOrder` has returned, since
 * these are kept by line id. Count, claim and refund of the first order tell one story and have to
 * be changed together.
 */
import { NO_POLICY, procurementPoliciesIn } from '../records/procurementPolicy';
import { regularShop, regularShopsIn } from '../records/regularShop';
import { stockList, stockListItem, stockListsIn } from '../records/stockList';
import type { World } from '../server/World';
import { addClaim } from '../services/wholesale/claims';
import { addOrder } from '../services/wholesale/orders';
import { registeredPlace } from '../services/wholesale/places';
import { pictureAddress } from './categoryPicture';
import { addCount } from './countedGoods';

const DAY = 24 * 3600;

/**
 * A business that books each order on a group and needs an approval for large ones: heavy rice from another city to be sent
 * for, rice on a chosen truck, an order that waits at a pickup point, and one of which something was missing. It pays Owino
 * Traders an agreed price.
 */
export function addWholesaleDrafts(world: World, businessId: string): void {
  // The threshold is money written as text. The 20 sacks from Kasozi further down go beyond it: 20
  // × 115,000 is 2,300,000, and still 2,254,000 at the lower price from ten units on.
  procurementPoliciesIn(world).set(businessId, {
    ...NO_POLICY,
    approval_threshold: '2000000.00',
    require_cost_centre: true,
    cost_centres: ['Shop in Kisenyi', 'Market stall'],
    updated_at: world.timeIn(-30 * DAY),
  });
  const oil = 'bulk-cooking-oil-2-litres--owino';
  // Shared by the orders that go to the business itself; the one at the pickup point names its
  // station instead.
  const destination = { type: 'MERCHANT_LOCATION', id: registeredPlace(world, businessId).id } as const;
  const arrived = addOrder(world, {
    businessId,
    shopId: 'owino',
    lines: [{ offerId: 'bulk-maize-flour-2-kg--owino', quantity: 6 }],
    lifecycle: 'COMPLETED',
    costCentre: 'Market stall',
    paid: true,
    payment: { state: 'SUCCEEDED', provider: 'MTN' },
    destination,
    deliveryMode: 'MAREVO_DELIVERY',
    submittedAt: world.timeIn(-5 * DAY),
    refunds: [{ id: 'refund-maize', amount: 60_000, status: 'PROCESSING', reason: 'One bale was missing' }],
  });
  // One bale costs 60,000, so the refund, the amount claimed and the single missing bale all fit
  // together.
  arrived.agreed = Object.fromEntries(arrived.lines.map(({ id }) => [id, 60_000]));
  addCount(world, arrived, { missing: 1 });
  // `refund_id` has to repeat the id given in `refunds` above, which ties the claim to its money.
  // The amount is text here but a number in the refund.
  addClaim(world, arrived, {
    kind: 'SHORT_SHIPMENT',
    reason: 'One bale was missing',
    quantity: 1,
    trade_unit: 'BALE',
    product_name: 'Maize flour 2 kg',
    photo_url: pictureAddress('maize-flour-2-kg'),
    amount_claimed: '60000.00',
    status: 'CLOSED',
    outcome: 'ACCEPTED',
    refund_id: 'refund-maize',
  });
  const waiting = addOrder(world, {
    businessId,
    shopId: 'owino',
    lines: [{ offerId: oil, quantity: 4 }],
    lifecycle: 'AT_PUDO',
    costCentre: 'Market stall',
    paid: true,
    payment: { state: 'SUCCEEDED', provider: 'AIRTEL' },
    destination: { type: 'PUDO_STATION', id: 'pudo-nakasero' },
    deliveryMode: 'MAREVO_DELIVERY',
    submittedAt: world.timeIn(-DAY),
  });
  waiting.agreed = Object.fromEntries(waiting.lines.map(({ id }) => [id, 84_000]));
  // No `lifecycle` or payment is given for this order or the next, unlike the two before.
  addOrder(world, {
    businessId,
    shopId: 'kasozi',
    lines: [{ offerId: 'bulk-super-rice-25-kg--kasozi', quantity: 20 }],
    costCentre: 'Shop in Kisenyi',
    destination,
    deliveryMode: 'MAREVO_DELIVERY',
    vehicle: 'PICKUP',
  });
  // 8 × 190,000 is 1,520,000, which stays below the approval threshold.
  addOrder(world, {
    businessId,
    shopId: 'pece-traders',
    lines: [{ offerId: 'bulk-brown-rice-50-kg--pece-traders', quantity: 8 }],
    destination,
  });

  const rice = 'bulk-super-rice-25-kg--owino';
  // Holds for rice alone, from 20 days ago until 40 days from now, and is 6,000 below Owino's
  // listed 112,000.
  const price = {
    id: 'price-of-rice',
    offerId: rice,
    price: 106_000,
    from: world.timeIn(-20 * DAY),
    until: world.timeIn(40 * DAY),
    version: 1,
  };
  regularShopsIn(world).push(regularShop({ businessId, status: 'ACTIVE', prices: [price] }));
  // Only the rice in this cart has an agreed price. Eight cartons of oil respect its multiple of
  // two and stay under the ten from which it gets cheaper.
  const items = [stockListItem(rice, 4), stockListItem(oil, 8)];
  stockListsIn(world).push(stockList({ businessId, name: 'Cart', isCart: true, items }));
}
