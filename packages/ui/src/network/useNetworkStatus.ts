import { useSyncExternalStore } from 'react';
import { type NetworkStatus, networkStatus, subscribeNetwork } from './networkMonitor';

export function useNetworkStatus(): NetworkStatus {
  return useSyncExternalStore(subscribeNetwork, networkStatus);
}
