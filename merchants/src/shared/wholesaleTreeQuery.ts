import { queryOptions } from '@tanstack/react-query';
import { getWholesaleTree } from '../api/calls/offers';

/** The categories of all wholesale goods. */
export const wholesaleTreeQuery = queryOptions({
  queryKey: ['catalogue-tree', 'B2B'],
  queryFn: getWholesaleTree,
  staleTime: 60_000,
});
