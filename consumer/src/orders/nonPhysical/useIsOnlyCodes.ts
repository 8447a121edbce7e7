import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { isOnlyCodes, nonPhysicalQuery } from './nonPhysicalItems';

/** The same also where the page of the order was never open. What that has read, or reads, is not asked for again. */
export function useIsOnlyCodes(orderId: string, isWanted: boolean): boolean {
  const enabled = useWhileShown(isWanted);
  const once = { enabled, staleTime: Number.POSITIVE_INFINITY, refetchInterval: false } as const;
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), ...once });
  const { data: bought } = useQuery({ ...nonPhysicalQuery(orderId), ...once });
  return isOnlyCodes(record, bought);
}
