import { queryOptions } from '@tanstack/react-query';
import { listRfqs, sellerRfqs } from '../api/calls/priceRequests';

/** What a business has asked shops for, or was asked. `key` names the business. */
export const priceRequestsQuery = (side: 'BUYER' | 'SELLER', key: readonly unknown[]) =>
  queryOptions({
    queryKey: [side === 'BUYER' ? 'rfqs' : 'seller-rfqs', ...key],
    queryFn: side === 'BUYER' ? listRfqs : sellerRfqs,
  });
