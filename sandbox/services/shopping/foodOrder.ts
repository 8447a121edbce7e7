import type { Order } from '../../records/order';
import type { PickupPoint } from '../../records/pickupPoint';
import { WARDS } from '../../records/places';
import type { Restaurant } from '../../samples/restaurants';
import type { World } from '../../server/World';
import { isFinished } from './isFinished';
import { isFoodOrder, restaurantOf } from './meals';
import { orderTotal } from './orderTotal';
import { type orderRecord, shopParts } from './orderView';
import { pickupPointOf } from './parcels';

/** The address of a restaurant, for customers who collect their meal there. */
const addressOf = ({ name, wardId }: Restaurant) =>
  [name, WARDS.find(({ id }) => id === wardId)?.name].filter(Boolean).join(', ');

/** The states of a food order that meets no trouble. */
export const foodJourney = ({ fulfilment, stationId }: Order) => [
  'NEW',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  ...(stationId ? ['READY', 'OUT_FOR_DELIVERY'] : []),
  ...(fulfilment === 'PICKUP'
    ? ['READY_FOR_PICKUP', 'CUSTOMER_COLLECTED']
    : ['READY', 'OUT_FOR_DELIVERY', 'MARKED_DELIVERED']),
  'COMPLETE',
];

/** In these states the kitchen has finished, so each dish stays "READY" while the food is on its way. */
const AFTER_KITCHEN = [
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'READY_FOR_PICKUP',
  'CUSTOMER_COLLECTED',
  'MARKED_DELIVERED',
];

type RecordOf<Payment> = ReturnType<typeof orderRecord> & { payment: Payment };

const KEPT_MINUTES = 120;

const keptUntil = ({ placedAt, changedAt = placedAt }: Order) =>
  new Date(Date.parse(changedAt) + KEPT_MINUTES * 60_000).toISOString();

/** Whether food has waited too long and can no longer be collected. */
export const isKeptTooLong = (world: World, order: Order): boolean =>
  order.collectable && isFoodOrder(world, order) && keptUntil(order) <= world.timeIn(0);

/** Food that is brought to a pickup point waits there for a short time. */
function foodPickup(order: Order, { name, address }: PickupPoint, group_id: string) {
  const { state } = order;
  const isReady = state === 'READY_FOR_PICKUP';
  return {
    group_id,
    name,
    address,
    state: isFinished(order) ? 'COLLECTED' : isReady ? 'READY' : 'COMING',
    deadline: isReady ? keptUntil(order) : null,
  };
}

/** An order of dishes, as the customer sees it. */
export function foodOrderRecord<Payment>(world: World, order: Order, record: RecordOf<Payment>) {
  const { deliverAt, changedAt, placedAt } = order;
  const parts = shopParts(order);
  const dishes = parts.flatMap(({ items }) => items);
  const point = pickupPointOf(order);
  const restaurants = record.lines.flatMap(({ merchant_id }) => restaurantOf(world, merchant_id) ?? []);
  return {
    ...record,
    is_restaurant_order: true,
    payment: record.payment && { ...record.payment, amount: String(orderTotal(order)) },
    food_restaurants: restaurants.map(({ id, name }) => ({ id, name })),
    food_pickups: point ? parts.map((part) => foodPickup(part.order, point, part.groupId)) : [],
    lines: record.lines.map((line) => {
      const restaurant = restaurantOf(world, line.merchant_id);
      const minutes = restaurant?.preparation ?? 20;
      return {
        ...line,
        line_state: AFTER_KITCHEN.includes(line.line_state) ? 'READY' : line.line_state,
        estimated_ready_at: new Date(Date.parse(deliverAt ?? changedAt ?? placedAt) + minutes * 60_000).toISOString(),
        fulfillmentGroup: {
          ...line.fulfillmentGroup,
          pickup_address: order.fulfilment === 'PICKUP' && !point && restaurant ? addressOf(restaurant) : null,
        },
      };
    }),
    purchased_items: record.purchased_items.map((item, index) => ({
      ...item,
      prepared_food: {},
      food_choices: dishes[index]?.choices ?? [],
    })),
  };
}
