import { useEffectEvent, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How long `follow` hears nothing after each place. Short enough for a list that draws what comes near the screen. */
const PAUSE_MS = 64;

/**
 * Spread the result on a scroll view to follow where it is. Android is told to leave out no place, since that may be
 * the last one. It is not asked when the view stops: a swipe that leads Back takes that message away, and until the
 * next one the view would keep all taps to itself. `follow` still hears of few places.
 */
export function useScrollFollower(follow: (place: NativeScrollEvent) => void) {
  const passOn = useEffectEvent(follow);
  const isPausing = useRef(false);
  const missed = useRef<NativeScrollEvent>(undefined);
  const note = (place: NativeScrollEvent) => {
    missed.current = undefined;
    isPausing.current = true;
    setTimeout(() => {
      isPausing.current = false;
      if (missed.current) note(missed.current);
    }, PAUSE_MS);
    passOn(place);
  };
  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (isPausing.current) missed.current = nativeEvent;
      else note(nativeEvent);
    },
  };
}
