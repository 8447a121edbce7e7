import { isCount, isFilled, recordOf, rowsOf } from './strictFields';

/** A product of the farm's shop that is not sold wholesale yet. */
export interface FarmUnofferedRow {
  id: string;
  name: string;
  photo: string | null;
  stock: number | null;
  /** Only goods whose stock is counted can be offered. */
  tracked: boolean;
  canOffer: boolean;
}

export interface FarmUnofferedPage {
  rows: FarmUnofferedRow[];
  /** The cursor of the next page. */
  next: string | null;
}

const PAGE = 24;
const CURSOR = /^[A-Za-z0-9_-]{1,2048}$/;
const PRODUCT_ID = /^[A-Za-z0-9_-]{1,128}$/;

/** The page that was asked for with this merchant and cursor; null if any part of it is malformed. */
export function parseFarmUnofferedPage(
  answer: unknown,
  merchantId: string,
  cursor: string | null,
): FarmUnofferedPage | null {
  const page = recordOf(answer);
  if (!merchantId || page?.farmScope !== 'FARM' || page.merchantId !== merchantId || page.cursor !== cursor)
    return null;
  const { next_cursor: next, listings } = page;
  if (!Array.isArray(listings) || listings.length > PAGE) return null;
  if (next !== null && !(isTextLike(next, CURSOR) && next !== cursor && listings.length === PAGE)) return null;

  const rows = rowsOf(listings, rowOf);
  return rows && { rows, next };
}

function rowOf(entry: unknown): FarmUnofferedRow | null {
  const listing = recordOf(entry);
  if (listing?.physical !== true || listing.offer !== null) return null;
  const { merchant_product_id: id, name, photo_url: photo, available_stock: stock } = listing;
  const { stock_tracked: tracked, can_offer: canOffer } = listing;
  if (!isTextLike(id, PRODUCT_ID) || !isFilled(name, 500) || !(photo === null || isFilled(photo, 4096))) return null;
  if (typeof tracked !== 'boolean' || typeof canOffer !== 'boolean' || (canOffer && !tracked)) return null;
  return stock === null || isCount(stock) ? { id, name, photo, stock, tracked, canOffer } : null;
}

const isTextLike = (value: unknown, form: RegExp): value is string => typeof value === 'string' && form.test(value);
