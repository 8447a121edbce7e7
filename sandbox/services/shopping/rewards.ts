import { cart, cartsIn } from '../../records/cart';
import { type Order, ordersIn } from '../../records/order';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { discountShares } from './discountShares';
import { isCancelled, isFinished } from './isFinished';
import { isGivenUp } from './orderJourney';
import { orderTotal } from './orderTotal';
import { shopParts } from './orderView';
import { appliedPoints, cartPricing, mostPoints, SHILLINGS_PER_POINT } from './pricing';

export const POINTS_NAME = 'Marevo Points';
const SHILLINGS_FOR_A_POINT = 1000;
const WELCOME_POINTS = 300;
const MONTH = 30 * 24 * 3600;

/** What an order earns when the customer has it. */
export const earnedPoints = (order: Order): number =>
  order.payment === 'PAID' && !isCancelled(order) ? Math.floor(orderTotal(order) / SHILLINGS_FOR_A_POINT) : 0;

/**
 * The points with which an order is paid. Those for cancelled goods come back, and a customer who gives the order up
 * before paying it keeps all.
 */
export function usedPoints(world: World, order: Order): number {
  const { items, pointsUsed, payment } = order;
  // Goods that cost nothing have no shares.
  if (pointsUsed === 0 || (payment !== 'PAID' && isGivenUp(world, order))) return 0;
  const shares = discountShares(items, pointsUsed);
  const coming = shopParts(order).flatMap((part) => (isCancelled(part.order) ? [] : part.items));
  return items.reduce((used, item, index) => (coming.includes(item) ? used + (shares[index] ?? 0) : used), 0);
}

const sum = (orders: Order[], pointsOf: (order: Order) => number) =>
  orders.reduce((total, order) => total + pointsOf(order), 0);

/** A customer's points, reckoned from the orders. */
export function rewardsOf(world: World, { customerId }: Shopper) {
  const orders = ordersIn(world).filter((order) => order.customerId === customerId);
  const finished = orders.filter((order) => isFinished(order) && earnedPoints(order) > 0);
  const earned = WELCOME_POINTS + sum(finished, earnedPoints);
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
    available_points: earned - used,
    pending_points: sum(orders, earnedPoints) - sum(finished, earnedPoints),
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
        entry(`${order.id}-earned`, earnedPoints(order), order.changedAt ?? order.placedAt, `Order ${order.number}`),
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
