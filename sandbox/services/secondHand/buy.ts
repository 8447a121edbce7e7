import { randomInt } from 'node:crypto';
import { type Order, type OrderedItem, order, ordersIn } from '../../records/order';
import type { PersonalListing } from '../../records/personalListing';
import type { Shopper } from '../../records/shopper';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { basketOf, chosenFromBasket } from './basket';
import { sellerOf } from './market';
import { changeListing } from './personalListings';
import { quoteInForce } from './quote';

/** How an order names something that a person sells. */
export function soldItem(world: World, listing: PersonalListing): OrderedItem {
  const { id, name } = sellerOf(world, listing);
  const { id: offerId, title, price } = listing;
  return { offerId, productId: offerId, name: title, shop: { id, name }, price, quantity: 1 };
}

/** Makes one order of things in the basket, and keeps them for this buyer. */
export function buyUsed(world: World, customer: Shopper, request: Record<string, unknown>): Order {
  if (!text(request.clientRequestId)) throw new Refusal(400, 'This purchase has no request id.');
  const listings = chosenFromBasket(world, customer, request.listingIds);
  const { method, destinationId, deliveryFee, prices } = quoteInForce(world, customer, request);
  const dearer = listings.find(({ id, price }) => prices.get(id) !== price);
  if (dearer) throw new Refusal(409, `The price of “${dearer.title}” has changed. Review the prices again.`);
  const placed = order({
    customerId: customer.customerId,
    state: 'NEW',
    payment: 'AWAITING_PAYMENT',
    placedAt: world.timeIn(0),
    isSecondHand: true,
    fulfilment: method === 'PUDO' ? 'PICKUP' : 'DELIVERY',
    stationId: method === 'PUDO' ? destinationId : undefined,
    deliveryFee,
    deliveryPin: String(randomInt(10_000)).padStart(4, '0'),
    items: listings.map((one) => soldItem(world, one)),
  });
  ordersIn(world).unshift(placed);
  for (const one of listings) {
    changeListing(one, { state: 'RESERVED', orderId: placed.id });
    basketOf(world, customer).delete(one.id);
  }
  return placed;
}
