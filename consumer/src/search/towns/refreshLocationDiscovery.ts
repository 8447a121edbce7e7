import type { QueryClient, QueryKey } from '@tanstack/react-query';

const LOCATION_SENSITIVE: ReadonlySet<unknown> = new Set([
  'home-recommendations',
  'search',
  'explore',
  'shopping-cities',
  'listings',
  'restaurants',
  'c2c-used',
  'assets-search',
  'motors-parts-shops',
  'motors-parts-people',
  'product-detail',
  'offer-0161',
  'c2c-checkout-pickup-points',
  'delivery-quote',
  'intercity-pudos',
]);

/** Whether an answer depends on where the customer's orders go. */
export const locationSensitiveDiscovery = ([head]: QueryKey): boolean => LOCATION_SENSITIVE.has(head);

/** Once the customer's orders go to another place: forgets these answers, and asks again for those on screen. */
export const refreshLocationDiscovery = (queries: QueryClient): Promise<void> =>
  queries.resetQueries({ predicate: ({ queryKey }) => locationSensitiveDiscovery(queryKey) });
