import { ordersIn } from '../records/order';
import { type ServiceReview, serviceReview, serviceReviewsIn } from '../records/serviceReview';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCarried } from '../services/shopping/isCarried';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { orderOf } from '../services/shopping/orderOf';
import { type ShopPart, shopParts } from '../services/shopping/orderView';
import { requireReviewer } from '../services/shopping/reviews';
import { checkVersion } from '../services/version';

const DAY_MS = 24 * 3_600_000;
const DAYS = { toRate: 30, toDelete: 7 };

const after = (time: string, days: number) => new Date(Date.parse(time) + days * DAY_MS).toISOString();

function reviewView({ id, rating, text: words, givenAt, deleted, version }: ServiceReview) {
  return {
    review_id: id,
    status: deleted ? 'DELETED' : 'ACTIVE',
    rating,
    text: words,
    status_text: deleted ? 'You deleted this rating.' : 'Everybody can see this rating.',
    can_edit: !deleted,
    can_delete: !deleted,
    delete_until: after(givenAt, DAYS.toDelete),
    version,
  };
}

const reviewOf = (world: World, lineId: string, type: ServiceReview['type']) =>
  serviceReviewsIn(world).find((one) => one.orderLineId === lineId && one.type === type);

function whyNot({ order, items }: ShopPart, type: ServiceReview['type']): string | null {
  if (isCancelled(order)) return 'This was cancelled.';
  if (type === 'DELIVERY' && !items.some(isCarried)) return 'Nobody brings this.';
  if (type === 'DELIVERY' && order.fulfilment === 'PICKUP') return 'You collect this order yourself.';
  return isFinished(order) ? null : 'You can rate this once you have your order.';
}

function sideView(world: World, part: ShopPart, type: ServiceReview['type']) {
  const { order, lineId } = part;
  const given = reviewOf(world, lineId, type);
  const reason = whyNot(part, type);
  return {
    review: given ? reviewView(given) : null,
    eligible: !given && !reason,
    reason,
    subject_label: type === 'DELIVERY' ? 'Delivery by Marevo' : null,
    window_ends_at: after(order.changedAt ?? order.placedAt, DAYS.toRate),
  };
}

function give({ world, body }: Call, { customerId }: Shopper) {
  requireReviewer(world, customerId);
  const orderLineId = text(body.orderLineId);
  const type = body.reviewType === 'DELIVERY' ? 'DELIVERY' : 'MERCHANT';
  const rated = ordersIn(world)
    .filter((order) => order.customerId === customerId)
    .flatMap(shopParts)
    .find(({ lineId }) => lineId === orderLineId);
  if (!rated) throw new Refusal(404, 'This order does not exist.');
  const reason = whyNot(rated, type);
  if (reason) throw new Refusal(403, reason);
  if (reviewOf(world, orderLineId, type)) throw new Refusal(409, 'You have rated this already.');
  const given = serviceReview({
    customerId,
    orderLineId,
    type,
    rating: starsOf(body.rating),
    text: text(body.text) || null,
    givenAt: world.timeIn(0),
  });
  serviceReviewsIn(world).push(given);
  return reviewView(given);
}

function starsOf(value: unknown): number {
  const rating = Number(value);
  if (![1, 2, 3, 4, 5].includes(rating)) throw new Refusal(400, 'Choose one to five stars.');
  return rating;
}

function ownReview({ world, params }: Call, { customerId }: Shopper): ServiceReview {
  const found = serviceReviewsIn(world).find((one) => one.id === params.review && one.customerId === customerId);
  if (!found || found.deleted) throw new Refusal(404, 'This rating does not exist.');
  return found;
}

/** Ratings of shops and deliveries. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/rating-eligibility': (call, customer) => ({
      parts: shopParts(orderOf(call, customer)).map((part) => ({
        order_line_id: part.lineId,
        merchant_name: part.shop.name,
        merchant: sideView(call.world, part, 'MERCHANT'),
        delivery: sideView(call.world, part, 'DELIVERY'),
      })),
    }),
    'POST /service-reviews': give,
    'PATCH /service-reviews/:review': (call, customer) => {
      const found = ownReview(call, customer);
      const { rating, expectedVersion } = call.body;
      checkVersion(found, expectedVersion);
      if (rating !== undefined) found.rating = starsOf(rating);
      found.text = text(call.body.text) || found.text;
      found.version += 1;
      return reviewView(found);
    },
    'DELETE /service-reviews/:review': (call, customer) => {
      const found = ownReview(call, customer);
      Object.assign(found, { deleted: true, version: found.version + 1 });
    },
  }),
};
