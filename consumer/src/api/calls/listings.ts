import { ApiError, path, query } from '@marevo/ui/client';
import type { FilterDefinition } from '../../records/discovery/filterDefinition';
import type { ListingImage, ListingVariants } from '../../records/goods/listings';
import type { OfferCampaign } from '../../records/goods/merchantOffer';
import type { OfferTypeRecord } from '../../records/goods/offerTypeRecord';
import { get, getLive, post, remove } from '../call';
import { assertGoodsPresentation } from './goodsPresentation';

/** One shop's offer in a list of goods. */
export interface ListingSearchRow {
  merchant_product_id: string;
  product_id: string;
  name: string;
  price: number | string;
  /** The price without the offer, which applies while `on_offer` is set. */
  regular_price?: number | string | null;
  on_offer?: boolean;
  campaign?: OfferCampaign | null;
  merchant_name: string;
  merchant_city?: string | null;
  merchant_verified?: boolean;
  photo_url?: string | null;
  condition_label?: string | null;
  /** "IN_STOCK", "LOW_STOCK", "OUT_OF_STOCK" or "UNAVAILABLE". */
  availability: string;
  rating?: { average: number | null; count: number } | null;
  restock_note?: string | null;
}

export interface ListingSearchPage {
  presentation: string;
  listings: ListingSearchRow[];
  /** The next three matter only on the first page. */
  filters?: FilterDefinition[] | null;
  sorts?: { value: string; label: string }[] | null;
  total: number;
  next_cursor?: string | null;
}

/** Each filter's value, under the key that the server gave it. */
type ListingParameters = Record<string, string | null | undefined>;

export async function browseListings(parameters: ListingParameters): Promise<ListingSearchPage> {
  const page = await get<Omit<ListingSearchPage, 'listings'> & Partial<ListingSearchPage>>(
    `/consumer/listings${query(parameters)}`,
  );
  return { ...assertGoodsPresentation(page, parameters.presentation), listings: page.listings ?? [] };
}

export const getListingImages = async (listingId: string) =>
  get<{ images?: ListingImage[] | null } | null>(path`/consumer/listings/${listingId}/images`);

/** What kind of offer it is, and what the buyer can choose. */
export const getListingOffer = async (listingId: string) =>
  get<OfferTypeRecord | null>(path`/consumer/listings/${listingId}/offer`);

export const getListingOfferLive = async (listingId: string) =>
  getLive<OfferTypeRecord | null>(path`/consumer/listings/${listingId}/offer`);

/** The same thing in other colours and sizes. */
export const getListingVariants = async (listingId: string) =>
  get<{ variants?: Partial<ListingVariants> | null } | null>(path`/consumer/listings/${listingId}/variants`).catch(
    orNone,
  );

/** Some servers answer 404 for goods of one size only. Any other failure says nothing about the sizes. */
function orNone(error: unknown): null {
  if (error instanceof ApiError && error.status === 404) return null;
  throw error;
}

/** Asks to be told when the listing is back in stock. */
export const subscribeStockAlert = async (listingId: string) => post(path`/consumer/listings/${listingId}/stock-alert`);

export const cancelStockAlert = async (listingId: string) => remove(path`/consumer/listings/${listingId}/stock-alert`);
