import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

interface Pinch {
  zoom: number;
  onZoom: (zoom: number) => void;
  most: number;
}

/**
 * Lets two fingers change the zoom, from 1 to `most`; one finger still moves what lies below. Spread the result on a
 * view.
 */
export function usePinch({ zoom, onZoom, most }: Pinch) {
  const start = useRef({ zoom, distance: 1 });
  const isPinch = (event: GestureResponderEvent) => fingerDistance(event) > 0;
  return {
    onStartShouldSetResponderCapture: isPinch,
    onMoveShouldSetResponderCapture: isPinch,
    onResponderGrant: (event: GestureResponderEvent) => {
      start.current = { zoom, distance: fingerDistance(event) || 1 };
      // Keeps the scroll views below from taking the fingers back.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => {
      const distance = fingerDistance(event);
      if (distance === 0) return;
      const wanted = (start.current.zoom * distance) / start.current.distance;
      onZoom(Math.min(most, Math.max(1, wanted)));
    },
    onResponderTerminationRequest: () => false,
  };
}

function fingerDistance({ nativeEvent }: GestureResponderEvent): number {
  const [one, other] = nativeEvent?.touches ?? [];
  return one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
}
