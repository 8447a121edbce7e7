import { useNetworkStatus } from '@marevo/ui';
import { useRecordWork } from '@marevo/ui/writes';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { acceptSellingTerms, getSellingTerms, type SellingAvailability } from '../../api/calls/sellerHub';
import { captureSessionGuard, sessionRevision } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import { readNow } from '../../shared/readNow';

/** The terms of selling, while the customer has to accept them. `onNewSeller`: the customer may list things from now on. */
export function useSellingTerms(
  { data: availability, refetch }: UseQueryResult<SellingAvailability | null>,
  onNewSeller: () => void,
) {
  const [isSameSession] = useState(captureSessionGuard);
  const { online } = useNetworkStatus();
  const isInFront = useIsInFront();
  const work = useRecordWork(`selling-terms:${sessionRevision()}`);
  const isNew = !availability?.has_profile;
  const terms = useQuery({
    queryKey: ['c2c-terms'],
    queryFn: getSellingTerms,
    enabled: !!availability && (isNew || availability.terms?.accepted === false),
    retry: false,
  });
  const current = terms.data?.current;
  const canAccept =
    online &&
    !availability?.account_selling_restricted &&
    !!current?.terms_version_id &&
    !terms.isFetching &&
    !terms.isError &&
    !work.busy;

  const accept = async () => {
    if (!canAccept || !isSameSession()) return;
    const isAccepted = await work.write({
      name: 'accept',
      sends: current.terms_version_id,
      send: () => acceptSellingTerms(current.terms_version_id),
      read: async () => (await Promise.all([readNow(refetch), terms.refetch()]))[0],
      isDone: (now) => now?.terms?.accepted === true,
    });
    if (isAccepted && isNew && isSameSession() && isInFront()) onNewSeller();
  };

  return { terms, current, canAccept, accepting: work.busy, failure: work.failureOf(), accept: () => void accept() };
}

export type SellingTermsWork = ReturnType<typeof useSellingTerms>;
