import { useEffect, useRef } from 'react';
import { useNetworkStatus } from './useNetworkStatus';

/** Runs the action each time the connection comes back. */
export function useOnReconnect(action: () => void): void {
  const { online } = useNetworkStatus();
  const wasOnline = useRef(online);
  const latest = useRef(action);
  latest.current = action;
  useEffect(() => {
    if (online && !wasOnline.current) latest.current();
    wasOnline.current = online;
  }, [online]);
}
