import { useLayoutEffect, useRef } from 'react';
import type { useKeptFocus as onPhone } from './useKeptFocus';

/** The controls that were pressed by a key, the last one first. */
let pressed: HTMLElement[] = [];

/**
 * A browser takes the focus from a button that is disabled while it works. A user who pressed it by a key gets the
 * focus back, unless they have gone on. Returns a function to call at each press.
 */
export const useKeptFocus: typeof onPhone = (isDisabled) => {
  const own = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (isDisabled || !own.current || document.activeElement !== document.body) return;
    // A button in a dialog goes with it. The button that had opened the dialog then does the work, and gets the focus.
    const last = pressed.find((control) => control.isConnected);
    if (own.current === last) last.focus({ preventScroll: true });
  }, [isDisabled]);
  return () => {
    const control = document.querySelector<HTMLElement>(':focus-visible');
    own.current = control;
    pressed = control ? [control, ...pressed.filter((one) => one !== control && one.isConnected)] : [];
  };
};
