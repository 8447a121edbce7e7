/*
 * Turns chosen things from the basket into one second-hand order that awaits payment. The basket,
 * the quote and the prices are checked before anything is written, so a refused purchase reserves
 * nothing. Each listing then carries the id of its order, by which it is later marked as sold or
 * set free.
 */
import { newPin } from '../../records/newPin';
import { type Order, type OrderedItem, order, ordersIn } from '../../records/order';
import type { PersonalListing } from '../../records/personalListing';
import type { Shopper } from '../../records/shopper';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { doorOf } from '../shopping/destinationCity';
import { basketOf, chosenFromBasket } from './basket';
import { sellerOf, wayPrice } from './market';
import { changeListing } from './personalListings';
import { quoteInForce } from './quote';

/** A thing that a person sells, in the form in which orders hold their items. */
export function soldItem(world: World, listing: PersonalListing): OrderedItem {
  const { id, name } = sellerOf(world, listing);
  const { id: offerId, title, price } = listing;
  return { offerId, productId: offerId, name: title, shop: { id, name }, price, quantity: 1 };
}

/** An order that holds these listings for its buyer. */
export function orderUsed(world: World, listings: PersonalListing[], fields: Partial<Order>): Order {
  // The caller's fields come last and so replace the defaults above them.
  const placed = order({
    state: 'NEW',
    payment: 'AWAITING_PAYMENT',
    isSecondHand: true,
    deliveryPin: newPin(),
    items: listings.map((one) => soldItem(world, one)),
    ...fields,
  });
  // An order to the door has no station, so the city stays undefined and wayPrice gives the price
  // to the door.
  const toCity = PICKUP_POINTS.find(({ id }) => id === fields.stationId)?.cityId;
  for (const one of listings) {
    // What the seller bears for the way: 6,000 if they pay for delivery and the pickup point is in
    // another city, 0 if the buyer pays.
    const deliveryCovered = one.sellerPaysDelivery ? wayPrice(one, toCity) : 0;
    changeListing(one, { state: 'RESERVED', sale: { orderId: placed.id, deliveryCovered } });
  }
  return placed;
}

/** Makes one order of things in the basket, and keeps them for this buyer. */
export function buyUsed(world: World, customer: Shopper, request: Record<string, unknown>): Order {
  if (!text(request.clientRequestId)) throw new Refusal(400, 'This purchase has no request id.');
  const listings = chosenFromBasket(world, customer, request.listingIds);
  const { method, destinationId, deliveryFee, prices } = quoteInForce(world, customer, request);
  // A lower price counts as a change too: a thing quoted at 40,000 that now costs 38,000 is
  // refused until there is a new quote.
  const dearer = listings.find(({ id, price }) => prices.get(id) !== price);
  if (dearer) throw new Refusal(409, `The price of “${dearer.title}” has changed. Review the prices again.`);
  const { latitude, longitude } = doorOf(customer, { deliverySavedLocationId: destinationId });
  const placed = orderUsed(world, listings, {
    customerId: customer.customerId,
    placedAt: world.timeIn(0),
    fulfilment: method === 'PUDO' ? 'PICKUP' : 'DELIVERY',
    stationId: method === 'PUDO' ? destinationId : undefined,
    door: method === 'PUDO' ? undefined : { latitude, longitude },
    deliveryFee,
  });
  // personalListingsIn looks for the order in this list, so without this step the listings would
  // stay reserved even after payment.
  ordersIn(world).unshift(placed);
  for (const { id } of listings) basketOf(world, customer).delete(id);
  return placed;
}
