import { useLayoutEffect, useRef } from 'react';
import type { useKeptFocus as onPhone } from './useKeptFocus';

/** What keys have pressed, the last one first. */
let pressed: HTMLElement[] = [];

/**
 * A browser takes the focus from a button that is disabled while it works. Who pressed it by a key gets it back, unless they
 * have gone on. Answers what to call at each press.
 */
export const useKeptFocus: typeof onPhone = (isDisabled) => {
  const own = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (isDisabled || !own.current || document.activeElement !== document.body) return;
    // A button of a dialog goes with it, and the one that had opened the dialog does the work.
    const last = pressed.find((control) => control.isConnected);
    if (own.current === last) last.focus({ preventScroll: true });
  }, [isDisabled]);
  return () => {
    const control = document.querySelector<HTMLElement>(':focus-visible');
    own.current = control;
    pressed = control ? [control, ...pressed.filter((one) => one !== control && one.isConnected)] : [];
  };
};
