import type { ListingState, PersonalListing } from '../../records/personalListing';
import type { Shopper } from '../../records/shopper';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { stationOf } from '../secondHand/market';
import { personalListingsIn } from '../secondHand/personalListings';

/** The seller's own listing that a path names, in one of these states. */
export function ownListing({ world, params }: Call, { customerId }: Shopper, states?: ListingState[]): PersonalListing {
  const found = personalListingsIn(world).find((one) => one.id === params.listing && one.sellerId === customerId);
  if (!found) throw new Refusal(404, 'This item does not exist.');
  if (states && !states.includes(found.state)) {
    throw new Refusal(409, 'This can no longer be done. Open the item again to see how it stands.');
  }
  return found;
}

/** All that its seller reads and changes. */
export function ownListingView(listing: PersonalListing) {
  const { id, title, description, price, condition, conditionNote, categoryId, facts, packed, photos } = listing;
  const { sellerPaysDelivery, state, version, needsConfirmation = false, rejectionReason, removedReason } = listing;
  const station = stationOf(listing);
  return {
    listing_id: id,
    title,
    description,
    price: price.toFixed(2),
    condition,
    condition_note: conditionNote,
    category_id: categoryId,
    facts,
    packed_measurements: packed,
    seller_pays_delivery: sellerPaysDelivery,
    state,
    version,
    photos,
    origin: station && { station_id: station.id, name: station.name, address: station.address },
    availability: { confirmation_requested: needsConfirmation },
    rejection_reason: rejectionReason ?? null,
    removed_reason: removedReason ?? null,
  };
}

const NEEDS_ACTION: ListingState[] = ['REJECTED', 'UNAVAILABLE', 'AWAITING_FEE_PAYMENT'];

export const needsAction = ({ state, needsConfirmation }: PersonalListing) =>
  NEEDS_ACTION.includes(state) || (state === 'ACTIVE' && needsConfirmation === true);

const REASONS: Partial<Record<ListingState, string>> = {
  AWAITING_FEE_PAYMENT: 'Pay the sale fee of your returned item first.',
  UNAVAILABLE: 'You have not confirmed that you still have it.',
};

/** How the check stands that an agent has asked for. */
const CHECKS = {
  WAITING: 'Marevo is checking this item.',
  APPROVED: 'Marevo has agreed. Put it on sale.',
} satisfies Record<NonNullable<PersonalListing['assistedReview']>, string>;

/** The row of a listing in its seller's list. */
export function ownListingRow(listing: PersonalListing) {
  const { id, title, price, photos, state, needsConfirmation = false, rejectionReason, removedReason } = listing;
  const check = state === 'DRAFT' && listing.assistedReview ? CHECKS[listing.assistedReview] : undefined;
  return {
    listing_id: id,
    title,
    price: price.toFixed(2),
    photo: photos[0]?.url ?? null,
    state,
    reason: rejectionReason ?? removedReason ?? check ?? REASONS[state] ?? null,
    confirmation_requested: needsConfirmation,
  };
}
