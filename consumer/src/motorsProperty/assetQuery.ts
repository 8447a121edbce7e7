import { formatNumber } from '@marevo/ui';
import { formQuery } from '@marevo/ui/client';
import type { AssetVertical } from '../records/assets/AssetListing';
import { cutText } from '../texts/typedText';

/** What the markets of vehicles and of property both filter by. An empty text is no filter. */
export interface AssetFilters {
  /** The search as typed. */
  q: string;
  /** The `kinds` of a group. */
  kind: string;
  /** In whole shillings. */
  maxPrice: string;
  district: string;
  cityId?: string;
  sort: string;
}

/**
 * The query of a search, without "?". The same filters always give the same text, so it also tells whether filters
 * differ, and names the answer in the cache. Without an offset it holds the filters alone.
 */
export function assetQuery(
  asked: { vertical: AssetVertical } & Record<string, string | undefined>,
  { limit, offset }: { limit: number; offset?: number },
) {
  const page = offset === undefined ? {} : { view: 'cards', limit, offset };
  return formQuery({ ...asked, ...page }).slice(1);
}

export const searchWords = (typed: string): string => cutText(typed.trim(), 120);

export const districtName = (typed: string): string => cutText(typed.trim(), 80);

/** The orders of results that can be chosen, as a summary names them. */
export const SORT_LABELS = new Map([
  ['price_asc', 'Lowest price first'],
  ['price_desc', 'Highest price first'],
]);

interface OwnFilters {
  isPrice: (text: string) => boolean;
  /** What only one of the markets filters by. */
  own: readonly (string | false | undefined)[];
}

/** The filters in short texts, without those that make no sense. */
export const filterSummary = ({ maxPrice, district, cityId, sort }: AssetFilters, { isPrice, own }: OwnFilters) =>
  [
    maxPrice && isPrice(maxPrice) && `Up to UGX ${formatNumber(maxPrice)}`,
    district,
    cityId && 'Selected town',
    ...own,
    SORT_LABELS.get(sort),
  ].filter((text): text is string => Boolean(text));
