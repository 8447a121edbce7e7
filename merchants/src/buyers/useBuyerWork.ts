import { useIsCovered } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { listRelationships } from '../api/calls/sellerShop';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';

/** What the user reads after a change, by the name of the change. Under any other name, a buyer was added. */
const DONE = { change: 'Buyer saved.', price: 'Special price saved.', remove: 'Special price removed.' };

/** The regular buyers of the shop, and its changes to them: one at a time, also for different buyers. */
export function useBuyerWork() {
  const { key, isKnown, isReady } = useBuyer();
  const query = useQuery({
    queryKey: ['wholesale-relationships', ...key],
    queryFn: listRelationships,
    enabled: !useIsCovered() && isKnown,
    refetchOnMount: 'always',
  });
  const work = useCardWrites({ record: ['regular-buyers'], query });
  const { write, busy, running, isDone, failureOf, forgetOutcome } = work;
  const [, said = 'Buyer added.'] = Object.entries(DONE).find(([name]) => isDone(name)) ?? [];
  return {
    query,
    busy,
    running,
    /** Nothing can be changed now. */
    isLocked: !isReady || query.isFetching || query.isError || busy,
    /** Also shown to a user who was on another page when the change was done. */
    message: isDone() ? said : undefined,
    failure: failureOf(),
    /** Forgets what became of the last change. */
    clear: forgetOutcome,
    /** Forgets the last change only if it is done: with a refusal, the price that the user typed would go, too. */
    clearDone: () => isDone() && forgetOutcome(),
    /** Returns whether the change is done. */
    write,
  };
}

export type BuyerWork = ReturnType<typeof useBuyerWork>;
