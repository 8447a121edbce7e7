import type { KeyValueStorage } from '../offline/storage/keyValueStorage';
import { memoryStorage } from '../offline/storage/memoryStorage';

/**
 * For tests: a store in memory that gets into trouble at one of its calls. A trouble that throws is a failed call; one
 * that comes after the call is a lost answer.
 */
export function troubledStorage() {
  const memory = memoryStorage();
  let calls = 0;
  let plan: { at: number; when: 'before' | 'after'; trouble: () => unknown } | undefined;

  const call =
    <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
    async (...args: Args) => {
      const due = plan && plan.at === calls++ ? plan : undefined;
      if (due?.when === 'before') await due.trouble();
      const result = await operation(...args);
      if (due?.when === 'after') await due.trouble();
      return result;
    };

  const storage: KeyValueStorage = {
    getItem: call(memory.getItem),
    setItem: call(memory.setItem),
    setMany: call(memory.setMany),
    removeItem: call(memory.removeItem),
    getAllKeys: call(memory.getAllKeys),
  };

  return {
    storage,
    /** What lies on the device. Calls of it meet no trouble. */
    memory,
    /** `at` counts the calls from now on, beginning with 0. */
    planTrouble(at: number, when: 'before' | 'after', trouble: () => unknown) {
      calls = 0;
      plan = { at, when, trouble };
    },
    /** How many calls came after the one in trouble; null if there was no such call. */
    endTrouble(): number | null {
      const callsAfter = plan && calls > plan.at ? calls - plan.at - 1 : null;
      plan = undefined;
      return callsAfter;
    },
  };
}
