import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCarried } from '../services/shopping/isCarried';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';

const FREE_DAYS = 7;
const DAY = 24 * 3600 * 1000;

/** Where the customer collects an order: one pickup point for all its parcels, and none before it is paid. */
function pickupOf(world: World, order: Order) {
  const { destinations } = travelOf(world, order.id);
  const parts = shopParts(order).filter(
    (one) => destinations[one.groupId] !== 'DOOR' && !isCancelled(one.order) && one.items.some(isCarried),
  );
  if (order.payment !== 'PAID' || !order.stationId || parts.length === 0) return [];
  const deadline = Date.parse(order.changedAt ?? order.placedAt) + FREE_DAYS * DAY;
  const isCollected = parts.every((part) => isFinished(part.order));
  const hasArrived = isCollected || parts.some((part) => part.order.collectable);
  return [
    {
      stationId: order.stationId,
      state: isCollected ? 'COLLECTED' : hasArrived ? 'READY' : 'IN_TRANSIT',
      deadline: hasArrived ? new Date(deadline).toISOString() : null,
      daysRemaining: hasArrived ? Math.max(0, Math.floor((deadline - world.now()) / DAY)) : null,
      freeDays: FREE_DAYS,
    },
  ];
}

/** The parcels that the customer collects at a pickup point. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /pickup': (call, customer) => ({ pickups: pickupOf(call.world, orderOf(call, customer)) }),
  }),
};
