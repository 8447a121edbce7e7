import { newId } from '../../records/newId';
import type { Order } from '../../records/order';
import { travelOf } from '../../records/orderTravel';
import { refund, refundsIn } from '../../records/refund';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { deliveryPrice } from './deliveryPrices';
import { isCarried } from './isCarried';
import { isCollectedAtShop } from './isCollectedAtShop';
import { isFoodOrder } from './meals';
import { paymentOf } from './orderPayment';
import { shopParts } from './orderView';
import { collectBy } from './parcels';
import { pickupPointById } from './pickupPoints';
import { shopperOf } from './shopperOf';

const PICKUP = deliveryPrice({ fulfillmentMode: 'PUDO_PICKUP' });

const PRICES: Record<string, number> = { COLLECT_AT_PUDO: PICKUP, OTHER_PUDO: PICKUP, DOOR: deliveryPrice({}) };

/** Where the parcels of an order may go from the pickup point at which they lie. */
export function destinationGroups(world: World, order: Order, stationId?: string) {
  if (stationId) pickupPointById(stationId);
  const { destinations } = travelOf(world, order.id);
  // Food gets cold, and what nobody has collected in time goes back to its shop.
  const staysThere = order.isSecondHand || isFoodOrder(world, order) || isCollectedAtShop(order);
  const mayMove = !staysThere && world.timeIn(0) < collectBy(order);
  return shopParts(order).map(({ groupId, order: { collectable } }) => {
    const current = destinations[groupId] ?? 'COLLECT_AT_PUDO';
    return {
      fulfillment_group_id: groupId,
      at_destination_pudo: mayMove && collectable,
      current,
      can_change: true,
      options: Object.entries(PRICES).map(([option, price]) => ({
        option,
        available: option !== 'OTHER_PUDO' || Boolean(stationId),
        difference: (price - (PRICES[current] ?? 0)).toFixed(2),
        reason: option === 'OTHER_PUDO' && !stationId ? 'choose the pickup point first' : null,
      })),
    };
  });
}

/** An order as its customer sees it once all that waited at a pickup point is sent on to the door. */
export function asSent(world: World, order: Order): Order {
  const { destinations } = travelOf(world, order.id);
  const parcels = shopParts(order).filter(({ items }) => items.some(isCarried));
  const isSent = parcels.every((part) => part.order.collectable && destinations[part.groupId] === 'DOOR');
  if (parcels.length === 0 || !isSent) return order;
  return { ...order, fulfilment: 'DELIVERY', state: 'OUT_FOR_DELIVERY', partStates: {}, collectable: false };
}

/**
 * The customer pays the difference as they paid the order, or gets it back. Somebody else who paid through a link isn't
 * charged again.
 */
function settle(world: World, order: Order, difference: number): void {
  const { attempts } = paymentOf(world, order);
  const [last] = attempts;
  const now = world.timeIn(0);
  if (last && difference > 0) {
    const own = last.isBySomebodyElse && {
      payingNumber: shopperOf(world, order.customerId).phone ?? undefined,
      isBySomebodyElse: false,
    };
    attempts.unshift({ ...last, ...own, id: newId('payment'), amount: difference, startedAt: now, decidedAt: now });
  }
  if (difference < 0) {
    refundsIn(world).push(refund({ orderId: order.id, lineId: undefined, amount: -difference, status: 'APPROVED' }));
  }
}

interface Choice {
  groupId: string | undefined;
  option: string;
  stationId: string;
  /** The price difference that the customer saw. */
  seen: string;
}

export function chooseDestination(world: World, order: Order, { groupId, option, stationId, seen }: Choice) {
  const group = destinationGroups(world, order, stationId).find((one) => one.fulfillment_group_id === groupId);
  const chosen = group?.options.find((one) => one.option === option);
  if (!group?.at_destination_pudo || !chosen?.available) throw new Refusal(409, 'This can’t be chosen now.');
  if (chosen.difference !== seen) throw new Refusal(409, 'The price has changed. Look at the options again.');
  travelOf(world, order.id).destinations[group.fulfillment_group_id] = option;
  if (option === 'OTHER_PUDO') order.stationId = stationId;
  const difference = Number(chosen.difference);
  settle(world, order, difference);
  order.deliveryFee += difference;
  return difference < 0 ? { refund: (-difference).toFixed(2) } : {};
}
