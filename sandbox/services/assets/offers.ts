/*
 * Keeps the price negotiation between a buyer and a seller. A buyer's offer becomes a record in
 * the world; the other side accepts, rejects or counters it, and a counter closes the old record
 * and adds a new one with the sides swapped. Accepting starts a deal and ties it to the offer.
 * Requests pass consent and stale-price checks before anything is written, and the views work out
 * state and role afresh on each read.
 */
import { assetDealsIn } from '../../records/assetDeal';
import type { AssetListing, AssetVertical } from '../../records/assetListing';
import { type AssetOffer, assetOffer, assetOffersIn } from '../../records/assetOffer';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isAgreed, isRunning, startDeal } from './deals';
import { isOpen, listingFor, listingOf, listingToBuy } from './listings';
import { type Side, sideOf } from './sides';

const DAYS_TO_ANSWER = 7;

/**
 * Expiry is worked out on reading and never written here: the stored state stays SUBMITTED. Code
 * that asks whether an offer still waits must use this function, not offer.state. An offer whose
 * expiry equals the present moment has already expired.
 */
const stateOf = (world: World, { state, expiresAt }: AssetOffer) =>
  state === 'SUBMITTED' && Date.parse(expiresAt) <= world.now() ? 'EXPIRED' : state;

/** A price that clients sent, in digits. On a fixed-price listing only the asking price will do. */
function offeredPrice({ negotiable, askingPrice, currency }: AssetListing, value: unknown): string {
  const price = text(value);
  // Shillings take whole digits only; other currencies may have one or two decimals. Signs,
  // separators and empty text fail the pattern, and zero, which passes it, is refused by the next
  // check.
  const isPrice = currency === 'UGX' ? /^\d{1,14}$/ : /^\d{1,14}(\.\d{1,2})?$/;
  if (!isPrice.test(price) || Number(price) === 0) {
    throw new Refusal(400, currency === 'UGX' ? 'Enter a price in whole shillings.' : 'Enter a price.');
  }
  // Only an explicit false makes a price fixed; a missing value counts as negotiable. Comparing
  // numbers lets "7500.00" match "7500".
  if (negotiable === false && Number(price) !== Number(askingPrice)) {
    throw new Refusal(409, 'This price is fixed. You can only offer the asking price.');
  }
  // Drops leading zeros and trailing decimals, so "007500" is stored as "7500" and "12.50" as
  // "12.5".
  return String(Number(price));
}

/**
 * Only the boolean true counts as confirmation; the text "true" is refused. The currency must be
 * the listing's present one, since the same digits mean another price in another currency.
 */
function requireConsent({ currency }: AssetListing, { confirm, expected_currency }: Record<string, unknown>): void {
  if (confirm !== true) throw new Refusal(400, 'Confirm the price first.');
  if (expected_currency !== currency) throw new Refusal(409, 'The currency has changed. Check the price again.');
}

const addOffer = (world: World, fields: Pick<AssetOffer, 'listingId' | 'buyerId' | 'amount' | 'from'>) => {
  // Seven days in seconds: 7 * 24 * 3600 = 604,800. A counter-offer gets the full time again.
  const offer = assetOffer({ ...fields, expiresAt: world.timeIn(DAYS_TO_ANSWER * 24 * 3600) });
  // Adding at the front keeps the newest offer first, the order in which offersPage hands them
  // out.
  assetOffersIn(world).unshift(offer);
  return offer;
};

/** A buyer offers a price, and must have seen the asking price of now. */
export function makeOffer(world: World, buyerId: string, sent: Record<string, unknown>): AssetOffer {
  const listing = listingToBuy(world, buyerId, sent.listing);
  requireConsent(listing, sent);
  if (!text(sent.request_id)) throw new Refusal(400, 'This offer has no request id.');
  // A listing without an asking price matches a request that leaves the expected price out or
  // sends it empty.
  if (String(sent.expected_asking_price ?? '') !== (listing.askingPrice ?? '')) {
    throw new Refusal(409, 'The asking price has changed. Check it and send your offer again.');
  }
  if (isAgreed(world, listing)) throw new Refusal(409, 'A price has been agreed for this. It takes no more offers.');
  // A seller's counter carries the same buyerId, so it blocks a new offer too until it is
  // answered. An expired offer doesn't block, because stateOf no longer reports it as SUBMITTED.
  const waits = assetOffersIn(world).some(
    (one) => one.listingId === listing.id && one.buyerId === buyerId && stateOf(world, one) === 'SUBMITTED',
  );
  if (waits) throw new Refusal(409, 'An offer for this still waits for an answer.');
  const amount = offeredPrice(listing, sent.amount);
  return addOffer(world, { listingId: listing.id, buyerId, amount, from: 'BUYER' });
}

/**
 * The order of the checks matters. The side that made the offer can still withdraw it after the
 * listing has closed, while the other side can then only reject. On a fixed price, an offer of
 * "7000" against an asking price of "7500" can only be rejected, which covers a price that changed
 * after the offer was made.
 */
export function allowedAnswers(world: World, offer: AssetOffer, side: Side): string[] {
  const listing = listingOf(world, offer);
  if (stateOf(world, offer) !== 'SUBMITTED') return [];
  if (offer.from === side) return ['WITHDRAW'];
  if (!isOpen(listing) || offer.termsHidden || isAgreed(world, listing)) return ['REJECT'];
  if (listing.negotiable !== false) return ['ACCEPT', 'COUNTER', 'REJECT'];
  return Number(offer.amount) === Number(listing.askingPrice) ? ['ACCEPT', 'REJECT'] : ['REJECT'];
}

/** One side answers the other's price, or takes back its own. */
export function answerOffer(world: World, offer: AssetOffer, sent: Record<string, unknown> & { side: Side }): void {
  const { side } = sent;
  const action = text(sent.action);
  if (!allowedAnswers(world, offer, side).includes(action)) {
    throw new Refusal(409, 'This is no longer possible. Check the latest offer.');
  }
  const listing = listingOf(world, offer);
  const { listingId, buyerId } = offer;
  if (action === 'COUNTER') {
    // The new amount is checked before the old offer changes. If it were refused afterwards, the
    // offer would be left COUNTERED with no successor.
    const amount = offeredPrice(listing, sent.amount);
    offer.state = 'COUNTERED';
    // The buyer stays the same whoever counters; only from tells whose price it is.
    addOffer(world, { listingId, buyerId, amount, from: side });
  } else if (action === 'ACCEPT') {
    offer.state = 'ACCEPTED';
    offer.dealId = startDeal(world, listing, { buyerId, price: offer.amount }).id;
  } else {
    offer.state = action === 'REJECT' ? 'REJECTED' : 'WITHDRAWN';
  }
}

/** Takes a client's answer to an offer. The client must have seen the latest price. */
export function answerSentOffer(world: World, personId: string, id: unknown, sent: Record<string, unknown>): void {
  const offer = assetOffersIn(world).find((one) => one.id === id);
  const side = offer && sideOf({ buyerId: offer.buyerId, listing: listingOf(world, offer) }, personId);
  // A stranger gets the same answer as for an unknown id, and so doesn't learn that the offer
  // exists.
  if (!side) throw new Refusal(404, 'This offer does not exist.');
  requireConsent(listingOf(world, offer), sent);
  // This compares text strictly, so clients must send back the amount as stored: "12.5", not
  // "12.50" or a number.
  if (sent.expected_amount !== offer.amount) throw new Refusal(409, 'This price has changed. Check the latest offer.');
  // The side goes last so that a side field in the request can't replace the one worked out here.
  answerOffer(world, offer, { ...sent, side });
}

function offerView(world: World, offer: AssetOffer, role: Side) {
  const listing = listingOf(world, offer);
  const deal = assetDealsIn(world).find(({ id }) => id === offer.dealId);
  // The state takes expiry into account, but expires_at follows the stored state. An expired offer
  // therefore still shows when it ran out, while an answered one shows null.
  return {
    offer_id: offer.id,
    listing_id: listing.id,
    listing: {
      title: listing.title,
      asking_price: listing.askingPrice,
      negotiable: listing.negotiable !== false,
      state: listing.state,
    },
    amount: offer.amount,
    currency: listing.currency,
    state: stateOf(world, offer),
    role,
    from_party: offer.from,
    expires_at: offer.state === 'SUBMITTED' ? offer.expiresAt : null,
    terms: offer.termsHidden ? null : offer.terms,
    terms_hidden: offer.termsHidden,
    listing_locked: isAgreed(world, listing),
    deal_open: deal !== undefined && isRunning(deal),
    deal_id: offer.dealId,
  };
}

const PAGE = 50;

interface Wanted {
  vertical: AssetVertical;
  listingId?: string;
  offset?: string;
}

/** A page of the offers in which this person takes part; for one listing also what the person may offer. */
export function offersPage(world: World, personId: string, { vertical, listingId, offset }: Wanted) {
  const mine = assetOffersIn(world).flatMap((offer) => {
    const listing = listingOf(world, offer);
    const role = sideOf({ buyerId: offer.buyerId, listing }, personId);
    if (!role || listing.vertical !== vertical || (listingId && listing.id !== listingId)) return [];
    return [offerView(world, offer, role)];
  });
  // A missing or unreadable offset starts at the first offer. With 120 offers, next_offset goes
  // 50, 100 and then null, since 150 is past the end.
  const from = Number(offset) || 0;
  // If this person may not read the listing, listingFor refuses and the whole page fails with it.
  const context = listingId ? offerContext(world, personId, listingFor(world, personId, listingId)) : undefined;
  return {
    offers: mine.slice(from, from + PAGE),
    next_offset: from + PAGE < mine.length ? from + PAGE : null,
    context,
  };
}

/**
 * Repeats the open, own-listing and agreed checks of makeOffer, so that a client can tell
 * beforehand whether to show the form.
 */
const offerContext = (world: World, personId: string, listing: AssetListing) => ({
  canOffer: isOpen(listing) && listing.seller.id !== personId && !isAgreed(world, listing),
  negotiable: listing.negotiable !== false,
  askingPrice: listing.askingPrice,
  currency: listing.currency,
});
