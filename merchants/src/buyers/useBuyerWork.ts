import { useIsCovered } from '@marevo/ui';
import { type RecordWrite, withoutRecord } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { listRelationships } from '../api/calls/sellerShop';
import type { RegularBuyers } from '../records/RegularBuyer';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';

/** What is said of a change that is done, by its name. Any other has added a buyer. */
const DONE = { change: 'Buyer saved.', price: 'Special price saved.', remove: 'Special price removed.' };

/** The regular buyers of the shop, and what it changes there: one thing at a time, whomever it is about. */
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
    /** Also for whoever was on another page when it was done. */
    message: isDone() ? said : undefined,
    failure: failureOf(),
    /** Forgets what became of the last change. */
    clear: forgetOutcome,
    /** The same, but a refusal stays: with it would go the words that were refused. */
    clearDone: () => isDone() && forgetOutcome(),
    /** Answers whether it is done. */
    write: (change: Omit<RecordWrite<RegularBuyers, unknown>, 'read'>) =>
      write({ ...change, send: (attempt) => withoutRecord(change.send(attempt)) }),
  };
}

export type BuyerWork = ReturnType<typeof useBuyerWork>;
