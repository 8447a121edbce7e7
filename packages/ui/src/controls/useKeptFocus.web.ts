import { useLayoutEffect, useRef } from 'react';
import type { useKeptFocus as onPhone } from './useKeptFocus';

/** What was pressed last, if by a key. */
let pressed: HTMLElement | null = null;

/**
 * A browser takes the focus from a button that is disabled while it works. Who pressed it by a key gets it back, unless they
 * have gone on. Answers what to call at each press.
 */
export const useKeptFocus: typeof onPhone = (isDisabled) => {
  const own = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const isLost = !isDisabled && own.current === pressed && document.activeElement === document.body;
    if (isLost) pressed?.focus({ preventScroll: true });
  }, [isDisabled]);
  return () => {
    pressed = document.querySelector<HTMLElement>(':focus-visible');
    own.current = pressed;
  };
};
