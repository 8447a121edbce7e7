import { lookUp } from '@marevo/ui';
import type { BrowseDomain } from '../../records/discovery/DiscoveryOffer';

export interface ResultSort {
  value: string;
  label: string;
}

export const BEST_MATCH = 'RELEVANCE';

const SORT_LABELS = {
  RELEVANCE: 'Best match',
  PRICE_ASC: 'Price: Low to high',
  PRICE_DESC: 'Price: High to low',
  BEST_SELLING: 'Best selling',
  NEWEST: 'New arrivals',
};

/** The sort orders on offer until the server has said which ones the category has. */
export const defaultSorts = (domain: BrowseDomain): ResultSort[] =>
  Object.entries(SORT_LABELS)
    .map(([value, label]) => ({ value, label }))
    .filter(({ value }) => value !== 'BEST_SELLING' || domain === 'GOODS' || domain === 'MEAL');

/** The name of the present sort order: ours, or the server's if we have none. */
export const sortLabel = (value: string, sorts: readonly ResultSort[]): string =>
  lookUp(SORT_LABELS, value) ?? sorts.find((sort) => sort.value === value)?.label ?? SORT_LABELS.RELEVANCE;
