import { createContext, useContext, useEffect } from 'react';

/** Whether the part of a form that a field stands in is on screen. */
export const StageShownContext = createContext(true);

/** Counts the fields on screen that hold something which their own button has not added yet. */
export const UnaddedContext = createContext((_change: (count: number) => number): void => undefined);

/** For fields with a button of their own: the form goes on only once what was typed there is added or deleted. */
export function useUnadded(isTyped: boolean): void {
  const countUnadded = useContext(UnaddedContext);
  const isShown = useContext(StageShownContext);
  useEffect(() => {
    if (!isTyped || !isShown) return;
    countUnadded((count) => count + 1);
    return () => countUnadded((count) => count - 1);
  }, [countUnadded, isTyped, isShown]);
}
