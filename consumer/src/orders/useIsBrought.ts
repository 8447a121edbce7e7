import { useQuery } from '@tanstack/react-query';
import type { OrderRecord } from '../records/orders/orderRecord';
import { destinationOptions } from './logistics/useDestinationOptions';
import { orderPickupQuery } from './pickupPoints/orderPickupQuery';
import { shopsByDelivery } from './shopsByDelivery';

/**
 * Whether an order comes to a door, which is assumed until it is read. An order that goes to a pickup point may be a
 * "DELIVERY", too: only its pickups tell. If it has several deliveries, each has a way of its own.
 */
export function useIsBrought(record: OrderRecord | null | undefined): boolean {
  const { order, lines = [], food_pickups } = record ?? {};
  const orderId = order?.order_id ?? '';
  // Not read here: the page reads both, to name the pickup point and to offer another one.
  const { data } = useQuery({ ...orderPickupQuery(orderId), enabled: false });
  const { data: ways } = useQuery({
    ...destinationOptions({ orderId, stationId: '', point: undefined }),
    enabled: false,
  });
  const deliveries = shopsByDelivery(lines);
  const areAllCollected = deliveries.every(({ fulfillmentGroupId: id }) =>
    ways?.some((way) => way.fulfillment_group_id === id && way.current !== 'DOOR'),
  );
  const isCollected =
    Boolean(food_pickups?.length || data?.pickups?.length) && (deliveries.length < 2 || areAllCollected);
  return (!order || order.fulfillment_type === 'DELIVERY') && !isCollected;
}
