import { get, post, remove } from '../call';
import { path, query } from '../path';
import { assertGoodsPresentation } from './goodsPresentation';

interface ListingPage {
  presentation: string;
  listings: unknown[];
  next_cursor?: string | null;
}

/** Filters go under the keys that the server gave them. */
type ListingParameters = Record<string, string | null | undefined>;

export async function browseListings(parameters: ListingParameters): Promise<ListingPage> {
  const page = await get<ListingPage>(`/consumer/listings${query(parameters)}`);
  return assertGoodsPresentation(page, parameters.presentation);
}

export const getListingImages = async (listingId: string) => get(path`/consumer/listings/${listingId}/images`);

export const getListingVariants = async (listingId: string) => get(path`/consumer/listings/${listingId}/variants`);

/** Asks to be told when the listing is back in stock. */
export const subscribeStockAlert = async (listingId: string) => post(path`/consumer/listings/${listingId}/stock-alert`);

export const cancelStockAlert = async (listingId: string) => remove(path`/consumer/listings/${listingId}/stock-alert`);
