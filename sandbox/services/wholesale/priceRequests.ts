/*
 * Carries a price negotiation between a buyer and a shop from the first question to a draft order.
 * Requests live in the world's records and are changed in place: quotes are appended, and the last
 * one is the only one that can be answered. A quote holds its prices by position, so prices[0]
 * belongs to lines[0] of the request; keep both in the same sequence. The path is askForPrices,
 * then quotePrice as often as needed, then agreeToPrice, and only then orderAtAgreedPrice.
 */
import { newId } from '../../records/newId';
import { type PriceQuote, type PriceRequest, priceRequest, priceRequestsIn } from '../../records/priceRequest';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { money, offerById, photoOf, priceFor, shopView } from './offers';
import { addOrder } from './orders';
import { businessName } from './places';
import { priceIn } from './sellerOffers';

type Side = PriceQuote['by'];

/**
 * The states in which a price can still be named, agreed to or turned down. Any other status ends
 * the negotiation.
 */
const UNDECIDED = ['OPEN', 'QUOTED', 'COUNTERED'];

/**
 * A quote is over from the exact moment of validUntil, not just after it.
 */
const isOver = (world: World, { validUntil }: PriceQuote) => Date.parse(validUntil) <= world.now();

/** Whether this side can agree to the latest price: the other side has named it, and it still holds. */
function canAgree(world: World, { status, quotes }: PriceRequest, side: Side): boolean {
  // Nobody can agree to their own price, and a request without quotes has nothing to agree to.
  const latest = quotes.at(-1);
  return UNDECIDED.includes(status) && !!latest && latest.by !== side && !isOver(world, latest);
}

/** A request as one of its two sides reads it. */
export function requestView(world: World, request: PriceRequest, side: Side) {
  // The sequence of these lines must stay that of the request, because the quotes below find their
  // quantity and price by place.
  const lines = request.lines.map(({ offerId, quantity }) => {
    const offer = offerById(world, offerId);
    return {
      merchant_product_id: `stock-${offer.id}`,
      product_name: offer.name,
      photo_url: photoOf(offer),
      quantity,
      trade_unit: offer.tradeUnit,
      stock_factor: offer.pieces,
    };
  });
  return {
    rfq_id: request.id,
    status: request.status,
    other_party: side === 'BUYER' ? shopView(request.shopId).business_name : businessName(world, request.businessId),
    note: request.note,
    lines,
    quotes: request.quotes.map((quote) => ({
      quote_id: quote.id,
      by: quote.by,
      status: isOver(world, quote) ? 'EXPIRED' : 'ACTIVE',
      valid_until: quote.validUntil,
      goods_total: money(quote.prices.reduce((sum, price, place) => sum + price * (lines[place]?.quantity ?? 0), 0)),
      terms: quote.terms,
      lines: lines.map((line, place) => ({ ...line, unit_price: money(quote.prices[place] ?? 0) })),
    })),
    can_accept: canAgree(world, request, side),
    purchase_order_id: request.orderId,
  };
}

/** The price requests of a business as the buyer, or of a shop. */
export const requestsOf = (world: World, owner: { businessId: string } | { shopId: string }) =>
  priceRequestsIn(world).filter((one) =>
    'shopId' in owner ? one.shopId === owner.shopId : one.businessId === owner.businessId,
  );

/**
 * The search covers only the owner's own requests, so somebody else's id gets the same 404 as one
 * that doesn't exist.
 */
export function requestById(world: World, owner: Parameters<typeof requestsOf>[1], id: unknown): PriceRequest {
  const request = requestsOf(world, owner).find((one) => one.id === id);
  if (!request) throw new Refusal(404, 'This price request does not exist.');
  return request;
}

interface WantedLine {
  offerId: string;
  quantity: number;
}

/** Asks each shop for the prices of its own goods. */
export function askForPrices(world: World, businessId: string, lines: WantedLine[]): PriceRequest[] {
  // The set keeps each shop once. Lines from shops A, B and A make two requests: one to A with two
  // lines and one to B with one.
  const shopOf = ({ offerId }: WantedLine) => offerById(world, offerId).shopId;
  const asked = [...new Set(lines.map(shopOf))].map((shopId) =>
    priceRequest({ businessId, shopId, lines: lines.filter((line) => shopOf(line) === shopId) }),
  );
  priceRequestsIn(world).unshift(...asked);
  return asked;
}

/** Refuses an answer to a price that is not the latest. */
function requireLatest({ quotes, status }: PriceRequest, body: Record<string, unknown>): void {
  if (!UNDECIDED.includes(status)) throw new Refusal(409, 'This request is closed. Check it again.');
  // Before the first quote both sides of this comparison must be null, so the first price is sent
  // without an expected id. After that, the caller has to name the last quote it has seen.
  if ((quotes.at(-1)?.id ?? null) !== (body.expected_quote_id ?? null)) {
    throw new Refusal(409, 'There is a newer price. Check it again.');
  }
}

export function quotePrice(world: World, request: PriceRequest, by: Side, body: Record<string, unknown>): void {
  requireLatest(request, body);
  const before = request.quotes.at(-1);
  // A buyer can only counter a shop's price that still holds, so it can't open the bidding or
  // raise its own counter. A shop may quote again at any time while the request is undecided.
  if (by === 'BUYER' && (before?.by !== 'SUPPLIER' || isOver(world, before))) {
    throw new Refusal(409, 'Wait for the price of the shop.');
  }
  // A counter inherits the end date of the price it answers; the buyer can't prolong it.
  const validUntil = by === 'BUYER' ? (before?.validUntil ?? '') : text(body.valid_until);
  // The comparison is negated so that an unreadable date, which parses to NaN, is refused along
  // with a past one.
  if (!(Date.parse(validUntil) > world.now())) throw new Refusal(422, 'Say how long the price is valid.');
  const wanted = (Array.isArray(body.lines) ? body.lines : []).map(record);
  const prices = request.lines.map(({ offerId, quantity }) => {
    const line = wanted.find((one) => one.merchant_product_id === `stock-${offerId}`);
    // The quantity must match exactly, as a number. A line that is left out has no quantity and is
    // refused here too.
    if (line?.quantity !== quantity) throw new Refusal(422, 'Give a price for all goods of the request.');
    return priceIn(line.unit_price);
  });
  // Every check that can throw comes before this step, so a refused quote leaves the request as it
  // was.
  request.quotes.push({ id: newId('quote'), by, validUntil, terms: text(body.terms) || null, prices });
  request.status = by === 'SUPPLIER' ? 'QUOTED' : 'COUNTERED';
}

const COIN = 50;

/** The price that a shop offers by itself: a little less than usual, or what the buyer has offered if that is more. */
export function usualQuote(world: World, { businessId, lines, quotes }: PriceRequest, offerId: string): number {
  // For a usual price of 1,030, 95% is 978.5, which is rounded up to the next multiple of COIN:
  // 1,000. If the latest quote has 1,020 in this place, the result is 1,020. Goods that aren't in
  // the request are priced for a quantity of 1.
  const place = lines.findIndex((line) => line.offerId === offerId);
  const price = priceFor(world, businessId, offerById(world, offerId), lines[place]?.quantity ?? 1);
  return Math.max(Math.ceil((price * 0.95) / COIN) * COIN, quotes.at(-1)?.prices[place] ?? 0);
}

export function agreeToPrice(world: World, request: PriceRequest, side: Side, body: Record<string, unknown>): void {
  requireLatest(request, body);
  if (!canAgree(world, request, side)) throw new Refusal(409, 'This price can no longer be agreed to.');
  request.status = 'ACCEPTED';
}

/**
 * Unlike agreeing, closing doesn't ask who named the latest price or whether it still holds.
 */
export function closeRequest(request: PriceRequest, status: 'WITHDRAWN' | 'DECLINED', body: Record<string, unknown>) {
  requireLatest(request, body);
  request.status = status;
}

/** Makes a draft at the agreed prices. A second call makes a second draft, so clients look first. */
export function orderAtAgreedPrice(world: World, request: PriceRequest): string {
  const quote = request.quotes.at(-1);
  if (request.status !== 'ACCEPTED' || !quote) throw new Refusal(409, 'Agree on a price first.');
  // Time may have passed since the price was agreed, so its end is checked once more.
  if (isOver(world, quote)) throw new Refusal(409, 'The agreed price has expired.');
  const { businessId, shopId, lines, id } = request;
  const order = addOrder(world, { businessId, shopId, lines, priceRequestId: id });
  // Agreed prices are stored under the ids of the new order's lines but read by place, so addOrder
  // has to keep the lines in the sequence of the request.
  order.agreed = Object.fromEntries(order.lines.map((line, place) => [line.id, quote.prices[place] ?? 0]));
  request.orderId = order.id;
  return order.id;
}
