import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type Follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Spread it on a scroll view with a `scrollEventThrottle`. Android then leaves out the last event of a swipe, so its two
 * ends tell the position too.
 */
export const scrollFollower = (follow?: Follow) => ({
  onScroll: follow,
  onScrollEndDrag: follow,
  onMomentumScrollEnd: follow,
});
