import { useEffect, useState } from 'react';

/** The control that was tapped last. */
let tapped: object | undefined;
const watchers = new Set<(control: object) => void>();

/** Before a tap does its work. */
export function noteTap(control: object) {
  tapped = control;
  for (const watcher of watchers) watcher(control);
}

/**
 * For what a tap has brought up, such as "Choose a place first.": how often the same control was tapped again while this
 * was up, since nothing else may change then.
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
