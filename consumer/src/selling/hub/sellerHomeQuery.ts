import { needsArea } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { getSellerHome } from '../../api/calls/sellerHub';
import { KEEP_MS } from './useHubPages';

/** How much waits for the seller. */
export const sellerHomeQuery = queryOptions({
  queryKey: ['c2c-home'],
  queryFn: getSellerHome,
  retry: false,
  gcTime: KEEP_MS,
});

/** Whether the server has refused this read because the customer sells nothing. A missing area may be chosen later. */
export const sellsNothing = (error: unknown): boolean => isDefiniteRefusal(error) && !needsArea(error);
