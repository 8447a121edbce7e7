import { ordersIn } from '../../records/order';
import type { PersonalListing } from '../../records/personalListing';
import { sampleListings } from '../../samples/usedGoods';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { isFinished } from '../shopping/isFinished';
import { paymentOf } from '../shopping/orderPayment';

const listingsIn = stateOf(sampleListings);

const CLOSED = ['CANCELLED', 'CUSTOMER_CANCELLED'];

/** All that people sell or have sold, newest first. What a buyer holds is sold once it is paid, and free again without the order. */
export function personalListingsIn(world: World): PersonalListing[] {
  const listings = listingsIn(world);
  for (const listing of listings) {
    const order = listing.state === 'RESERVED' && ordersIn(world).find(({ id }) => id === listing.orderId);
    if (!order) continue;
    paymentOf(world, order);
    if (CLOSED.includes(order.state)) changeListing(listing, { state: 'ACTIVE', orderId: undefined });
    else if (order.payment === 'PAID' || isFinished(order)) changeListing(listing, { state: 'SOLD' });
  }
  return listings;
}

/** Each change makes a new version. */
export function changeListing(listing: PersonalListing, change: Partial<PersonalListing>): PersonalListing {
  return Object.assign(listing, change, { version: listing.version + 1 });
}

/** What buyers may look at: drafts and what was refused stay with their seller. */
const SHOWN = ['ACTIVE', 'RESERVED', 'SOLD', 'UNAVAILABLE', 'REMOVED'];

export function listingForBuyers(world: World, id: unknown): PersonalListing {
  const found = personalListingsIn(world).find((one) => one.id === id && SHOWN.includes(one.state));
  if (!found) throw new Refusal(404, 'This item does not exist.');
  return found;
}
