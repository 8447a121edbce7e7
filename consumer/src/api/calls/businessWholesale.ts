/*
 * Covers wholesale buying for a business: finding offers, keeping lists, asking for relationships
 * and settling prices. Reads of a named list share one helper, `found`, which builds the address
 * and the query. Long lists come in pages, where the `next_offset` of one answer is the `offset`
 * of the next call. Changes to list items and prices state what the user last saw.
 */
import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { OfBusiness } from '../../records/business/marketplace';
import type {
  BusinessOfferDetail,
  BusinessPriceRequest,
  BusinessRelationship,
  BusinessWholesaleCategory,
  BusinessWholesaleList,
  BusinessWholesaleOffer,
  BusinessWholesaler,
  PriceComparisonRow,
} from '../../records/business/wholesale';
import { getLive, post, put } from '../call';

/** The scope "local" comes with a town. Without either, all towns are meant. */
interface Town {
  city_id?: string;
  scope?: 'local';
}

interface Page extends OfBusiness {
  /** Null on the last page. */
  next_offset: number | null;
}

/**
 * `list` is encoded as one part of the path, so it has to be a single word such as "offers"; a
 * slash in it would not survive. `Answer` is a promise by the caller that nothing checks at run
 * time. Because this helper is async, a path that cannot be built rejects the promise, and the
 * functions that call it need not be async themselves.
 */
const found = async <Answer>(businessId: string, list: string, filters: Parameters<typeof query>[0]) =>
  getLive<Answer>(path`/consumer/businesses/${businessId}/wholesale/${list}` + query(filters));

/**
 * The filters are picked out by name, so other properties of the caller's object do not slip into
 * the query.
 */
export const wholesaleSuppliers = (
  businessId: string,
  { q, limit, city_id, scope, offset }: Town & { q?: string; limit?: number; offset?: number },
) => found<Page & { wholesalers: BusinessWholesaler[] }>(businessId, 'suppliers', { q, limit, city_id, scope, offset });

/** `ref` names the category whose subcategories are wanted. */
export const wholesaleCategories = (businessId: string, { ref, city_id, scope }: Town & { ref?: string }) =>
  found<OfBusiness & { children: BusinessWholesaleCategory[] }>(businessId, 'categories', { ref, city_id, scope });

interface OfferFilters extends Town {
  q?: string;
  categoryId?: string;
  supplierId?: string;
  limit?: number;
  offset?: number;
}

/**
 * `categoryId` and `supplierId` keep this spelling in the query, next to `city_id` with its
 * underscore.
 */
export const wholesaleOffers = (
  businessId: string,
  { q, city_id, scope, categoryId, supplierId, limit, offset }: OfferFilters,
) =>
  found<Page & { offers: BusinessWholesaleOffer[] }>(businessId, 'offers', {
    q,
    city_id,
    scope,
    categoryId,
    supplierId,
    limit,
    offset,
  });

/**
 * Builds its own address because an offer id follows the list name, which `found` has no place
 * for.
 */
export const wholesaleDetail = async (businessId: string, offerId: string, quantity?: number) =>
  getLive<BusinessOfferDetail>(
    path`/consumer/businesses/${businessId}/wholesale/offers/${offerId}` + query({ quantity }),
  );

/**
 * The empty object is needed because `found` requires filters.
 */
export const wholesaleLists = (businessId: string) =>
  found<OfBusiness & { lists: BusinessWholesaleList[] }>(businessId, 'lists', {});

export const newWholesaleList = async (businessId: string, name: string) =>
  post(path`/consumer/businesses/${businessId}/wholesale/lists`, { name });

/**
 * Renaming and removing share this address and differ just in the body, { name } or { remove: true
 * }.
 */
export const changeWholesaleList = async (
  businessId: string,
  listId: string,
  change: { name: string } | { remove: true },
) => post(path`/consumer/businesses/${businessId}/wholesale/lists/${listId}`, change);

/**
 * To raise an offer from 3 to 5, send `expected_quantity` 3 and `quantity` 5. To add it for the
 * first time, send null and the quantity. To take it out, send `remove` in place of a quantity.
 */
type ItemChange = {
  wholesale_offer_id: string;
  /** How many the list held when it was read; null if the offer was not in it. */
  expected_quantity: number | null;
} & ({ quantity: number } | { remove: true });

export const saveWholesaleItem = async (businessId: string, listId: string, change: ItemChange) =>
  put(path`/consumer/businesses/${businessId}/wholesale/lists/${listId}/items`, change);

export const businessRelationships = (businessId: string) =>
  found<OfBusiness & { relationships: BusinessRelationship[] }>(businessId, 'relationships', {});

export const requestBusinessRelationship = async (businessId: string, merchantId: string) =>
  post(path`/consumer/businesses/${businessId}/wholesale/relationships/${merchantId}`, {});

export const businessPriceRequests = (businessId: string) =>
  found<OfBusiness & { rfqs: BusinessPriceRequest[] }>(businessId, 'rfqs', {});

/**
 * These lines name goods by `wholesale_offer_id`, while those of a counter price use
 * `merchant_product_id`, so the one cannot be reused as the other.
 */
interface PriceQuestion {
  /** Stays the same on each try, so that the request is made only once. */
  request_key: string;
  lines: { wholesale_offer_id: string; quantity: number }[];
}

export const askBusinessPrices = async (businessId: string, question: PriceQuestion) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/wholesale/rfqs`, question));

interface PriceAnswer {
  /** The price that the user saw last. The server refuses if there is a newer one. */
  expected_quote_id: string | null;
  /** Only for a counter price. */
  lines?: { merchant_product_id: string; quantity: number; unit_price: string }[];
}

/**
 * `action` becomes the last part of the address. `lines` is optional for all three actions in the
 * type, so the compiler accepts a counter price without any.
 */
export const changeBusinessPrice = async (
  businessId: string,
  { requestId, action }: { requestId: string; action: 'counter' | 'accept' | 'withdraw' },
  answer: PriceAnswer,
) => post(path`/consumer/businesses/${businessId}/wholesale/rfqs/${requestId}/${action}`, answer);

/**
 * Unlike in the other searches here, `q` and `quantity` are both required, as rows are compared
 * for one amount.
 */
export const businessCompare = (
  businessId: string,
  { q, quantity, offset }: { q: string; quantity: number; offset?: number },
) => found<Page & { offers: PriceComparisonRow[] }>(businessId, 'compare', { q, quantity, offset });
