import { queryOptions } from '@tanstack/react-query';
import { getBusinessCategories } from '../api/calls/businessCategories';

/** What the business sells and buys. `key` comes from `useBuyer`. */
export const businessCategoriesQuery = (key: readonly unknown[]) =>
  queryOptions({ queryKey: ['business-categories', ...key], queryFn: getBusinessCategories });
