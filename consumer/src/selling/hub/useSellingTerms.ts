/*
 * Reads the current terms when they need accepting, and sends the acceptance of exactly the
 * version that was read. The write is judged by the availability in `query`, which tells both
 * whether the terms count as accepted and whether the seller has a profile yet.
 */
import { useNetworkStatus } from '@marevo/ui';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { acceptSellingTerms, getSellingTerms, type SellingAvailability } from '../../api/calls/sellerHub';
import { captureSessionGuard } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useCustomerWrites } from '../../shared/useCustomerWrites';

const TERMS_KEY = ['c2c-terms'];

/** The terms of selling, while the customer has to accept them. `onNewSeller`: the customer may list things from now on. */
export function useSellingTerms(query: UseQueryResult<SellingAvailability | null>, onNewSeller: () => void) {
  const { data: availability } = query;
  // The guard is captured once, on the first render, so `accept` can tell whether the session is
  // still the one in which the page was opened.
  const [isSameSession] = useState(captureSessionGuard);
  const { online } = useNetworkStatus();
  const isInFront = useIsInFront();
  const work = useCustomerWrites({ record: 'selling terms', query, alsoChanges: [TERMS_KEY] });
  const isNew = !availability?.has_profile;
  const terms = useQuery({
    queryKey: TERMS_KEY,
    queryFn: getSellingTerms,
    enabled: !!availability && (isNew || availability.terms?.accepted === false),
    retry: false,
  });
  const current = terms.data?.current;
  // A read under way blocks accepting, because it may bring another version than the one on
  // screen.
  const canAccept =
    online &&
    !availability?.account_selling_restricted &&
    !!current?.terms_version_id &&
    !terms.isFetching &&
    !terms.isError &&
    !work.busy;

  const accept = () => {
    if (!canAccept || !isSameSession()) return;
    void work.write({
      name: 'accept',
      sends: current.terms_version_id,
      send: () => acceptSellingTerms(current.terms_version_id),
      isDone: (now) => now?.terms?.accepted === true,
      // Waits until the server knows the seller: otherwise "My items" would ask for the terms again.
      isAwaited: (now) => isNew && !now?.has_profile,
      // Someone who already sells and accepts newer terms stays on the page, and so does a
      // newcomer who has left it meanwhile.
      close: () => isNew && isInFront() && onNewSeller(),
    });
  };

  return { terms, current, canAccept, accepting: work.busy, failure: work.failureOf(), accept };
}

export type SellingTermsWork = ReturnType<typeof useSellingTerms>;
