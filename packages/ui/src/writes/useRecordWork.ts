import { useSyncExternalStore } from 'react';
import { recordWork } from './RecordWork';

/** What is being written to a record, for the screens that show it. The key names the record, and whoever is signed in. */
export function useRecordWork(key: string) {
  const { write, forgetOutcome, giveUp, noteRead, subscribe, getView } = recordWork(key);
  const { running, outcome } = useSyncExternalStore(subscribe, getView);
  return {
    write,
    forgetOutcome,
    giveUp,
    noteRead,
    running,
    busy: running !== undefined,
    /** The text of the last failure, where this write may have failed; without a name, of any. */
    failureOf: (name = outcome?.name) => (outcome?.name === name ? outcome?.error : undefined),
    /** Whether the last write is done: of this name, or any. */
    isDone: (name = outcome?.name) => !!outcome && outcome.name === name && outcome.error === undefined,
  };
}
