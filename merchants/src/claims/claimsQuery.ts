/*
 * Gives the readers of claims one set of query options, so that the same side, buyer key and order
 * share a cache entry.
 */
import { queryOptions } from '@tanstack/react-query';
import { listClaims, sellerClaims } from '../api/calls/claims';
import type { useBuyer } from '../session/useBuyer';
import type { ClaimSide } from './claimState';

interface ClaimsOf {
  side: ClaimSide;
  /** Only the problems of this order. */
  orderId?: string;
}

export const claimsQuery = ({ side, orderId }: ClaimsOf, key: ReturnType<typeof useBuyer>['key']) =>
  queryOptions({
    queryKey: ['claims', side, ...key, orderId],
    // Buyer and shop read through different calls, which is why the side is part of the key.
    queryFn: () => (side === 'BUYER' ? listClaims(orderId) : sellerClaims(orderId)),
    refetchOnMount: 'always',
  });
