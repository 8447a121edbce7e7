import type { Order } from '../../records/order';
import { refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { DEMO } from '../../server/Worlds';
import { foodJourney } from './foodOrder';
import { isCarried, isOnlyDigital } from './isCarried';
import { isCancelled } from './isFinished';
import { isFoodOrder } from './meals';
import { paidAt } from './orderPayment';
import { shopParts } from './orderView';

const TO_THE_DOOR = [
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'MARKED_DELIVERED',
  'CUSTOMER_CONFIRMED',
];

/** The states of an order that meets no trouble. For food, each is another stage on the customer's screen. */
function journey(world: World, order: Order): string[] {
  if (order.isSecondHand) {
    return order.fulfilment === 'PICKUP'
      ? ['NEW', 'READY_FOR_PICKUP', 'CUSTOMER_COLLECTED', 'COMPLETE']
      : ['NEW', 'OUT_FOR_DELIVERY', 'MARKED_DELIVERED', 'COMPLETE'];
  }
  if (isOnlyDigital(order)) return ['NEW', 'MERCHANT_NOTIFIED', 'MERCHANT_ACCEPTED', 'COMPLETE'];
  return isFoodOrder(world, order) ? foodJourney(order) : goodsJourney(order);
}

const goodsJourney = ({ fulfilment, stationId }: Order) => [
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  ...(stationId ? ['OUT_FOR_DELIVERY'] : []),
  ...(fulfilment === 'PICKUP' ? ['READY_FOR_PICKUP', 'CUSTOMER_COLLECTED'] : TO_THE_DOOR),
  'COMPLETE',
];

/** What follows by itself, if nothing goes wrong. */
export function nextState(world: World, order: Order): string | undefined {
  const states = journey(world, order);
  const place = states.indexOf(order.state);
  return place < 0 ? undefined : states[place + 1];
}

interface News {
  state: string;
  changedAt: string;
  /** Set if only the part of this shop gets there. */
  shop?: string;
}

/**
 * Brings an order into a state, with all parts that are not cancelled, or only the part of one shop. Once each part has
 * got there, so has the order.
 */
export function enter(order: Order, { state, changedAt, shop }: News): Order {
  const ended = Object.entries(order.partStates).filter(([, one]) => isCancelled({ state: one }));
  order.partStates = shop ? { ...order.partStates, [shop]: state } : Object.fromEntries(ended);
  if (!shop || shopParts(order).every((part) => part.order.state === state)) {
    Object.assign(order, { state, collectable: state === 'READY_FOR_PICKUP' });
  }
  return Object.assign(order, { changedAt });
}

const STEP = 5_000;
/** Longer than other steps: people who show the app to others want to show the PIN, too. */
const HANDOVER = 30_000;

/** When an order leaves its state by itself; never, if it waits for somebody. */
function leavesAt(order: Order): number {
  const { state, fulfilment, isSecondHand, deliverAt, placedAt, changedAt = placedAt, items } = order;
  const isService = !items.some(isCarried) && !isOnlyDigital(order);
  // A used thing waits for its seller, and a repair for its appointment.
  if (isSecondHand ? state === 'NEW' : state === 'MERCHANT_ACCEPTED' && isService) return Infinity;
  const isHandover = state === (fulfilment === 'PICKUP' ? 'READY_FOR_PICKUP' : 'OUT_FOR_DELIVERY');
  const at = Date.parse(changedAt) + (isHandover ? HANDOVER : STEP);
  return state === 'PREPARING' && deliverAt ? Math.max(at, Date.parse(deliverAt)) : at;
}

/** Whether the customer has asked to cancel the whole order. */
export const isGivenUp = (world: World, order: Order): boolean =>
  shopParts(order).every((part) =>
    refundsIn(world).some(({ lineId, status }) => lineId === part.lineId && status !== 'REJECTED'),
  );

/**
 * In the demo world, an order that a visitor has paid moves on by itself. There is no timer: each read brings the order
 * to where it would be by now. The orders of the samples stay as they are, and so do the worlds of tests.
 */
export function moveOn(world: World, order: Order): void {
  if (world.id !== DEMO || order.payment !== 'PAID' || paidAt(world, order) < world.openedAt) return;
  if (isGivenUp(world, order)) return;
  for (let at = leavesAt(order); at <= world.now(); at = leavesAt(order)) {
    const next = nextState(world, order);
    if (!next) return;
    // Goods end in a state in which a problem can still be reported. A code is complete, as nobody "Delivered" it.
    const state = next === 'COMPLETE' && !isOnlyDigital(order) ? 'SETTLEMENT_ELIGIBLE' : next;
    enter(order, { state, changedAt: new Date(at).toISOString() });
  }
}
