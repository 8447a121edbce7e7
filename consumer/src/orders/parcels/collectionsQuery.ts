import { queryOptions } from '@tanstack/react-query';
import { getCollections } from '../../api/calls/packages';

/** Where parcels of the customer's orders wait. */
export const collectionsQuery = queryOptions({
  queryKey: ['package-collections'],
  queryFn: getCollections,
  staleTime: 30_000,
  retry: false,
});
