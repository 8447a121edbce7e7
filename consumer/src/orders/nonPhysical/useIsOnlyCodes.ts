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
 * What the page of the order has read, or is reading, is not read again, unless it found no order: a new one may show
 * up to 5 s later.
 */
const ONCE = {
  staleTime: (read: OrderRead) => (isMissing(read) ? 0 : Number.POSITIVE_INFINITY),
  refetchInterval: (read: OrderRead) => isAwaited(read) && 1000,
};

/**
 * Whether an order holds only codes, even if its page was never open. Undefined while the order is still looked for.
 */
export function useIsOnlyCodes(orderId: string, isWanted: boolean): boolean | undefined {
  const queries = useQueryClient();
  const query = orderDetailQuery(orderId);
  const isShown = useWhileShown(isWanted);
  const { data: record, isEnabled } = useQuery({
    ...query,
    ...ONCE,
    enabled: isShown,
    // The last read that finds no order changes nothing but the number of reads: this must be drawn again all the same.
    notifyOnChangeProps: 'all',
  });
  // Read neither before the order shows, since it seems to hold nothing then, nor for goods, which its lines show:
  // their buyer must know at once of a lost PIN.
  const enabled = record != null && !hasGoodsToCome(record) && isShown;
  const { data: bought, isLoading } = useQuery({ ...nonPhysicalQuery(orderId), ...ONCE, enabled });
  const state = queries.getQueryState(query.queryKey);
  const isLooking = isLoading || (isEnabled && state !== undefined && isAwaited({ state }));
  return isLooking ? undefined : isOnlyCodes(record, bought);
}
