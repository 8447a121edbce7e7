import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { useUndrawn } from '../../controls/undrawn';
import type { Spot } from './mapWindow';

interface SurfaceTouch {
  /** With the place on the surface. */
  onTap?: (spot: Spot) => void;
  /** Once, when the finger is lifted. */
  onDrag?: (across: number, down: number) => void;
}

const DRAG_FROM = 12;

/** Tells taps from drags. Without `onDrag` the page can still be scrolled with a finger on the map. */
export function useSurfaceTouch({ onTap, onDrag }: SurfaceTouch) {
  const start = useRef({ pageX: 0, pageY: 0 });
  const { note } = useUndrawn();
  return {
    onStartShouldSetResponder: () => Boolean(onTap || onDrag),
    /** Its answer keeps Android from scrolling the page instead. */
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean => {
      start.current = { pageX, pageY };
      return Boolean(onDrag);
    },
    onResponderRelease: ({ nativeEvent }: GestureResponderEvent): void => {
      // "Use this place" waits for the mark.
      note();
      const across = nativeEvent.pageX - start.current.pageX;
      const down = nativeEvent.pageY - start.current.pageY;
      if (Math.abs(across) + Math.abs(down) > DRAG_FROM) onDrag?.(across, down);
      else onTap?.({ left: nativeEvent.locationX, top: nativeEvent.locationY });
    },
  };
}
