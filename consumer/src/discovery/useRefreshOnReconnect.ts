import { useNetworkStatus } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { refreshDiscoveryOnReconnect } from './discoveryReads';

/** Reads again what this screen shows when the connection comes back. */
export function useRefreshOnReconnect(): void {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const wasOnline = useRef(online);
  useEffect(() => {
    if (online && !wasOnline.current) void refreshDiscoveryOnReconnect(queries);
    wasOnline.current = online;
  }, [online, queries]);
}
