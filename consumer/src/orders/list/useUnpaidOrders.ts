import { useQueries } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { OrderSummary } from '../../api/calls/orders';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { useWhileShown } from '../../navigation/useWhileShown';
import { orderPaymentQuery, PAYMENT_POLL_MS } from '../../payments/orderPaymentQuery';
import { checkingOrderPayment, isPaymentOver } from '../../payments/orderPaymentStates';
import { CLOSED_ORDER_STATES } from '../../records/orders/orderRecord';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { listedOrders } from './listedOrders';

const NONE: readonly OrderSummary[] = [];

/** How many of the newest orders to ask about. An order that was left when the phone ended the app is among them. */
const ASKED = 3;

/** Reads a payment again while it is being checked: it may be approved while its order reads "Not paid yet". */
const refetchInterval = ({ state: { data } }: { state: { data?: OrderPaymentSummary } }) =>
  checkingOrderPayment(data?.status) && PAYMENT_POLL_MS;

/**
 * The orders that are not paid yet, by id. The list doesn't tell, so their payments are read: of those that were placed
 * since the app began, and of the newest that no shop has seen. The cart leads to them until they are paid.
 */
export function useUnpaidOrders(orders: readonly OrderSummary[] = NONE): string[] {
  const { work } = useOrderWork();
  useEffect(() => void work.restore(), [work]);
  const { orders: known } = useSyncExternalStore(work.subscribe, work.getView);
  const knownIds = known.map(({ orderId }) => orderId);
  const listed = listedOrders(orders, []);
  const newest = listed.filter(({ shown }) => shown === 'NEW').slice(0, ASKED);
  const ids = [...new Set([...knownIds, ...newest.map(({ order_id }) => order_id)])].filter(
    (id) => !known.some(({ orderId, isSettled }) => orderId === id && isSettled),
  );
  const enabled = useWhileShown();
  const payments = useQueries({ queries: ids.map((id) => ({ ...orderPaymentQuery(id), enabled, refetchInterval })) });
  const isClosed = (id: string) =>
    listed.some(({ order_id, shown }) => order_id === id && CLOSED_ORDER_STATES.has(shown));
  const isOver = (id: string, place: number) => {
    const { data: payment, isPending } = payments[place] ?? {};
    // The first read of its payment tells whether a closed order was paid.
    return (isClosed(id) && !isPending) || (payment !== undefined && isPaymentOver(payment));
  };
  const unpaid = ids.filter((id, place) => payments[place]?.data && !isOver(id, place));

  // An order may have been paid and then cancelled, while the last answer still calls it unpaid. Without waiting for the
  // next one, the cart would drop it.
  const isKnown = (place: number) => payments[place]?.data?.paid || !payments[place]?.isFetching;
  const over = ids.filter((id, place) => isOver(id, place) && isKnown(place)).join(' ');
  // If the payment of a closed order can't be read, it may have been paid: its customer has to look.
  const paid = ids.filter((_, place) => payments[place]?.data?.paid !== false).join(' ');
  const found = unpaid.filter((id) => !knownIds.includes(id)).join(' ');
  useEffect(() => {
    for (const id of over.match(/\S+/g) ?? []) work.settle(id, paid.split(' ').includes(id));
    for (const id of found.match(/\S+/g) ?? []) work.note(id, { isSettled: false });
  }, [over, paid, found, work]);
  return unpaid;
}
