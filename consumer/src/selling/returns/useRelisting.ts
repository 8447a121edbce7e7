/*
 * Lists a returned thing for sale again without sending the request twice when its answer is lost.
 * `relist` tells `useRecordWork` how to send, how to read the returns again and how to judge them:
 * `can_relist` turning false is taken as proof of success. The new listing's id comes from the
 * answer or else from a search among the drafts.
 */
import { readNow } from '@marevo/ui/client';
import { useRecordWork } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQueryClient } from '@tanstack/react-query';
import { getSellerListings } from '../../api/calls/sellerHub';
import { relistReturn, type SellerReturn } from '../../api/calls/sellerReturns';
import { accountKey } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { returnsQuery } from './saleFees';

/** Finds the new listing if the answer was lost: it is the newest draft of this name. */
async function findDraft(name: string): Promise<string | undefined> {
  // `find` takes the first match, so this relies on the newest listing coming first.
  const { listings } = await getSellerListings('ALL');
  return listings?.find(({ state, title }) => state === 'DRAFT' && title === name)?.listing_id;
}

/** Makes a new listing of something that came back, and leads to it. `onRelisted` is called once the listing exists. */
export function useRelisting(returns: UseQueryResult<SellerReturn[]>, onRelisted: () => void) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { write, ...work } = useRecordWork(accountKey('relisting'), returns);

  const relist = ({ return_case_id: caseId, product_name: name }: SellerReturn) => {
    let listingId: string | undefined;
    const canRelist = (now: SellerReturn[]) => now.find((one) => one.return_case_id === caseId)?.can_relist;
    void write({
      name: caseId,
      sends: 'RELIST',
      send: () => relistReturn(caseId),
      read: async () => {
        const now = await readNow(queries, returnsQuery);
        // A failed search is swallowed: the listing still counts as made, only without an id to
        // lead to.
        if (canRelist(now) === false) listingId ??= await findDraft(name).catch(() => undefined);
        return now;
      },
      isDone: (now) => {
        // A return that is missing, or has no `can_relist`, proves nothing either way.
        const isOpen = canRelist(now);
        return isOpen === undefined ? 'unknown' : !isOpen;
      },
      onDone: (answer) => {
        listingId ??= answer?.listing_id;
        void queries.invalidateQueries({ queryKey: ['c2c-listings'] });
      },
      close: () => {
        // A seller who has gone elsewhere isn't moved, and `onRelisted` isn't called then either.
        if (!isInFront()) return;
        if (listingId) navigation.navigate('SellListing', { listingId });
        onRelisted();
      },
      failureText: 'Something went wrong. Try again.',
    });
  };

  return { ...work, relist };
}
