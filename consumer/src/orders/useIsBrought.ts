import { useQuery } from '@tanstack/react-query';
import type { OrderRecord } from '../records/orders/orderRecord';
import { orderPickupQuery } from './pickupPoints/orderPickupQuery';
import { shopsByDelivery } from './shopsByDelivery';

/**
 * Whether an order comes to a door. One that goes to a pickup point may be a "DELIVERY", too: only its pickups tell. Where it
 * has several deliveries, another one may still come to the door.
 */
export function useIsBrought({ order, lines, food_pickups }: OrderRecord): boolean {
  // The page reads it to name the pickup point.
  const { data } = useQuery({ ...orderPickupQuery(order.order_id), enabled: false });
  const isCollected = Boolean(food_pickups?.length || data?.pickups?.length) && shopsByDelivery(lines).length < 2;
  return order.fulfillment_type === 'DELIVERY' && !isCollected;
}
