import { queryOptions } from '@tanstack/react-query';
import { getBusinessCategories } from '../api/calls/businessCategories';

/** What the business sells and buys; the key is that of `useBuyer`. */
export const businessCategoriesQuery = (key: readonly unknown[]) =>
  queryOptions({ queryKey: ['business-categories', ...key], queryFn: getBusinessCategories });
