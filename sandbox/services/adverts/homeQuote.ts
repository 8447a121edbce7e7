/*
 * Prices a place on Home and later holds the campaign to that price. A quote has to be made first:
 * it is kept per world under its id, with its owner, a text of the quoted fields and its end. The
 * check compares the campaign that arrives with this stored text, then hands back the budget as a
 * number.
 */
import { newId } from '../../records/newId';
import type { Shopper } from '../../records/shopper';
import { HOME_PLACES, HOME_PRODUCT } from '../../samples/adProducts';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { ugx } from '../money/ugx';

const VALID_SECONDS = 15 * 60;

/** The campaign for which each quote was made, and when the quote ends. */
const quotesIn = stateOf(() => new Map<string, { ownerId: string; body: string; endsAt: string }>());

/**
 * Takes whole amounts or up to two decimals, so "1500.50" becomes 1500.5, while "1,500" and "-5"
 * become 0.
 */
const money = (sent: unknown) => (/^\d+(\.\d{1,2})?$/.test(text(sent)) ? Number(sent) : 0);

/** The fields of a campaign that must stay as they were quoted. */
function wantedIn({
  vertical,
  subjects,
  placementCodes,
  bidAmount,
  lifetimeBudget,
  productCode,
}: Record<string, unknown>) {
  // The fixed order of the array makes the order of fields in the request irrelevant. The
  // comparison is otherwise literal: "500" and 500 differ, and so do the same placement codes in
  // another order.
  return JSON.stringify([vertical, subjects, placementCodes, bidAmount, lifetimeBudget, productCode]);
}

/** What a place on Home costs. */
export function quoteHome(world: World, { customerId }: Shopper, body: Record<string, unknown>) {
  // Only the first code is looked up; when the codes are not a list, no place is found and the
  // request is refused.
  const [code] = Array.isArray(body.placementCodes) ? body.placementCodes : [];
  const place = HOME_PLACES.find(({ placementCode }) => placementCode === code);
  if (!place || body.productCode !== HOME_PRODUCT) throw new Refusal(400, 'Choose a Home section.');
  const [bid, budget] = [money(body.bidAmount), money(body.lifetimeBudget)];
  if (bid < place.minPrice || bid > place.maxPrice) {
    throw new Refusal(400, `A tap costs ${ugx(place.minPrice)} to ${ugx(place.maxPrice)} here.`, {
      field: 'bidAmount',
    });
  }
  // A budget equal to the bid is enough, as it pays for exactly one tap.
  if (budget < bid) throw new Refusal(400, 'The budget must cover one tap at least.', { field: 'lifetimeBudget' });
  const quoteId = newId('home-quote');
  const endsAt = world.timeIn(VALID_SECONDS);
  quotesIn(world).set(quoteId, { ownerId: customerId, body: wantedIn(body), endsAt });
  return {
    homeTerms: { quoteId, placementCode: place.placementCode, maximumBid: bid, budget, expiresAt: endsAt },
    whatYouPay: `Up to ${ugx(bid)} for each valid tap.`,
    neverCharged: 'Views, repeated taps and your own taps cost nothing.',
    budgetText: ugx(budget),
  };
}

/** Refuses a campaign that differs from its quote, or comes too late. */
export function checkHomeQuote(world: World, { customerId }: Shopper, body: Record<string, unknown>): number {
  const quote = quotesIn(world).get(text(record(body.expectedHomeQuote).quoteId));
  // An unknown quote has no owner and so fails here too, with the same answer as a changed
  // campaign or another shopper's quote.
  if (quote?.ownerId !== customerId || quote.body !== wantedIn(body)) {
    throw new Refusal(409, 'The terms differ from those that you accepted. Check the price again.');
  }
  // Both times come from `world.timeIn` and are compared as text; a quote is already over at the
  // exact moment of its end.
  if (quote.endsAt <= world.timeIn(0)) throw new Refusal(409, 'This price has run out. Check it again.');
  return money(body.lifetimeBudget);
}
