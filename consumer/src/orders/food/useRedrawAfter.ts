import { useEffect, useReducer } from 'react';

const LONGEST_WAIT_MS = 3_600_000;

/**
 * Draws the component again when the next of these waits (in ms) is over, because what it shows depends on the time.
 */
export function useRedrawAfter(waits: readonly number[]): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const next = Math.min(LONGEST_WAIT_MS, ...waits.filter((wait) => wait > 0));
  useEffect(() => {
    const timer = setTimeout(redraw, next);
    return () => clearTimeout(timer);
  });
}
