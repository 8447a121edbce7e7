import { createContext, useContext, useEffect, useId } from 'react';

/** Whether the part of a form that a field stands in is on screen. */
export const StageShownContext = createContext(true);

/** Names the fields on screen that hold something which their own button has not added yet. */
export const UnaddedContext = createContext(new Set<string>());

/** For fields with a button of their own: the form goes on only once what was typed there is added or deleted. */
export function useUnadded(isTyped: boolean): void {
  const unadded = useContext(UnaddedContext);
  const isShown = useContext(StageShownContext);
  const id = useId();
  useEffect(() => {
    if (!isTyped || !isShown) return;
    unadded.add(id);
    return () => void unadded.delete(id);
  }, [unadded, isTyped, isShown, id]);
}
