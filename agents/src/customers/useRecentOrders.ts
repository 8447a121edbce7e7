import { isDefiniteRefusal, useIsMounted } from '@marevo/ui/writes';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect } from 'react';
import { replaceAssistance } from '../assisted/assistance';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { newCustomers } from './newCustomers';
import { openSaved } from './openSaved';
import { readGoodsAnew } from './orderGoodsQuery';
import { readOrdersAnew, recentOrdersQuery } from './recentOrdersQuery';

interface RecentOrdersOptions {
  view: OpenCustomer;
  /** The customer with another phone number, if that was saved after its form was left. */
  corrected?: AgentCustomer;
  tab: string;
  /** False while an assisted session hides the directory. */
  visible: boolean;
  move: Dispatch<DirectoryMove>;
}

/**
 * The customer's orders. Once the server refuses the context that they are read with, a new one is opened; so it is
 * once their phone number is corrected, since the old one may have led to a stranger's account.
 */
export function useRecentOrders({ view, corrected, tab, visible, move }: RecentOrdersOptions) {
  const { customer, contextId, contextState, show } = view;
  const queries = useQueryClient();
  const isMounted = useIsMounted();
  const query = recentOrdersQuery(contextId);
  const orders = useQuery({
    ...query,
    enabled: show === 'customer',
    placeholderData: keepPreviousData,
  });
  // Once the number is corrected, these are still the orders of the old one.
  const isWithoutOrders = !corrected && orders.data?.length === 0;

  // Whatever this customer orders later is their own, also if a shop is open by now.
  useEffect(() => {
    if (isWithoutOrders) newCustomers().delete(customer.reference);
  }, [isWithoutOrders, customer.reference]);

  // When the page opens, and after each shop.
  useEffect(() => {
    if (visible) readGoodsAnew();
  }, [visible]);

  const isRefused = (contextState === 'opened' || contextState === 'lent') && isDefiniteRefusal(orders.error);
  const isGone = visible && (isRefused || (corrected !== undefined && contextState !== 'renewing'));

  useEffect(() => {
    if (!isGone) return;
    move({ type: 'contextChanged', contextId, contextState: 'renewing' });
    if (corrected) {
      void openSaved(tab, corrected).then((opened) => isMounted() && move(opened));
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
  }, [isGone, corrected, contextId, tab, customer.reference, move, isMounted]);

  const renewing = isGone || contextState === 'renewing';
  // The first order may have been placed since: an old empty list says nothing.
  const isOld = orders.isPlaceholderData || queries.getQueryState(query.queryKey)?.isInvalidated;
  // `isFetching` is read last: a component that reads it is drawn again with each timed read.
  const isUnknown = orders.data?.length === 0 && isOld && orders.isFetching;
  return { orders: isUnknown || corrected ? undefined : orders.data, error: renewing ? null : orders.error };
}
