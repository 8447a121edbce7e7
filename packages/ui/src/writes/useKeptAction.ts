import { useSyncExternalStore } from 'react';
import { ActionStore } from './ActionStore';
import { perRun } from './perRun';

const keptAction = perRun(() => new ActionStore<{ running?: string }>({}));

/** As `useOneAction`, but what is on its way outlives the screen. The key names the record and the user. */
export function useKeptAction(key: string) {
  const kept = keptAction(key);
  const { running } = useSyncExternalStore(kept.subscribe, kept.getView);
  return { running, busy: running !== undefined, run: kept.run };
}
