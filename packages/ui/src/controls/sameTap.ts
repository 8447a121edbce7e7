import { useEffect, useState } from 'react';

/** The control that was tapped last. */
let tapped: object | undefined;
const watchers = new Set<(control: object) => void>();

/** Call it before a tap does its work. */
export function noteTap(control: object) {
  tapped = control;
  for (const watcher of watchers) watcher(control);
}

/**
 * For the answer to a tap, such as "Choose a place first.". Returns how often the same control was tapped again while
 * the answer was shown, since nothing else on the screen may change then.
 */
export function useTappedAgain(): number {
  const [times, setTimes] = useState(0);
  useEffect(() => {
    const cause = tapped;
    const watcher = (control: object) => {
      if (control === cause) setTimes((now) => now + 1);
    };
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  }, []);
  return times;
}
