import { type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { useReducedMotion } from '../../../theme/useReducedMotion';

const AWAY_FROM = 160;

/** Up to here the list follows new messages. */
export const FOLLOW_WITHIN = 120;

/** Whether the reader has scrolled away from the newest message, how often a new one has come since, and a way back. */
export function useNewestEnd<Row>(list: RefObject<FlatList<Row> | null>, newestId: string) {
  const [away, setAway] = useState(false);
  const [missed, setMissed] = useState(0);
  const [lastId, setLastId] = useState(newestId);
  const animated = !useReducedMotion();
  const offset = useRef(0);

  if (lastId !== newestId) {
    setLastId(newestId);
    if (away) setMissed(missed + 1);
  }

  // A phone's list follows by itself; a browser only keeps the reader's place.
  useLayoutEffect(() => {
    if (Platform.OS !== 'web' || !newestId || offset.current > FOLLOW_WITHIN) return;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list, newestId]);

  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    const isAway = offset.current > AWAY_FROM;
    setAway(isAway);
    if (!isAway) setMissed(0);
  }, []);

  const jump = () => {
    list.current?.scrollToOffset({ offset: 0, animated });
    setMissed(0);
  };
  return { away, missed, onScroll, jump };
}
