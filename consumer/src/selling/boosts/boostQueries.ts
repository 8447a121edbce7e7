import { queryOptions } from '@tanstack/react-query';
import { getAdBoostOptions, listAdBoosts } from '../../api/calls/advertising';

/** What can be bought. */
export const boostOptionsQuery = (vertical: string) =>
  queryOptions({
    queryKey: ['boost', 'options', vertical],
    queryFn: () => getAdBoostOptions(vertical),
    retry: false,
  });

/** All that the seller promotes in this marketplace. */
export const ownBoostsQuery = (vertical: string) =>
  queryOptions({
    queryKey: ['boost', 'mine', vertical],
    queryFn: async () => (await listAdBoosts(vertical)).campaigns,
    retry: false,
  });
