import { type Order, ordersIn } from '../records/order';
import { type Review, review } from '../records/review';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isFinished } from '../services/shopping/isFinished';
import { productById } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { requireReviewer, reviewsIn } from '../services/shopping/reviews';

const reviewOf = (world: World, orderLineId: string, offerId: string): Review | undefined =>
  reviewsIn(world).find((one) => one.orderLineId === orderLineId && one.offerId === offerId);

/** The parts of an order that its customer has received. */
const received = (order: Order) => shopParts(order).filter((part) => isFinished(part.order));

/** Ratings of goods: only those who received them may give one. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/reviewables': (call, customer) =>
      received(orderOf(call, customer)).flatMap(({ lineId, items }) =>
        items.map(({ offerId, name }) => {
          const given = reviewOf(call.world, lineId, offerId);
          return {
            order_line_id: lineId,
            merchant_product_id: offerId,
            name,
            review: given ? { rating: given.rating, status: 'VISIBLE' } : null,
          };
        }),
      ),
    'POST /reviews': ({ world, body }, { customerId }) => {
      requireReviewer(world, customerId);
      const orderLineId = text(body.orderLineId);
      const offerId = text(body.merchantProductId);
      const rating = Number(body.rating);
      const item = ordersIn(world)
        .filter((order) => order.customerId === customerId)
        .flatMap(received)
        .find(({ lineId }) => lineId === orderLineId)
        ?.items.find((one) => one.offerId === offerId);
      if (!item) throw new Refusal(403, 'You can review what you received.');
      if (![1, 2, 3, 4, 5].includes(rating)) throw new Refusal(400, 'Choose one to five stars.');
      if (reviewOf(world, orderLineId, offerId)) throw new Refusal(409, 'You have reviewed this item already.');
      const { productId } = item;
      const given = review({ customerId, orderLineId, offerId, productId, rating, text: text(body.text) || null });
      reviewsIn(world).unshift(given);
      return { review_id: given.id };
    },
    'POST /reviews/:review/report': ({ world, params }) => {
      const found = reviewsIn(world).find(({ id }) => id === params.review);
      if (!found) throw new Refusal(404, 'This review does not exist.');
      found.reported = true;
    },
    'GET /products/:product/reviews': ({ world, params }) => {
      const { id } = productById(world, params.product);
      const reviews = reviewsIn(world).filter(({ productId }) => productId === id);
      const sum = reviews.reduce((total, { rating }) => total + rating, 0);
      return {
        aggregate: { count: reviews.length, rating: reviews.length > 0 ? sum / reviews.length : null },
        reviews: reviews.map((one) => ({
          review_id: one.id,
          rating: one.rating,
          text: one.text,
          merchant_response: one.response,
        })),
      };
    },
  }),
};
