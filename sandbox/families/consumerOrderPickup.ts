import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isFinished } from '../services/shopping/isFinished';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { pickupPointOf } from '../services/shopping/parcels';

const FREE_DAYS = 7;
const DAY = 24 * 3600 * 1000;

function pickupOf(world: World, order: Order, stationId: string) {
  const since = Date.parse(order.changedAt ?? order.placedAt);
  const deadline = since + FREE_DAYS * DAY;
  const hasArrived = order.collectable || isFinished(order);
  return {
    stationId,
    state: isFinished(order) ? 'COLLECTED' : hasArrived ? 'READY' : 'IN_TRANSIT',
    deadline: hasArrived ? new Date(deadline).toISOString() : null,
    daysRemaining: hasArrived ? Math.max(0, Math.floor((deadline - world.now()) / DAY)) : null,
    freeDays: FREE_DAYS,
  };
}

/** The parcels that the customer collects at a pickup point. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /pickup': (call, customer) => {
      const order = orderOf(call, customer);
      const point = pickupPointOf(order);
      const { destinations } = travelOf(call.world, order.id);
      const isCollected = shopParts(order).some(({ groupId }) => destinations[groupId] !== 'DOOR');
      return { pickups: point && isCollected ? [pickupOf(call.world, order, point.id)] : [] };
    },
  }),
};
