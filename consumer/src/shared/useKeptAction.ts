import { ViewStore } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';

class KeptAction extends ViewStore<{ running?: string }> {
  constructor() {
    super({});
  }

  run = async (name: string, action: () => Promise<unknown>): Promise<void> => {
    if (this.view.running !== undefined) return;
    this.show({ running: name });
    try {
      await action();
    } finally {
      this.show({ running: undefined });
    }
  };
}

const actions = new Map<string, KeptAction>();

/** As `useOneAction`, but what is on its way outlives the screen: whoever comes back sees it, and can't do it again. */
export function useKeptAction(key: string) {
  const kept = actions.get(key) ?? new KeptAction();
  actions.set(key, kept);
  const { running } = useSyncExternalStore(kept.subscribe, kept.getView);
  return { running, busy: running !== undefined, run: kept.run };
}
