import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useReducedMotion } from './useReducedMotion';

const SLIDE_MS = 180;

/** Runs from a distance to 0, and again when the distance changes. For `translateX` or `translateY`. */
export function useSlideIn(distance: number): Animated.Value {
  const [offset] = useState(() => new Animated.Value(distance));
  const duration = useReducedMotion() ? 0 : SLIDE_MS;
  useEffect(() => {
    if (distance === 0) return;
    offset.setValue(distance);
    const slide = Animated.timing(offset, { toValue: 0, duration, useNativeDriver: Platform.OS !== 'web' });
    slide.start();
    return () => slide.stop();
  }, [offset, distance, duration]);
  return offset;
}
