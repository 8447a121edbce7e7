/*
 * Renders a component again when the queue changes; between changes the list stays the same
 * object.
 */
import { useSyncExternalStore } from 'react';
import type { OfflineAction } from './offlineAction';
import { getOfflineQueue, subscribeOfflineQueue } from './offlineQueue';

export function useOfflineQueue(): readonly OfflineAction[] {
  return useSyncExternalStore(subscribeOfflineQueue, getOfflineQueue);
}
