/*
 * Reads one page of goods for a buyer, or gives null for the whole page. The answer must repeat
 * the buyer, area, category, supplier and offset of the question before its paging figures are
 * compared with its rows. Each row goes through offerOf, which also holds the seller to the
 * question.
 */
import { FARM_PAGE } from '../../api/calls/farmBuying';
import type { MoneyString } from '../../records/MoneyString';
import { isCount, isFilled, isTextOrNull, recordOf, rowsOf } from '../strictFields';
import { type FarmQuestion, farmAnswer, isPageAt } from './farmAnswer';

export interface FarmOffer {
  id: string;
  name: string;
  photo: string | null;
  price: MoneyString;
  /** What the price is for, such as "sack". */
  unit: string;
  minimum: number;
  supplier: string;
  city: string | null;
  /** Such as "10 kg". */
  pack: string | null;
}

export interface OfferQuestion extends FarmQuestion {
  offset: number;
  categoryId?: string;
  supplierId?: string;
}

/** The page of goods that was asked for; null if any part of the answer is malformed. */
export function parseFarmBuyOffers(answer: unknown, question: OfferQuestion) {
  const found = farmAnswer(answer, question);
  if (!found) return null;
  const { record, scope } = found;
  // An absent filter becomes null because the answer is compared strictly and has to name an
  // unused filter as null.
  const { offset, categoryId = null, supplierId = null } = question;
  const { category_id, supplier_id, limit, total } = record;
  const rows = rowsOf(record.offers, (entry) => offerOf(entry, question));
  if (!rows || category_id !== categoryId || supplier_id !== supplierId || limit !== FARM_PAGE) return null;
  if (!isPageAt(record, offset, rows.length) || !isCount(total)) return null;
  // The cast holds because isPageAt has let through nothing but null or offset plus the row count.
  const next = record.next_offset as number | null;
  const end = offset + rows.length;
  // A last page must reach the total and an earlier one must stop short of it: 24 rows from offset
  // 0 with next 24 need a total of at least 25. An empty page may lie past the end, as when goods
  // have gone since the page before.
  const isWhole = next === null ? end >= total : next < total;
  return isWhole && (rows.length === 0 || end <= total) ? { rows, next, total, scope } : null;
}

const PRICE = /^\d+(\.\d{1,2})?$/;

/**
 * The text is turned into a number for comparison alone and stays a string. '0.00' fails for being
 * zero, and a run of digits too long for a number fails as Infinity.
 */
const isPrice = (value: unknown): value is MoneyString =>
  typeof value === 'string' && PRICE.test(value) && Number(value) > 0 && Number.isFinite(Number(value));

function offerOf(entry: unknown, { businessId, supplierId }: OfferQuestion): FarmOffer | null {
  const offer = recordOf(entry) ?? {};
  const { wholesale_offer_id: id, name, photo_url: photo, standard_unit_price: price, price_per: unit } = offer;
  const { merchant_id: seller, business_name: supplier, city } = recordOf(offer.wholesaler) ?? {};
  const minimum = offer.minimum_valid_quantity;
  // A buyer is not offered its own goods, and with a chosen supplier a row from another seller is
  // refused.
  if (!isFilled(seller) || seller === businessId || (supplierId !== undefined && seller !== supplierId)) return null;
  if (!isFilled(supplier) || !isTextOrNull(city) || !isTextOrNull(photo)) return null;
  if (!isPrice(price) || offer.price_basis !== 'STANDARD' || !isFilled(unit) || !isCount(minimum, 1)) return null;
  const pack = packText(offer.pack);
  return isFilled(id) && isFilled(name) ? { id, name, photo, price, unit, minimum, supplier, city, pack } : null;
}

/** Null for a malformed pack: since it is only shown, the offer is not refused for it. */
function packText(pack: unknown): string | null {
  const { quantity, unit } = recordOf(pack) ?? {};
  return isFilled(quantity) && isFilled(unit) ? `${quantity} ${unit}` : null;
}
