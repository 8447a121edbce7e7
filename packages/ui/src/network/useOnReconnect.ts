import { useEffect, useRef } from 'react';
import { useNetworkStatus } from './useNetworkStatus';

/** Runs the action each time the connection comes back. */
export function useOnReconnect(action: () => void): void {
  useOnReturn(useNetworkStatus().online, action);
}

/** Runs the action each time that what was away is back, such as the user or the connection. */
export function useOnReturn(isBack: boolean, action: () => void): void {
  const wasBack = useRef(isBack);
  const latest = useRef(action);
  latest.current = action;
  useEffect(() => {
    if (isBack && !wasBack.current) latest.current();
    wasBack.current = isBack;
  }, [isBack]);
}
