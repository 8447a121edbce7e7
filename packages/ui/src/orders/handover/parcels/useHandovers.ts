import { useQuery } from '@tanstack/react-query';
import { useNetworkStatus } from '../../../network/useNetworkStatus';
import { useAppActive } from '../../../surroundings/useAppActive';
import type { HandoverApi } from './handover';

const POLL_MS = { counter: 3000, guided: 30_000 };

export interface HandoverMode {
  /** No parcel is chosen at first, and the user can act only if the last read has succeeded. */
  guided?: boolean;
  /** A device at a counter that only hands parcels over, or only receives them. */
  counterMode?: 'send' | 'receive';
}

/** What the user's party hands over and receives, and whether anything may be done about it now. */
export function useHandovers(
  api: HandoverApi,
  queryKey: readonly unknown[],
  { guided = false, counterMode }: HandoverMode,
) {
  const { online } = useNetworkStatus();
  const isAppActive = useAppActive();
  const isWatched = online && (!counterMode || isAppActive);
  const retry = guided ? { retry: false } : {};
  const handovers = useQuery({
    queryKey: [...queryKey, 'handovers'],
    queryFn: api.list,
    enabled: isWatched,
    refetchInterval: counterMode ? POLL_MS.counter : guided && POLL_MS.guided,
    ...retry,
  });
  const candidates = useQuery({
    queryKey: [...queryKey, 'handover-candidates'],
    queryFn: api.candidates,
    enabled: online && counterMode !== 'receive',
    refetchInterval: guided && POLL_MS.guided,
    ...retry,
  });
  return {
    online,
    incoming: handovers.data?.incoming ?? [],
    outgoing: handovers.data?.outgoing ?? [],
    candidates: candidates.data,
    hasFailed: handovers.isError || (counterMode !== 'receive' && candidates.isError),
    canAct: isWatched && (handovers.isSuccess || !(guided || counterMode)),
    canStart: online && (candidates.isSuccess || !guided),
  };
}
