import { isDefiniteRefusal, useIsOpen } from '@marevo/ui/writes';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect } from 'react';
import { openAssistance } from '../assisted/assistance';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { recentOrdersQuery } from './recentOrdersQuery';

interface RecentOrdersOptions {
  view: OpenCustomer;
  tab: string;
  /** False while an assisted session hides the directory. */
  visible: boolean;
  move: Dispatch<DirectoryMove>;
}

/**
 * The customer's orders. After a shopping session they are read with the context that it ran on; when the server
 * refuses that, a new context is opened, once.
 */
export function useRecentOrders({ view, tab, visible, move }: RecentOrdersOptions) {
  const { customer, contextId, contextState, show } = view;
  const queries = useQueryClient();
  const isOpen = useIsOpen();
  const query = recentOrdersQuery(contextId);
  const orders = useQuery({
    ...query,
    enabled: show === 'customer',
    placeholderData: keepPreviousData,
  });
  const isGone = visible && contextState === 'shopped' && isDefiniteRefusal(orders.error);

  useEffect(() => {
    if (!isGone) return;
    move({ type: 'hold', contextId, contextState: 'renewing' });
    void openAssistance(tab, customer.reference).then(
      ({ id }) => isOpen() && move({ type: 'hold', contextId: id, contextState: 'fresh' }),
      () => isOpen() && move({ type: 'hold', contextId, contextState: 'fresh' }),
    );
  }, [isGone, contextId, tab, customer.reference, move, isOpen]);

  const renewing = isGone || contextState === 'renewing';
  // The first order may have been placed since: an old empty list says nothing.
  const isOld = orders.isPlaceholderData || queries.getQueryState(query.queryKey)?.isInvalidated;
  const isUnknown = orders.isFetching && isOld && orders.data?.length === 0;
  return { orders: isUnknown ? undefined : orders.data, error: renewing ? null : orders.error };
}
