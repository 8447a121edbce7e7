import { useLayoutEffect, useState } from 'react';

/** The control whose tap is being worked on. */
let tapped: object | undefined;
const watchers = new Set<(control: object) => void>();

/** Before a tap does its work. */
export function noteTap(control: object) {
  tapped = control;
  // By then, what the tap has changed at once is drawn.
  setTimeout(() => {
    if (tapped === control) tapped = undefined;
  });
  for (const watcher of watchers) watcher(control);
}

/**
 * For what a tap brings up at once, such as "Choose a place first.": how often the same control was tapped again while
 * this was up, since nothing else changes then.
 */
export function useTappedAgain(): number {
  const [times, setTimes] = useState(0);
  useLayoutEffect(() => {
    const cause = tapped;
    if (!cause) return;
    const watcher = (control: object) => {
      if (control === cause) setTimes((now) => now + 1);
    };
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  }, []);
  return times;
}
