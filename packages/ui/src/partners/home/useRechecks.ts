import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

interface Rechecks {
  /** An application waits for Marevo, and none for the applicant. */
  isWaiting: boolean;
  recheck: () => Promise<void>;
  /** Left out if the home looks only when the user comes back to the app. */
  everyMs?: number;
  /** Whether the timer may ask now. */
  mayAsk?: () => boolean;
}

/** Looks again by itself while something waits for Marevo: each time the user comes back, and now and then. */
export function useRechecks({ isWaiting, recheck, everyMs, mayAsk = () => true }: Rechecks): void {
  const look = useEffectEvent(() => void recheck());
  const tick = useEffectEvent(() => mayAsk() && look());
  useEffect(() => {
    if (!isWaiting) return;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    const timer = everyMs === undefined ? undefined : setInterval(() => tick(), everyMs);
    return () => {
      subscription.remove();
      clearInterval(timer);
    };
  }, [isWaiting, everyMs]);
}
