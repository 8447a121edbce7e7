import { formQuery } from '@marevo/ui/client';
import { get } from '../call';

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
