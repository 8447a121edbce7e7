import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { useIsMounted } from '../useIsMounted';
import { recordWork } from './RecordWork';
import type { RecordWrite } from './RecordWrite';

/** What `useQuery` returns. */
interface ShownRecord {
  data?: unknown;
  dataUpdatedAt?: number;
}

/**
 * What is being written to a record, for the screens that show it. The key names the record and the user who is signed
 * in. The query reads the record, which may show what became of a write without an answer.
 */
export function useRecordWork(key: string, query: ShownRecord = {}) {
  const {
    write,
    forgetOutcome,
    keepOutcome,
    noteRead,
    hasUnfinishedWrite,
    isUnclear,
    mayHaveArrived,
    subscribe,
    getView,
  } = recordWork(key);
  const { running, outcome } = useSyncExternalStore(subscribe, getView);
  const isMounted = useIsMounted();
  const { data } = query;
  // A component that asks a query for this time is drawn again with every read. So it asks only while a write is open,
  // to tell the reading before the tap from those that follow.
  const readAt = hasUnfinishedWrite() ? query.dataUpdatedAt : undefined;
  // Back online, the record may show a change that nobody has confirmed: it must not be made again.
  useEffect(() => {
    if (data !== undefined) noteRead(data, readAt);
  }, [data, readAt, noteRead]);

  return {
    write: useCallback(
      <Seen, Answer>(change: RecordWrite<Seen, Answer>) =>
        write({ ...change, close: (answer) => isMounted() && change.close?.(answer) }),
      [write, isMounted],
    ),
    forgetOutcome,
    keepOutcome,
    noteRead,
    running,
    busy: running !== undefined,
    /** The text of the last failure, if it was this write that failed. Without a name, of any write. */
    failureOf: (name = outcome?.name) => (outcome?.name === name ? outcome?.error : undefined),
    /** Nobody knows whether the last write is done. */
    isLastUnclear: outcome?.ifMissing !== undefined,
    /** Nobody knows whether an earlier write is done, even while it is sent again, or if the phone refuses to. */
    isUnclear: isUnclear(),
    /** Whether a write of this name got no answer, and nobody knows if it is done. */
    mayHaveArrived,
    /** Nobody knew whether the last write was done, and a later read has shown that it is not. */
    isMissing: outcome?.isMissing === true,
    /** Whether the last write is done: of this name, or any. */
    isDone: (name = outcome?.name) => !!outcome && outcome.name === name && outcome.error === undefined,
  };
}
