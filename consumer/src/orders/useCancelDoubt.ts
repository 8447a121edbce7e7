import { useQueries, useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { refundStatusQuery, requestedCancellations } from './lines/requestedCancellations';
import { cancelDoubt } from './payingDoubt';

/** The same by what this phone knows already: it reads nothing. */
export function useCancelDoubt(orderId: string): string | undefined {
  const requested = requestedCancellations(orderId);
  const parts = useSyncExternalStore(requested.subscribe, requested.getView);
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const refundIds = Object.values(parts).flatMap(({ refundId }) => refundId ?? []);
  const refunds = useQueries({ queries: refundIds.map((id) => ({ ...refundStatusQuery(id), enabled: false })) });
  const isRefused = (refundId?: string) => refunds[refundIds.indexOf(refundId ?? '')]?.data?.status === 'REJECTED';
  const lines = record?.lines ?? Object.values(parts).at(-1)?.lines ?? [];
  return cancelDoubt(lines, (id) => parts[id]?.isDone === true && !isRefused(parts[id].refundId));
}
