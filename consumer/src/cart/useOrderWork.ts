import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useSyncExternalStore } from 'react';
import type { OrderSummary } from '../api/calls/orders';
import { getCustomerScope } from '../api/clientSession';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useOptionalAuth } from '../session/ConsumerAuthContext';
import { isUnclear, keptOrders, orderWork } from './OrderWork';
import { usedPurchaseWork, useUsedPurchaseWork } from './UsedPurchaseWork';

/** What this phone does about the order of the customer who is served. */
export function useOrderWork() {
  const session = useOptionalAuth()?.session;
  const customerId = getCustomerScope() ?? session?.customerId ?? '';
  return { customerId, work: orderWork(customerId) };
}

/** The way from the cart to its order. */
export function useOpenCheckout() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  return useCallback(() => {
    work.makeRoom();
    navigation.navigate('Checkout');
  }, [work, navigation]);
}

/**
 * For the list of orders: whoever has seen it as it is now knows what became of the last order. Answers whether `listed` may
 * be older than that: it would say that the order did not arrive, and lead to the one before.
 */
export function useOrdersSeen(listed: readonly OrderSummary[] | undefined, isUpToDate: boolean): boolean {
  const { work } = useOrderWork();
  const purchase = useUsedPurchaseWork();
  const isSeen = useIsFocused() && isUpToDate;
  useEffect(() => {
    if (!isSeen) return;
    work.ordersSeen();
    usedPurchaseWork().noteMissed();
  }, [isSeen, work]);
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const known = [...keptOrders(view).map(({ orderId }) => orderId), ...view.settledIds, purchase.missedOrderId];
  const lacks = (id: string | undefined) => id !== undefined && listed?.every(({ order_id }) => order_id !== id);
  return isUnclear(view) || purchase.isUnclear === true || known.some(lacks);
}

/**
 * For the page of an order: neither cart nor basket need lead to it any more. `isSettled`: it is paid, or takes no payment; nothing
 * until the page shows the order. An order whose answer was lost may turn up only while its page is open.
 */
export function useOrderSeen(orderId: string, isSettled: boolean | undefined): void {
  const { work } = useOrderWork();
  const isKept = useSyncExternalStore(work.subscribe, () =>
    keptOrders(work.getView()).some((one) => one.orderId === orderId),
  );
  useEffect(() => {
    if (isKept && isSettled !== undefined) work.note(orderId, { isSeen: true, ...(isSettled && { isSettled }) });
  }, [isKept, isSettled, orderId, work]);
  const { work: purchases, missedOrderId } = useUsedPurchaseWork();
  const isMissed = missedOrderId === orderId && isSettled !== undefined;
  useEffect(() => {
    if (isMissed) purchases.noteMissed();
  }, [isMissed, purchases]);
}
