import { useOnReconnect } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { refreshDiscoveryOnReconnect } from '../search/discoveryReads';

/** Reads again what this screen shows when the connection comes back, unless another page lies above it. */
export function useRefreshOnReconnect(): void {
  const queries = useQueryClient();
  const navigation = useNavigation();
  useOnReconnect(() => {
    if (navigation.isFocused()) void refreshDiscoveryOnReconnect(queries);
  });
}
