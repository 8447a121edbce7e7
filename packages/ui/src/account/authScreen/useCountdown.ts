import { useEffect, useState } from 'react';

const TICK_MS = 1000;

/** The whole seconds until a point in time (ms since 1970); 0 once it has come, or without one. */
export function useCountdown(deadline?: number): number {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    setNow(Date.now());
    if (deadline === undefined || deadline <= Date.now()) return;
    const timer = setInterval(() => {
      setNow(Date.now());
      if (Date.now() >= deadline) clearInterval(timer);
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [deadline]);

  return deadline === undefined ? 0 : Math.max(0, Math.ceil((deadline - now) / 1000));
}
