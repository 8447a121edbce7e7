import { createContext, useContext, useEffect } from 'react';

/** Whether the part of a form that a field stands in is on screen. */
export const StageShownContext = createContext(true);

/** What to do first, in words, for each field on screen that holds something which its own button has not added yet. */
export type Unadded = readonly string[];

export const UnaddedContext = createContext((_change: (unadded: Unadded) => Unadded): void => undefined);

const NOT_ADDED = 'Tap "Add payout account" first, or delete what you typed there.';

/** For fields with a button of their own: the form goes on only once what was typed there is added or deleted. */
export function useUnadded(isTyped: boolean, advice = NOT_ADDED): void {
  const setUnadded = useContext(UnaddedContext);
  const isShown = useContext(StageShownContext);
  useEffect(() => {
    if (!isTyped || !isShown) return;
    setUnadded((unadded) => [...unadded, advice]);
    return () => setUnadded((unadded) => unadded.filter((_, index) => index !== unadded.indexOf(advice)));
  }, [setUnadded, isTyped, isShown, advice]);
}
