import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { hasGoodsToCome, isOnlyCodes, nonPhysicalQuery } from './nonPhysicalItems';

interface OrderRead {
  state: { data: unknown; dataUpdateCount: number; errorUpdateCount: number };
}

const isMissing = ({ state }: OrderRead) => state.data == null;

const isAwaited = (read: OrderRead) => isMissing(read) && read.state.dataUpdateCount + read.state.errorUpdateCount <= 5;

/**
 * What the page of the order has read, or reads, is not asked for again, unless it found none: a new order may show up to
 * 5 s later.
 */
const ONCE = {
  staleTime: (read: OrderRead) => (isMissing(read) ? 0 : Number.POSITIVE_INFINITY),
  refetchInterval: (read: OrderRead) => isAwaited(read) && 1000,
};

/** The same also where the page of the order was never open. Undefined while the order is missing, and asked for. */
export function useIsOnlyCodes(orderId: string, isWanted: boolean): boolean | undefined {
  const queries = useQueryClient();
  const query = orderDetailQuery(orderId);
  const isShown = useWhileShown(isWanted);
  const { data: record, isEnabled } = useQuery({
    ...query,
    ...ONCE,
    enabled: isShown,
    // The last read that finds none changes nothing else.
    notifyOnChangeProps: 'all',
  });
  // Before the order shows, it seems to hold nothing. Of goods, its lines tell: their buyer must know at once of a lost PIN.
  const enabled = record != null && !hasGoodsToCome(record) && isShown;
  const { data: bought, isLoading } = useQuery({ ...nonPhysicalQuery(orderId), ...ONCE, enabled });
  const state = queries.getQueryState(query.queryKey);
  const isLooking = isLoading || (isEnabled && state !== undefined && isAwaited({ state }));
  return isLooking ? undefined : isOnlyCodes(record, bought);
}
