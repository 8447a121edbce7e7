import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { isOnlyCodes, nonPhysicalQuery } from './nonPhysicalItems';

interface OrderRead {
  state: { data: unknown; dataUpdateCount: number; errorUpdateCount: number };
}

const isMissing = ({ state }: OrderRead) => state.data == null;

/**
 * What the page of the order has read, or reads, is not asked for again, unless it found none: a new order may show up to
 * 5 s later.
 */
const ONCE = {
  staleTime: (read: OrderRead) => (isMissing(read) ? 0 : Number.POSITIVE_INFINITY),
  refetchInterval: (read: OrderRead) =>
    isMissing(read) && read.state.dataUpdateCount + read.state.errorUpdateCount <= 5 && 1000,
};

/** The same also where the page of the order was never open. */
export function useIsOnlyCodes(orderId: string, isWanted: boolean): boolean {
  const once = { ...ONCE, enabled: useWhileShown(isWanted) };
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), ...once });
  const { data: bought } = useQuery({ ...nonPhysicalQuery(orderId), ...once });
  return isOnlyCodes(record, bought);
}
