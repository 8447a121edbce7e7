import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const AWAY_FROM = 160;

/** Whether the reader has scrolled away from the newest message, and how often a new one has come since. */
export function useNewestEnd(newestId: string) {
  const [away, setAway] = useState(false);
  const [missed, setMissed] = useState(0);
  const [lastId, setLastId] = useState(newestId);
  if (lastId !== newestId) {
    setLastId(newestId);
    if (away) setMissed(missed + 1);
  }

  const forget = useCallback(() => setMissed(0), []);
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isAway = nativeEvent.contentOffset.y > AWAY_FROM;
    setAway(isAway);
    if (!isAway) setMissed(0);
  }, []);
  return { away, missed, forget, onScroll };
}
