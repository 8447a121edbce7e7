import { type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { useReducedMotion } from '../../../theme/useReducedMotion';
import type { ChatListMessage } from './chatListMessage';

const AWAY_FROM = 160;

/** How far the user may have scrolled up while the list still follows new messages. */
export const FOLLOW_WITHIN = 120;

/**
 * Whether the reader has scrolled away from the newest message, how often the other side has written since, and a way
 * back. What the reader writes brings the list back by itself.
 */
export function useNewestEnd<Row>(list: RefObject<FlatList<Row> | null>, newest: ChatListMessage) {
  const { id: newestId, author, state } = newest;
  const isJustWritten = author === 'me' && (state === 'sending' || state === 'queued');
  const [away, setAway] = useState(false);
  const [missed, setMissed] = useState(0);
  const [lastId, setLastId] = useState(newestId);
  const animated = !useReducedMotion();
  const offset = useRef(0);

  if (lastId !== newestId) {
    setLastId(newestId);
    if (away && author !== 'me') setMissed(missed + 1);
  }

  // A phone's list follows by itself; a browser only keeps the reader's place.
  useLayoutEffect(() => {
    const follows = Platform.OS === 'web' && offset.current <= FOLLOW_WITHIN;
    if (newestId && (follows || isJustWritten)) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list, newestId, isJustWritten]);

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
