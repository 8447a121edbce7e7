import { useQuery } from '@tanstack/react-query';
import type { OrderSummary } from '../../api/calls/orders';
import { isAssistedCommerce } from '../../api/clientSession';
import { useWhileShown } from '../../navigation/useWhileShown';
import { networksQuery } from '../../payments/networksQuery';
import { orderPaymentQuery, PAYMENT_POLL_MS } from '../../payments/orderPaymentQuery';
import { nonPhysicalQuery } from '../nonPhysical/nonPhysicalItems';
import { ordersQuery } from '../ordersQuery';
import { orderPickupQuery } from '../pickupPoints/orderPickupQuery';
import { merchantCancellationsQuery } from '../privacy/merchantCancellationsQuery';
import { orderDetailQuery } from './orderDetailQuery';

/**
 * While an order is read for the first time, the list tells already what it waits for. So the way to pay or to collect
 * it is read together with the order, and stands there one answer earlier. So are its codes and repairs, since codes
 * need no PIN, and what its shops cancelled: both would push away what stands below if they came later.
 */
export function useReadAhead(orderId: string, isFirstRead: boolean) {
  const stateOf = (orders: readonly OrderSummary[]) => {
    const listed = orders.find(({ order_id }) => order_id === orderId);
    return listed?.rollup_state ?? listed?.state;
  };
  const { data: state } = useQuery({ ...ordersQuery, enabled: false, select: stateOf });
  // Nobody has read the list if the order was opened from the agent's Home. It may have to be paid: read later, the way
  // to pay would push away what stands there.
  const isUnpaid = isFirstRead && (!state || state === 'NEW');
  useQuery({ ...orderPaymentQuery(orderId), enabled: isUnpaid });
  useQuery({ ...nonPhysicalQuery(orderId), enabled: isFirstRead });
  useQuery({ ...networksQuery, enabled: isUnpaid && isAssistedCommerce() });
  useQuery({ ...orderPickupQuery(orderId), enabled: isFirstRead && state === 'READY_FOR_PICKUP' });
  useQuery({ ...merchantCancellationsQuery(orderId), enabled: isFirstRead });
}

/** Reads an order until it says that it is paid: a check of the payment may tell so a moment before the order does. */
export function useReadUntilPaid(orderId: string, isUnpaid: boolean) {
  const { data: payment } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  const isBehind = isUnpaid && payment?.paid === true;
  useQuery({
    ...orderDetailQuery(orderId),
    enabled: useWhileShown(isBehind),
    staleTime: Number.POSITIVE_INFINITY,
    refetchInterval: PAYMENT_POLL_MS,
  });
}
