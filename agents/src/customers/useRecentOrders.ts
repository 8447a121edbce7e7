import { isDefiniteRefusal, useIsMounted } from '@marevo/ui/writes';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect } from 'react';
import { replaceAssistance } from '../assisted/assistance';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { readOrdersAnew, recentOrdersQuery } from './recentOrdersQuery';

interface RecentOrdersOptions {
  view: OpenCustomer;
  tab: string;
  /** False while an assisted session hides the directory. */
  visible: boolean;
  move: Dispatch<DirectoryMove>;
}

/** The customer's orders. Once the server refuses the context that they are read with, a new one is opened. */
export function useRecentOrders({ view, tab, visible, move }: RecentOrdersOptions) {
  const { customer, contextId, contextState, show } = view;
  const queries = useQueryClient();
  const isMounted = useIsMounted();
  const query = recentOrdersQuery(contextId);
  const orders = useQuery({
    ...query,
    enabled: show === 'customer',
    placeholderData: keepPreviousData,
  });
  const isGone = visible && contextState === 'opened' && isDefiniteRefusal(orders.error);

  useEffect(() => {
    if (!isGone) return;
    move({ type: 'contextChanged', contextId, contextState: 'renewing' });
    void replaceAssistance({ tab, customerReference: customer.reference, contextId }).then(
      ({ id }) => {
        if (!isMounted()) return;
        move({ type: 'contextChanged', contextId: id, contextState: 'renewed' });
        readOrdersAnew(id);
      },
      () => isMounted() && move({ type: 'contextChanged', contextId, contextState: 'renewed' }),
    );
  }, [isGone, contextId, tab, customer.reference, move, isMounted]);

  const renewing = isGone || contextState === 'renewing';
  // The first order may have been placed since: an old empty list says nothing.
  const isOld = orders.isPlaceholderData || queries.getQueryState(query.queryKey)?.isInvalidated;
  // `isFetching` is read last: a component that reads it is drawn again with each timed read.
  const isUnknown = orders.data?.length === 0 && isOld && orders.isFetching;
  return { orders: isUnknown ? undefined : orders.data, error: renewing ? null : orders.error };
}
