import { useCallback, useRef, useState } from 'react';

/**
 * Runs one action at a time. It is taken at the tap, not at the next redraw, so a quick second tap does nothing.
 * A screen with several buttons names its actions: `running` tells which one spins.
 */
export function useOneAction() {
  const [running, setRunning] = useState<string>();
  const taken = useRef(false);
  const end = useRef<Promise<unknown>>(undefined);

  const start = useCallback(async <Answer>(name: string, action: () => Promise<Answer>) => {
    taken.current = true;
    setRunning(name);
    const work = action();
    end.current = work.catch(() => undefined);
    try {
      return await work;
    } finally {
      taken.current = false;
      setRunning(undefined);
    }
  }, []);

  /** For a tap. Answers false when another action runs already: this one is then dropped. */
  const run = useCallback(
    async (name: string, action: () => Promise<unknown>): Promise<boolean> => {
      if (taken.current) return false;
      await start(name, action);
      return true;
    },
    [start],
  );

  /** For what must not be dropped, such as a code typed to its end: waits for its turn. */
  const runNext = useCallback(
    async <Answer>(name: string, action: () => Promise<Answer>): Promise<Answer> => {
      while (taken.current) await end.current;
      return start(name, action);
    },
    [start],
  );

  return { running, busy: running !== undefined, run, runNext };
}
