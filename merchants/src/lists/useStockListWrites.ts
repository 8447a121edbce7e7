import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, inTurn, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { StockList } from '../records/StockList';
import { useSessionCheck } from '../session/useSessionCheck';
import { refreshStockLists } from './refreshStockLists';
import type { StockLists } from './useStockLists';

interface ListWrite<Answer> {
  /** Where a failure is told: the id of a line or of a list, or the name of a card. */
  place: string;
  call: () => Promise<Answer>;
  /** Whether it was done, by the lists as they are after a lost answer. */
  isDone?: (lists: readonly StockList[]) => boolean;
  /** Without the answer where that was lost. */
  onDone: (answer?: Answer) => void;
}

/**
 * Changes the cart and the lists: one write at a time for all of them, and the lists are read again after each. An order made
 * of the cart must not overtake what was tapped before the cart was left and opened again.
 */
export function useStockListWrites({ read }: StockLists) {
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const { running, busy, run } = useOneAction();
  /** By place: what is sent next says nothing of an earlier refusal elsewhere. */
  const [failures, setFailures] = useState<Readonly<Record<string, string>>>({});

  const perform = async <Answer>({ place, call, isDone, onDone }: ListWrite<Answer>) => {
    setFailures(({ [place]: _, ...others }) => others);
    const findDone = async () => {
      const { data } = await read.refetch({ throwOnError: true });
      return !!data && !!isDone?.(data.lists);
    };
    try {
      requireSession('Your sign-in changed. Open the cart again.');
      const answer = await call().catch(async (error) => void (await arrivedAnyway(error, findDone)));
      onDone(answer ?? undefined);
    } catch (error) {
      setFailures((all) => ({ ...all, [place]: errorMessage(error, 'Something went wrong') }));
    }
    void queries.invalidateQueries({ queryKey: ['my-pos'] });
    await refreshStockLists(queries);
  };

  return {
    /** Names the place of the write on its way. */
    running,
    busy,
    failures,
    failureAt: (place: string): string | undefined => failures[place],
    forgetFailures: () => setFailures({}),
    /** For a tap. Dropped while another write runs. */
    write: <Answer>(write: ListWrite<Answer>) => void run(write.place, () => inTurn(queries, () => perform(write))),
    /** Waits for its turn, and is made up only then. */
    writeNext: (work: (write: typeof perform) => Promise<void>) => inTurn(queries, () => work(perform)),
    /** Waits for nothing: for what is left when the session ends. */
    writeNow: (work: (write: typeof perform) => Promise<void>) => work(perform),
  };
}

export type ListWrites = ReturnType<typeof useStockListWrites>;
