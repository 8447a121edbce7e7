/*
 * Plays the other party in the trade with assets: it answers offers and visits, alters listings
 * and reviews them. The routes pick a record, work out which side acts, and leave the change to
 * the services. A review also sends the seller a notice.
 */
import type { AssetListing } from '../records/assetListing';
import { assetOffersIn } from '../records/assetOffer';
import { assetVisitsIn } from '../records/assetVisit';
import { tellSeller } from '../records/sellingNotice';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { fairAnswer } from '../services/assets/fairAnswer';
import { assetListingsIn, changeListing, listingOf } from '../services/assets/listings';
import { answerOffer } from '../services/assets/offers';
import { reviewListing } from '../services/assets/selling/offerForSale';
import { otherSide } from '../services/assets/sides';
import { moveVisit } from '../services/assets/visits';

/** The named record, or the newest that waits for somebody. */
function pick<Item extends { id: string; state: string }>(items: Item[], id: unknown, waiting: string[]): Item {
  // With an id the state is not looked at; without one, the first item whose state is among the
  // waiting ones is taken.
  const found = items.find((one) => (id ? one.id === id : waiting.includes(one.state)));
  if (!found) throw new Refusal(404, 'Nothing of this kind waits for an answer here.');
  return found;
}

/**
 * A visit gets these states from the seller, whoever asked for it. Other states come from the side
 * that did not request the visit.
 */
const ONLY_SELLERS = ['DECLINED', 'ATTENDED', 'NO_SHOW', 'COMPLETED'];

export const levers: OpenRoutes = {
  // The side that did not propose the price answers it, or the side that did takes it back.
  'POST /answer-offer': ({ world, body }) => {
    const offer = pick(assetOffersIn(world), body.offer, ['SUBMITTED']);
    // For any action but BARGAIN this is false, and spreading false adds nothing below.
    const bargain = body.action === 'BARGAIN' && fairAnswer(world, offer);
    // The bargain is spread last, so its action and amount win over those of the call. The
    // defaults fill only what both leave undefined.
    const { action = 'ACCEPT', amount = '' } = { ...body, ...bargain };
    const side = action === 'WITHDRAW' ? offer.from : otherSide(offer.from);
    answerOffer(world, offer, { action, side, amount: String(amount) });
  },

  'POST /answer-visit': ({ world, body }) => {
    const visit = pick(assetVisitsIn(world), body.visit, ['REQUESTED', 'RESCHEDULE_PROPOSED', 'CONFIRMED', 'ATTENDED']);
    const state = text(body.state) || 'CONFIRMED';
    const side = ONLY_SELLERS.includes(state) ? 'SELLER' : otherSide(visit.requestedBy);
    moveVisit(world, visit, { state, side, starts_at: body.startsAt });
  },

  // Marevo or the seller changes a listing while somebody looks at it.
  'POST /change-listing': ({ world, body }) => {
    const listing = listingOf(world, { listingId: text(body.listing) });
    const { price, state, title } = body;
    // Only fields present in the call are passed on. A price of null is kept as null, while a
    // missing price leaves the old one alone; 500 is stored as "500".
    changeListing(listing, {
      ...(price !== undefined && { askingPrice: price === null ? null : String(price) }),
      ...(state !== undefined && { state: text(state) }),
      ...(title !== undefined && { title: text(title) }),
    });
    return { version: listing.version };
  },

  // Marevo looks at what a seller has sent, or at the draft that an agent wrote for a seller.
  'POST /review-listing': ({ world, body }) => {
    const isWaiting = ({ state, assistedReview }: AssetListing) =>
      state === 'PENDING_REVIEW' || assistedReview === 'REQUESTED';
    // The list is copied first, because reverse works in place and would turn round the list that
    // the world holds. Without a name, the last waiting entry is taken.
    const listing = [...assetListingsIn(world)]
      .reverse()
      .find((one) => (body.listing ? one.id === body.listing : isWaiting(one)));
    if (!listing) throw new Refusal(404, 'No listing waits for a review here.');
    const isApproved = body.decision !== 'REJECT';
    // This is read before reviewListing, which receives the listing itself and may change
    // assistedReview. The wording of the notice depends on the value from before.
    const isDraft = listing.assistedReview === 'REQUESTED';
    reviewListing(listing, isApproved);
    const next = isDraft ? ' Open it, tap "Review" and confirm both statements to put it on sale.' : '';
    tellSeller(world, listing.seller.id, {
      kind: isApproved ? 'SELLER_ITEM_APPROVED' : 'SELLER_ITEM_REJECTED',
      title: !isApproved
        ? 'Your listing needs a change'
        : isDraft
          ? 'Your listing can go on sale'
          : 'Your listing is on sale',
      body: `“${listing.title}” was checked.${isApproved ? next : ''}`,
    });
  },
};
