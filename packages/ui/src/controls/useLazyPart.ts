import { useEffect, useReducer, useState } from 'react';

// Parts that have been loaded are drawn at once the next time.
const parts = new WeakMap<object, unknown>();

/**
 * Loads a part of the app when it is first drawn. `load` also names the part, so it must be the same function each
 * time. Without `Suspense`, since React holds back for 300 ms what that reveals.
 */
export function useLazyPart<Part>(load: () => Promise<Part>) {
  const [tries, tryAgain] = useReducer((count: number) => count + 1, 0);
  const [last, setLast] = useState<{ load: typeof load; tries: number }>();

  useEffect(() => {
    if (parts.has(load)) return;
    let shown = true;
    const settle = () => {
      if (shown) setLast({ load, tries });
    };
    load().then(
      (part) => {
        parts.set(load, part);
        settle();
      },
      (error: unknown) => {
        console.error('[useLazyPart]', error);
        settle();
      },
    );
    return () => {
      shown = false;
    };
  }, [load, tries]);

  const part = parts.get(load) as Part | undefined;
  const failed = !part && last?.load === load;
  return { part, failure: failed ? { retrying: last.tries !== tries, onRetry: tryAgain } : undefined };
}
