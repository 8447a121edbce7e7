import { queryOptions } from '@tanstack/react-query';
import { getSellerEarnings } from '../../api/calls/sellerSales';
import { KEEP_MS } from '../hub/useHubPages';

/** What was sold and what it brings, for the sales and for the money. */
export const earningsQuery = queryOptions({
  queryKey: ['c2c-earnings'],
  queryFn: getSellerEarnings,
  retry: false,
  gcTime: KEEP_MS,
});
