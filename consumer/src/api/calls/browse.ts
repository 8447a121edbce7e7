/*
 * Fetches one page of a category's offers, or the list of food types, through getLive. A category
 * answer is held against the vertical, domain and category that were asked for, and the caller
 * gets either a page that fits them or an error. The `next_cursor` of one page goes back in as
 * `cursor` to ask for the page after it.
 */
import { formQuery } from '@marevo/ui/client';
import type { BrowseDomain, DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import type { FoodType } from '../../records/restaurants/restaurantRecord';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive } from '../call';

const MOST_ITEMS = 20;

export interface CategoryResultsPage {
  vertical: string;
  domain: string;
  category: string;
  items: DiscoveryOffer[];
  sorts: { value: string; label: string }[];
  filters: FilterDefinition[];
  /** Null on the last page. */
  next_cursor: string | null;
  /** The goods were chosen for this customer. */
  personalized?: boolean;
}

interface ResultChoices {
  values: FilterValues;
  sort: string;
  q: string;
  cursor?: string;
}

/** The offers of one category, page by page. */
export async function getCategoryResults(
  { vertical, domain, category }: BrowseSelection,
  { values, sort, q, cursor }: ResultChoices,
): Promise<CategoryResultsPage> {
  const asked = { vertical, domain, category };
  // `asked` is spread after `values`, so a filter that happens to be named "category" or "domain"
  // cannot replace the one asked for.
  const choices = { ...values, ...asked, sort, q, cursor };
  const page = await getLive<CategoryResultsPage | undefined>(`/consumer/browse/category-results${formQuery(choices)}`);
  // The type given to getLive checks nothing at run time, so the shape is tested here. The array
  // test must stand before `length` and `items.every`, which would throw on a missing list. An
  // empty page passes, and so does one of 20 items; one of 21 fails.
  const isAnswer =
    page &&
    page.vertical === vertical &&
    page.domain === domain &&
    page.category === category &&
    [page.items, page.sorts, page.filters].every(Array.isArray) &&
    page.items.length <= MOST_ITEMS &&
    page.items.every(({ kind }) => kind === domain) &&
    (page.next_cursor === null || typeof page.next_cursor === 'string');
  if (isAnswer) return page;
  throw new Error('Could not load results for this category.');
}

/** The kinds of food that restaurants cook. */
export const getBrowseFoodTypes = () => getLive<{ categories?: FoodType[] | null }>('/consumer/browse/food-types');

/** The category that the customer tapped. Its offers are shown next. */
export interface BrowseSelection {
  vertical: ConsumerVerticalKey;
  domain: BrowseDomain;
  category: string;
  title: string;
}
