import { cart, cartsIn } from '../../records/cart';
import { type ItemReturn, itemReturnsIn } from '../../records/itemReturn';
import { type Order, ordersIn } from '../../records/order';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { type BoughtItem, boughtItems } from '../returns/boughtItem';
import { returnMoney } from '../returns/returnCase';
import { discountShares } from './discountShares';
import { isCancelled, isFinished } from './isFinished';
import { isGivenUp } from './orderJourney';
import { shopParts } from './orderView';
import { paidFor } from './paidFor';
import { appliedPoints, cartPricing, mostPoints, SHILLINGS_PER_POINT } from './pricing';
import { deliveryLeft, goneBack } from './refundOrder';

export const POINTS_NAME = 'Marevo Points';
const SHILLINGS_FOR_A_POINT = 1000;
const WELCOME_POINTS = 300;
const MONTH = 30 * 24 * 3600;

/** Until its seller has agreed to a return, the thing may still come back to its customer. */
const isAccepted = (one: ItemReturn): boolean => returnMoney(one).money_state !== undefined;

/** What an order earns when the customer has it: nothing for money that goes back. */
export function earnedPoints(world: World, order: Order): number {
  if (order.payment !== 'PAID' || isCancelled(order)) return 0;
  const kept = shopParts(order).map((part) =>
    Math.max(0, paidFor(part.order, part.items) - goneBack(world, part, isAccepted)),
  );
  return Math.floor(kept.reduce((all, one) => all + one, deliveryLeft(order)) / SHILLINGS_FOR_A_POINT);
}

/** How many pieces of an item are the customer's: none if they were cancelled, or if all the money for them goes back. */
function piecesKept(world: World, { id, quantity, part }: BoughtItem): number {
  const { order, items } = part;
  if (isCancelled(order) || goneBack(world, part, isAccepted) >= paidFor(order, items)) return 0;
  return itemReturnsIn(world)
    .filter((one) => one.itemId === id && isAccepted(one))
    .reduce((left, one) => left - one.quantity, quantity);
}

/**
 * The points with which an order is paid. Those for goods that were cancelled or returned come back, and a customer who
 * gives the order up before paying it keeps all.
 */
export function usedPoints(world: World, order: Order): number {
  const { items, pointsUsed, payment } = order;
  // Goods that cost nothing have no shares.
  if (pointsUsed === 0 || (payment !== 'PAID' && isGivenUp(world, order))) return 0;
  const shares = discountShares(items, pointsUsed);
  return boughtItems(order).reduce((used, one) => {
    const share = shares[items.indexOf(one.item)] ?? 0;
    return used + Math.round((share * piecesKept(world, one)) / one.quantity);
  }, 0);
}

const sum = (orders: Order[], pointsOf: (order: Order) => number) =>
  orders.reduce((total, order) => total + pointsOf(order), 0);

/** A customer's points, reckoned from the orders. */
export function rewardsOf(world: World, { customerId }: Shopper) {
  const orders = ordersIn(world).filter((order) => order.customerId === customerId);
  const earnedWith = (order: Order) => earnedPoints(world, order);
  const finished = orders.filter((order) => isFinished(order) && earnedWith(order) > 0);
  const earned = WELCOME_POINTS + sum(finished, earnedWith);
  const used = sum(orders, (order) => usedPoints(world, order));
  const entry = (id: string, points: number, created_at: string, description: string) => ({
    id,
    type: points > 0 ? 'EARNED' : 'REDEEMED',
    points,
    created_at,
    description,
    expires_at: points > 0 ? new Date(Date.parse(created_at) + 12 * MONTH * 1000).toISOString() : null,
  });
  return {
    points_name: POINTS_NAME,
    note: null,
    // Its customer may have spent the points of an order before its goods go back.
    available_points: Math.max(0, earned - used),
    pending_points: sum(orders, earnedWith) - sum(finished, earnedWith),
    earned_points: earned,
    redeemed_points: used,
    reversed_points: 0,
    expired_points: 0,
    redeem_value_per_point: String(SHILLINGS_PER_POINT),
    program: { points_for_1000_shillings: 1, points_last: '12 months', most_of_an_order: '20%' },
    activity: [
      ...orders
        .filter((order) => usedPoints(world, order) > 0)
        .map((order) =>
          entry(`${order.id}-used`, -usedPoints(world, order), order.placedAt, `Used on ${order.number}`),
        ),
      ...finished.map((order) =>
        entry(`${order.id}-earned`, earnedWith(order), order.changedAt ?? order.placedAt, `Order ${order.number}`),
      ),
      entry('welcome', WELCOME_POINTS, world.timeIn(-MONTH), 'Welcome to Marevo'),
    ],
  };
}

/** What the customer's cart costs, and the points that can lower it. */
export function pricingFor(world: World, customer: Shopper) {
  const held = cartsIn(world).get(customer.customerId) ?? cart();
  const balance = rewardsOf(world, customer).available_points;
  const applied = appliedPoints(held);
  return {
    ...cartPricing(world, held),
    rewards: {
      program_active: true,
      points_name: POINTS_NAME,
      balance,
      max_points: Math.min(balance, mostPoints(held)),
      applied_points: applied,
      discount_amount: String(applied * SHILLINGS_PER_POINT),
      message: null,
    },
  };
}
