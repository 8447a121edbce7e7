import { useCallback, useRef, useState } from 'react';

/**
 * Runs one action at a time. It is taken at the tap, not at the next redraw, so a quick second tap does nothing. A
 * screen with several buttons names its actions: `running` tells which one spins. With `wordsOf`, which puts a failure
 * into words, `problem` says why the last action has failed; without it, the failure reaches the caller of `run`.
 */
export function useOneAction(wordsOf?: (failure: unknown) => string) {
  const [running, setRunning] = useState<string>();
  const [problem, setProblem] = useState<string>();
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

  /** For a tap. If another action runs already, this one is dropped, and `run` returns false. */
  const run = useCallback(
    async (name: string, action: () => Promise<unknown>): Promise<boolean> => {
      if (taken.current) return false;
      setProblem(undefined);
      await start(name, action).catch((failure) => {
        if (!wordsOf) throw failure;
        setProblem(wordsOf(failure));
      });
      return true;
    },
    [start, wordsOf],
  );

  /** For what must not be dropped, such as a code typed to its end: waits for its turn. */
  const runNext = useCallback(
    async <Answer>(name: string, action: () => Promise<Answer>): Promise<Answer> => {
      while (taken.current) await end.current;
      return start(name, action);
    },
    [start],
  );

  const forgetProblem = useCallback(() => setProblem(undefined), []);

  return { running, busy: running !== undefined, run, runNext, problem, forgetProblem };
}
