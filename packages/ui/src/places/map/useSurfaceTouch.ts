import { type KeyboardEvent, useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';
import { useUndrawn } from '../../controls/undrawn';
import type { Spot } from './mapWindow';

interface SurfaceTouch {
  /** Called with the place on the surface, or without one if a key, a switch or a screen reader has pressed it. */
  onTap?: (spot?: Spot) => void;
  /** Called once, when the finger is lifted. */
  onDrag?: (across: number, down: number) => void;
}

const DRAG_FROM = 12;

/** Tells taps from drags. Without `onDrag` the page can still be scrolled with a finger on the map. */
export function useSurfaceTouch({ onTap, onDrag }: SurfaceTouch) {
  const start = useRef({ pageX: 0, pageY: 0 });
  const { note } = useUndrawn();
  const press = () => {
    note();
    onTap?.();
  };
  const pressByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) press();
  };
  return {
    // Only for presses without a finger: Android calls `onClick` for no finger, but a browser does.
    ...(onTap && { focusable: true, ...(Platform.OS === 'web' ? { onKeyDown: pressByKey } : { onClick: press }) }),
    onStartShouldSetResponder: () => Boolean(onTap || onDrag),
    /** With `onDrag`, returns true: this keeps Android from scrolling the page instead. */
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean => {
      start.current = { pageX, pageY };
      return Boolean(onDrag);
    },
    onResponderRelease: ({ nativeEvent }: GestureResponderEvent): void => {
      // Lets a tap on "Use this place" wait until the mark is drawn.
      note();
      const across = nativeEvent.pageX - start.current.pageX;
      const down = nativeEvent.pageY - start.current.pageY;
      if (Math.abs(across) + Math.abs(down) > DRAG_FROM) onDrag?.(across, down);
      else onTap?.({ left: nativeEvent.locationX, top: nativeEvent.locationY });
    },
  };
}
