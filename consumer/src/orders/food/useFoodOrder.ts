import { serverNow, useAppActive, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getOrderTrackingNow } from '../../api/calls/orderPayment';
import { getOrderNow } from '../../api/calls/orders';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { useAuth } from '../../session/ConsumerAuthContext';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { useKeepDetailsFresh, useKeepListFresh } from '../ordersQuery';
import { foodOrderView, isFoodSettled } from './foodOrderView';
import { trackingFresh } from './foodStage';
import { useRedrawAfter } from './useRedrawAfter';

const ORDER_MS = { poll: 10_000, young: 30_000 };
const DELIVERY_MS = { poll: 30_000, young: 60_000 };

/**
 * Follows a restaurant order while somebody looks at it. It begins with the record that its page has read: while an
 * agent shops, that came from the server a moment ago, otherwise perhaps from the phone.
 */
export function useFoodOrder(initial: OrderRecord) {
  const orderId = initial.order.order_id;
  const { online } = useNetworkStatus();
  const isInFront = [useIsFocused(), useAppActive()].every(Boolean);
  const isWatched = online && isInFront;

  const { assisted = false } = useAuth();
  const queries = useQueryClient();

  const live = useQuery({
    // Begins with the key of the order, so that this is read again, too, whenever the order changes.
    queryKey: ['order-detail', orderId, 'food-live'],
    queryFn: () => getOrderNow(orderId),
    initialData: assisted ? initial : undefined,
    initialDataUpdatedAt: () => queries.getQueryState(orderDetailQuery(orderId).queryKey)?.dataUpdatedAt ?? 0,
    staleTime: ORDER_MS.poll,
    retry: false,
    enabled: isWatched,
    refetchInterval: ({ state: { data, status } }) =>
      isWatched && !(status === 'success' && data && isFoodSettled(data)) && ORDER_MS.poll,
  });
  const answer = live.data?.order?.order_id === orderId ? live.data : undefined;
  const record = answer ?? initial;
  useKeepListFresh(answer);
  useKeepDetailsFresh(answer);
  const orderRead = { online, succeeded: live.isSuccess && answer !== undefined, readAt: live.dataUpdatedAt };
  // An order that is over is not read again, so its record never counts as out of date.
  const youngMs = isFoodSettled(record) ? Number.POSITIVE_INFINITY : ORDER_MS.young;
  const isFresh = trackingFresh(orderRead, Date.now(), youngMs);
  const food = foodOrderView(record, { isFresh, now: serverNow() });

  const isBeingDelivered = food.paid && food.isDelivery && food.isOpen;
  const tracking = useQuery({
    queryKey: ['food-delivery-tracking', orderId],
    queryFn: () => getOrderTrackingNow(orderId),
    retry: false,
    enabled: isWatched && isBeingDelivered,
    refetchInterval: isWatched && isBeingDelivered && DELIVERY_MS.poll,
  });
  const trackingRead = {
    online,
    succeeded: tracking.isSuccess && tracking.data?.order_id === orderId && Array.isArray(tracking.data.parcels),
    readAt: tracking.dataUpdatedAt,
  };
  const isTracked = isFresh && trackingFresh(trackingRead, Date.now(), DELIVERY_MS.young);

  const deadlines = [food.kitchen?.at, ...food.pickups.map(({ deadline }) => deadline)];
  useRedrawAfter([
    live.dataUpdatedAt + ORDER_MS.young - Date.now(),
    tracking.dataUpdatedAt + DELIVERY_MS.young - Date.now(),
    ...deadlines.map((deadline) => Date.parse(deadline ?? '') - serverNow()),
  ]);

  return {
    ...food,
    online,
    needsPin: food.needsPin && isInFront,
    /**
     * Hides a PIN that was shown until it is known again whether the PIN still counts, and somebody looks at the page.
     */
    hidesPin: !isFresh || !isInFront,
    /** Empty once the food has arrived: what was known of its way no longer counts. */
    parcels: (isBeingDelivered && isTracked && tracking.data?.parcels) || [],
    /** The delivery's times are being read for the first time. */
    awaitsTimes: tracking.isLoading && tracking.errorUpdateCount === 0,
    isReading: live.isFetching,
    refresh: (): unknown => {
      if (isBeingDelivered) void tracking.refetch();
      return live.refetch();
    },
  };
}

export type FoodOrder = ReturnType<typeof useFoodOrder>;
