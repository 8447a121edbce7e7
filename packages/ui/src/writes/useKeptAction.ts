import { useSyncExternalStore } from 'react';
import { ActionStore } from './ActionStore';

const actions = new Map<string, ActionStore>();

/** As `useOneAction`, but what is on its way outlives the screen. The key names the record, and whoever is signed in. */
export function useKeptAction(key: string) {
  const kept = actions.get(key) ?? new ActionStore<{ running?: string }>({});
  actions.set(key, kept);
  const { running } = useSyncExternalStore(kept.subscribe, kept.getView);
  return { running, busy: running !== undefined, run: kept.run };
}
