import { isDefiniteRefusal, useIsMounted } from '@marevo/ui/writes';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect } from 'react';
import { replaceAssistance } from '../assisted/assistance';
import { type AgentCustomer, isLike } from './customerCalls';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { openSaved } from './openSaved';
import { readOrdersAnew, recentOrdersQuery } from './recentOrdersQuery';

interface RecentOrdersOptions {
  view: OpenCustomer;
  /** The customer as saved since, if a correction has arrived after its form was left. */
  saved: AgentCustomer;
  tab: string;
  /** False while an assisted session hides the directory. */
  visible: boolean;
  move: Dispatch<DirectoryMove>;
}

/**
 * The customer's orders. Once the server refuses the context that they are read with, a new one is opened; so it is
 * once their phone number is corrected, since the old one may have led to a stranger's account.
 */
export function useRecentOrders({ view, saved, tab, visible, move }: RecentOrdersOptions) {
  const { customer, contextId, contextState, show } = view;
  const queries = useQueryClient();
  const isMounted = useIsMounted();
  const query = recentOrdersQuery(contextId);
  const orders = useQuery({
    ...query,
    enabled: show === 'customer',
    placeholderData: keepPreviousData,
  });
  const isCorrected = show === 'customer' && !isLike(saved, { phone: customer.contact_phone });
  const isRefused = contextState === 'opened' && isDefiniteRefusal(orders.error);
  const isGone = visible && (isRefused || (isCorrected && contextState !== 'renewing'));

  useEffect(() => {
    if (!isGone) return;
    move({ type: 'contextChanged', contextId, contextState: 'renewing' });
    if (isCorrected) {
      void openSaved(tab, { customer: saved }).then((opened) => isMounted() && move(opened));
      return;
    }
    void replaceAssistance({ tab, customerReference: customer.reference, contextId }).then(
      ({ id }) => {
        if (!isMounted()) return;
        move({ type: 'contextChanged', contextId: id, contextState: 'renewed' });
        readOrdersAnew(id);
      },
      () => isMounted() && move({ type: 'contextChanged', contextId, contextState: 'renewed' }),
    );
  }, [isGone, isCorrected, saved, contextId, tab, customer.reference, move, isMounted]);

  const renewing = isGone || contextState === 'renewing';
  // The first order may have been placed since: an old empty list says nothing.
  const isOld = orders.isPlaceholderData || queries.getQueryState(query.queryKey)?.isInvalidated;
  // `isFetching` is read last: a component that reads it is drawn again with each timed read.
  const isUnknown = orders.data?.length === 0 && isOld && orders.isFetching;
  return { orders: isUnknown ? undefined : orders.data, error: renewing ? null : orders.error };
}
