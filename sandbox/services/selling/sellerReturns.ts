import { type ItemReturn, itemReturnsIn } from '../../records/itemReturn';
import type { PersonalListing } from '../../records/personalListing';
import { type SellerReturn, sellerReturn, sellerReturnsIn } from '../../records/sellerReturn';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { boughtItems } from '../returns/boughtItem';
import { expire } from '../returns/returnCase';
import { stationOf } from '../secondHand/market';
import { changeListing, personalListingsIn } from '../secondHand/personalListings';
import { saleFee, salesOf } from './sales';

const TIME_TO_COLLECT = 14 * 24 * 3600 * 1000;

export interface ReturnToSeller {
  one: ItemReturn;
  listing: PersonalListing;
  side: SellerReturn;
}

function sideOf(world: World, { id }: ItemReturn): SellerReturn {
  const side = sellerReturnsIn(world).get(id) ?? sellerReturn();
  sellerReturnsIn(world).set(id, side);
  return side;
}

/** What comes back to the seller, newest first. */
export function returnsTo(world: World, sellerId: string): ReturnToSeller[] {
  const items = salesOf(world, sellerId).flatMap(({ listing, order }) =>
    boughtItems(order)
      .filter(({ productId }) => productId === listing.id)
      .map(({ id }) => ({ id, listing })),
  );
  return itemReturnsIn(world).flatMap((one) => {
    const item = items.find(({ id }) => id === one.itemId);
    return item ? [{ one: expire(world, one), listing: item.listing, side: sideOf(world, one) }] : [];
  });
}

export function returnTo(world: World, sellerId: string, id: unknown): ReturnToSeller {
  const found = returnsTo(world, sellerId).find(({ one }) => one.id === id);
  if (!found) throw new Refusal(404, 'This return does not exist.');
  return found;
}

const BACK = ['AT_ORIGIN_PUDO', 'UNCLAIMED', 'SELLER_COLLECTED'];

/**
 * The sale fee that the seller owes for a returned thing, and how far its payment is; null while the thing is on its
 * way.
 */
export function feeOf(world: World, { one, listing, side }: ReturnToSeller) {
  if (!BACK.includes(one.state)) return null;
  const [newest] = side.feePayments;
  if (newest?.status === 'PROCESSING' && newest.decidedAt <= world.timeIn(0)) newest.status = 'SUCCEEDED';
  const status = newest?.status === 'PROCESSING' ? 'PENDING' : (newest?.status ?? null);
  return {
    state: status === 'SUCCEEDED' ? 'PAID' : 'OUTSTANDING',
    amount: saleFee(listing).toFixed(2),
    payment_status: status,
    provider: newest?.provider ?? null,
  };
}

const isOwed = (world: World, returned: ReturnToSeller) => feeOf(world, returned)?.state === 'OUTSTANDING';

/**
 * The returned things for which the seller owes a fee now. Once nothing is owed, listings that waited for the payment
 * go to their check.
 */
export function feesOwed(world: World, sellerId: string): PersonalListing[] {
  const owed = returnsTo(world, sellerId).filter((one) => isOwed(world, one) && !one.side.isReviewed);
  if (owed.length === 0) {
    for (const one of personalListingsIn(world)) {
      const waits = one.sellerId === sellerId && one.state === 'AWAITING_FEE_PAYMENT';
      if (waits) changeListing(one, { state: 'PENDING_REVIEW' });
    }
  }
  return owed.map(({ listing }) => listing);
}

/** Whether the staff of the pickup point give a returned thing to its seller for the PIN: only once its fee is paid. */
export const canCollect = (world: World, returned: ReturnToSeller) =>
  returned.one.state === 'AT_ORIGIN_PUDO' && !returned.side.isReviewed && !isOwed(world, returned);

export const canRelist = ({ one, side }: ReturnToSeller) => one.state === 'SELLER_COLLECTED' && !side.relistedAs;

export function returnView(world: World, returned: ReturnToSeller) {
  const { one, listing, side } = returned;
  const station = stationOf(listing);
  return {
    return_case_id: one.id,
    product_name: listing.title,
    photo: listing.photos[0]?.url ?? null,
    state: one.state,
    return_tracking_number: `RET-${one.id.split('-').at(-1)?.padStart(6, '0')}`,
    reason: one.reason ?? null,
    origin_name: station?.name ?? null,
    origin_address: station?.address ?? null,
    collection_deadline_at: BACK.includes(one.state)
      ? new Date(Date.parse(one.requestedAt) + TIME_TO_COLLECT).toISOString()
      : null,
    reconciliation_required: side.isReviewed,
    release_required: one.state === 'UNCLAIMED' && !isOwed(world, returned),
    fee: feeOf(world, returned),
    can_get_collection_pin: canCollect(world, returned),
    can_relist: canRelist(returned),
  };
}
