import { useOnReconnect } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { refreshDiscoveryOnReconnect } from '../search/discoveryReads';

/** Reads again what this screen shows when the connection comes back. */
export function useRefreshOnReconnect(): void {
  const queries = useQueryClient();
  useOnReconnect(() => void refreshDiscoveryOnReconnect(queries));
}
