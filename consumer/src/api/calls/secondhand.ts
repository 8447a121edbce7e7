import { formQuery, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { get, post } from '../call';

/** One thing that a person sells, as lists show it. */
export interface UsedListingSummary {
  listing_id: string;
  title: string;
  price?: number | string | null;
  photo?: string | null;
  condition: string;
  sponsored?: boolean;
  seller?: { name?: string | null } | null;
}

export interface UsedListingPage {
  presentation: string;
  items: UsedListingSummary[];
  next_cursor?: string | null;
}

interface UsedSearch {
  presentation?: string;
  q?: string;
  categoryId?: string;
  condition?: string;
  maxPrice?: number;
  limit?: number;
  cityId?: string;
  cursor?: string | null;
}

/** Things that people sell; "MOTORS" are vehicle parts. */
export async function searchUsed(search: UsedSearch = {}): Promise<UsedListingPage> {
  const { presentation = 'MARKET', q, categoryId, condition, maxPrice, limit, cityId, cursor } = search;
  const asked = { presentation, q, categoryId, condition, maxPrice, limit: limit || undefined, cityId, cursor };
  const page = await get<UsedListingPage>(`/consumer/c2c/listings${formQuery(asked)}`);
  if (page?.presentation === presentation && Array.isArray(page.items)) return page;
  throw new Error('Could not load items for this marketplace. Try again.');
}

/** A thing that a person sells, with all that its buyer reads before buying. */
export interface UsedListingDetail {
  title: string;
  description?: string | null;
  price?: number | null;
  photos?: (string | null)[] | null;
  condition?: string | null;
  condition_note?: string | null;
  category_id?: string | null;
  /** Only for vehicle parts. */
  motors_compatibility?: PartCompatibility | null;
  available?: boolean;
  seller_covers_delivery?: boolean;
  buyer_protection?: string | null;
  seller?: {
    name?: string | null;
    /** The customer is the one who sells it. */
    is_you?: boolean;
    rating?: { average?: number | string | null; count?: number | null } | null;
  } | null;
  ships_from?: { town?: string | null; pudo_name?: string | null } | null;
}

export const getUsedListing = async (listingId: string) =>
  get<UsedListingDetail>(path`/consumer/c2c/listings/${listingId}`);

/** The customer's one conversation with the seller about this thing. */
export const openUsedChat = async (listingId: string) =>
  withRecord(post<{ thread_id: string }>(path`/consumer/c2c/listings/${listingId}/chat`, {}));

interface UsedReport {
  subjectType: 'LISTING' | 'SELLER' | 'BUYER';
  /** The id of the listing, or of the conversation with the seller. */
  subjectId: string;
  reason: 'SUSPICIOUS' | 'OFF_PLATFORM' | 'ABUSE' | 'OTHER';
}

export const reportUsed = (report: UsedReport) => post('/consumer/c2c/reports', report);
