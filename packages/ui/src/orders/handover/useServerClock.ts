import { useEffect, useReducer } from 'react';
import { serverNow } from '../../network/serverClock';

const TICK_MS = 1000;

/** The server's time in ms; while it ticks, the caller is drawn again each second. */
export function useServerClock(ticks: boolean): number {
  const [, tick] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!ticks) return;
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [ticks]);
  return serverNow();
}
