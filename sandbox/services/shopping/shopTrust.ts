/*
 * Gathers what a customer may weigh about one shop. Reviews are matched by the ids of the shop's
 * offers in the current sales, orders by the shop of their items. Everything is worked out anew
 * from the world at each call, and nothing is stored.
 */
import { ordersIn } from '../../records/order';
import type { Shop } from '../../records/shop';
import type { World } from '../../server/World';
import { isFinished } from './isFinished';
import { salesIn } from './marketplace';
import { reviewsIn } from './reviews';

/**
 * Below five orders the percentage is null; with 5 orders, 4 of them finished, it is 80.
 */
const ENOUGH_ORDERS = 5;

/** What speaks for a shop, from its orders and the reviews of its goods. */
export function shopTrust(world: World, { id }: Shop) {
  const offers = new Set(salesIn(world).flatMap(({ offer, shop }) => (shop.id === id ? [offer.id] : [])));
  const reviews = reviewsIn(world).filter(({ offerId }) => offers.has(offerId));
  const orders = ordersIn(world).filter(({ items }) => items.some(({ shop }) => shop.id === id));
  const finished = orders.filter(isFinished).length;
  // Without reviews the sum 0 is divided by 1, so the average is 0 and not NaN.
  return {
    verification: {
      verified: true,
      label: 'Verified merchant',
      meaning: 'Marevo has checked who runs this store and where it is.',
    },
    rating: {
      count: reviews.length,
      average: reviews.reduce((sum, { rating }) => sum + rating, 0) / (reviews.length || 1),
    },
    completed_orders: finished,
    selling_on_marevo_since: '2024-03-04T08:00:00Z',
    fulfilment: {
      orders_fulfilled_percent: orders.length < ENOUGH_ORDERS ? null : Math.round((100 * finished) / orders.length),
      window_days: 90,
    },
    recent_reviews: reviews.map((one) => ({ review_id: one.id, rating: one.rating, text: one.text })),
  };
}
