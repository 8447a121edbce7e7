import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { isOnline } from '../network/networkMonitor';
import { useNetworkStatus } from '../network/useNetworkStatus';

type Look<Page> = { state: 'idle' } | { state: 'loading' } | { state: 'failed' } | { state: 'shown'; page: Page };

const SHOWN_MS = 30_000;
const IDLE = { state: 'idle' } as const;

/**
 * Shows what must not stay on a phone that several people look at: a page goes away after half a minute, when the app
 * leaves the foreground and when the connection is lost.
 */
export function useShortLook<Page>(readPage: (cursor?: string) => Promise<Page>) {
  const { online } = useNetworkStatus();
  const [look, setLook] = useState<Look<Page>>(IDLE);
  /** The reading whose answer is still wanted. */
  const reading = useRef<object>(undefined);

  const clear = useCallback(() => {
    reading.current = undefined;
    setLook(IDLE);
  }, []);

  const read = async (cursor?: string) => {
    if (reading.current || !isOnline()) return;
    const mine = {};
    reading.current = mine;
    setLook({ state: 'loading' });
    const result: Look<Page> = await readPage(cursor).then(
      (page) => ({ state: 'shown', page }),
      () => ({ state: 'failed' }),
    );
    if (reading.current !== mine) return;
    reading.current = undefined;
    setLook(result);
  };

  useEffect(() => {
    if (!online) clear();
  }, [online, clear]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') clear();
    });
    return () => subscription.remove();
  }, [clear]);

  useEffect(() => {
    if (look.state !== 'shown') return;
    const timer = setTimeout(clear, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [look, clear]);

  return { online, look: online ? look : IDLE, read, clear };
}
