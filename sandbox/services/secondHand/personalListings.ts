import { ordersIn } from '../../records/order';
import type { PersonalListing } from '../../records/personalListing';
import { tellSeller } from '../../records/sellingNotice';
import { sampleListings } from '../../samples/usedGoods';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { paymentOf } from '../shopping/orderPayment';

const listingsIn = stateOf(sampleListings);

const CLOSED = ['CANCELLED', 'CUSTOMER_CANCELLED'];

/**
 * All that people sell or have sold, newest first. A thing that is reserved for a buyer is sold once it is paid, and
 * free again if its order is cancelled.
 */
export function personalListingsIn(world: World): PersonalListing[] {
  const listings = listingsIn(world);
  for (const listing of listings) {
    const { sale, title, sellerId } = listing;
    const order = listing.state === 'RESERVED' && ordersIn(world).find(({ id }) => id === sale?.orderId);
    if (!order || !sale) continue;
    paymentOf(world, order);
    if (CLOSED.includes(order.state)) changeListing(listing, { state: 'ACTIVE', sale: undefined });
    if (order.payment !== 'PAID') continue;
    changeListing(listing, { state: 'SOLD', sale: { ...sale, soldAt: order.changedAt ?? world.timeIn(0) } });
    tellSeller(world, sellerId, {
      kind: 'SELLER_ITEM_SOLD',
      title: 'Your item is sold',
      body: `Hand over “${title}” within two days.`,
      target: { type: 'C2C_SALE', id: listing.id },
    });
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
