import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

/** "away": the user is on Google's page. */
type LinkStep = 'starting' | 'away' | 'finishing' | undefined;

/** How long after the app is active again a return link may still arrive. */
const RETURN_MS = 1500;

/** How far the linking is. It ends when the user comes back to the app and no return follows. */
export function useLinkStep() {
  const [busy, setBusy] = useState(false);
  const step = useRef<LinkStep>(undefined);

  const moveTo = (next: LinkStep) => {
    step.current = next;
    setBusy(next !== undefined);
  };
  const isAt = (asked: LinkStep) => step.current === asked;

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const endIfAway = () => {
      if (step.current !== 'away') return;
      step.current = undefined;
      setBusy(false);
    };
    const subscription = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(endIfAway, RETURN_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);

  return { busy, isAt, moveTo };
}
