import type { UseQueryResult } from '@tanstack/react-query';

export type ReadState = Pick<UseQueryResult, 'status' | 'fetchStatus'>;

/** How far several reads have come, taken together. */
export const homeDiscoveryState = (reads: readonly ReadState[]) => ({
  /** All reads have succeeded, and none is on its way. */
  settled: reads.length > 0 && reads.every(({ status, fetchStatus }) => status === 'success' && fetchStatus === 'idle'),
  loading: reads.some(({ status, fetchStatus }) => status === 'pending' && fetchStatus === 'fetching'),
});
