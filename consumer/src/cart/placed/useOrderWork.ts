import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useSyncExternalStore } from 'react';
import type { OrderSummary } from '../../api/calls/orders';
import { getCustomerScope } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { mayBeOrdered, orderWork, type PlacedOrder } from './OrderWork';
import { useUsedPurchaseWork } from './UsedPurchaseWork';

/** What this phone does about the order of the customer who is served. */
export function useOrderWork() {
  const session = useOptionalAuth()?.session;
  const customerId = getCustomerScope() ?? session?.customerId ?? '';
  return { customerId, work: orderWork(customerId) };
}

/** Returns a function that leads from the cart to the checkout. */
export function useOpenCheckout() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  return useCallback(() => {
    work.makeRoom();
    navigation.navigate('Checkout');
  }, [work, navigation]);
}

/**
 * For the list of orders: a user who has seen it up to date knows what became of the last order. Returns whether
 * `listed` may be older than that order: it would lead to the one before, as if the last had not arrived.
 */
export function useOrdersSeen(listed: readonly OrderSummary[] | undefined, isUpToDate: boolean): boolean {
  const { work } = useOrderWork();
  const purchase = useUsedPurchaseWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const isSeen = useIsFocused() && isUpToDate;
  // An order whose answer was lost may turn up only while the list is open.
  const hasNews = view.orders.some((one) => !one.isSeen && one.orderId !== view.payingId);
  // biome-ignore lint/correctness/useExhaustiveDependencies(hasNews): it calls for another look
  useEffect(() => {
    if (isSeen) work.ordersSeen();
  }, [isSeen, hasNews, work]);
  const isMissing = ({ orderId }: PlacedOrder) => listed?.every(({ order_id }) => order_id !== orderId);
  return mayBeOrdered(view) || purchase.isUnclear === true || view.orders.some(isMissing);
}

/**
 * For the page of an order: once the user has seen it, neither cart nor basket need lead to the order any more.
 * `isSettled`: the order is paid, or takes no payment; undefined until the page shows it. An order whose answer was
 * lost may turn up only while its page is open.
 */
export function useOrderSeen(orderId: string, isSettled: boolean | undefined): void {
  const { work } = useOrderWork();
  const isNews = useSyncExternalStore(work.subscribe, () =>
    work.getView().orders.some((one) => one.orderId === orderId && (!one.isSeen || (isSettled && !one.isSettled))),
  );
  const isInFront = useIsFocused();
  useEffect(() => void work.restore(), [work]);
  useEffect(() => {
    if (isInFront && isNews && isSettled !== undefined)
      work.note(orderId, { isSeen: true, ...(isSettled && { isSettled }) });
  }, [isInFront, isNews, isSettled, orderId, work]);
}
