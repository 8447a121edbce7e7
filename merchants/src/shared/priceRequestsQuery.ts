import { queryOptions } from '@tanstack/react-query';
import { listRfqs, sellerRfqs } from '../api/calls/priceRequests';

/** The price requests that a business has sent to shops, or got from buyers. `key` names the business. */
export const priceRequestsQuery = (side: 'BUYER' | 'SELLER', key: readonly unknown[]) =>
  queryOptions({
    queryKey: [side === 'BUYER' ? 'rfqs' : 'seller-rfqs', ...key],
    queryFn: side === 'BUYER' ? listRfqs : sellerRfqs,
  });
