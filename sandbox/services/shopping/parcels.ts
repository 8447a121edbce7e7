import type { Order } from '../../records/order';
import { type OrderTravel, travelOf } from '../../records/orderTravel';
import type { World } from '../../server/World';
import { goodsArrival } from './goodsArrival';
import { isCarried } from './isCarried';
import { isCancelled, isFinished } from './isFinished';
import { isFoodOrder } from './meals';
import { isBroughtAtNight } from './nightDelivery';
import { nameWithVariant } from './orderedItem';
import { paidAt } from './orderPayment';
import { type ShopPart, shopParts, windowFrom } from './orderView';
import { ALL_PICKUP_POINTS } from './pickupPoints';
import { inDaytime, stationView } from './stationView';

const CARRIED = ['RIDER_ASSIGNED', 'PICKED_UP', 'OUT_FOR_DELIVERY', 'CUSTOMER_CONFIRMATION_PENDING'];

const after = (time: string, minutes: number) => new Date(Date.parse(time) + minutes * 60_000).toISOString();

const STATUS_OF: Record<string, string> = {
  DELIVERY_FAILED: 'DELIVERY_ATTEMPTED',
  REDELIVERY_SCHEDULED: 'RETRY_SCHEDULED',
};

function parcelStatus({ order, shop, groupId }: ShopPart, { destinations, held }: OrderTravel): string {
  if (isFinished(order)) return 'DELIVERED';
  if (held?.[shop.id]) return 'HELD_AT_STATION';
  if (order.collectable) return destinations[groupId] === 'DOOR' ? 'OUT_FOR_DELIVERY' : 'READY_FOR_COLLECTION';
  return STATUS_OF[order.state] ?? (CARRIED.includes(order.state) ? 'OUT_FOR_DELIVERY' : 'BEING_PREPARED');
}

/** What its shop says of a parcel that nobody carries yet. */
const SHOP_TEXTS: Record<string, string> = {
  MERCHANT_NOTIFIED: 'Waiting for the shop',
  MERCHANT_ACCEPTED: 'Accepted by the shop',
  READY: 'Packed',
  AWAITING_RIDER_ASSIGNMENT: 'Packed',
};

const STATUS_TEXTS: Record<string, string> = {
  DELIVERED: 'Received',
  READY_FOR_COLLECTION: 'Ready for collection',
  HELD_AT_STATION: 'Kept at the pickup point',
  DELIVERY_ATTEMPTED: 'The delivery failed',
  RETRY_SCHEDULED: 'Comes again',
  OUT_FOR_DELIVERY: 'On the way',
  BEING_PREPARED: 'Being prepared',
};

/** What follows if a Delivery Partner could not hand over a parcel at the door, by the parcel's status. */
const NEXT_STEPS: Record<string, string> = {
  DELIVERY_ATTEMPTED: 'Marevo arranges another time with you.',
  RETRY_SCHEDULED: 'The Delivery Partner comes again tomorrow.',
};

function lastAttempt(status: string, at: string) {
  const next_step = NEXT_STEPS[status];
  return next_step ? { at, reason: 'Nobody opened the door.', next_step } : null;
}

const ENDED_TEXTS: Record<string, string> = {
  ITEM_UNAVAILABLE: 'Not available',
  RETURNED_TO_MERCHANT: 'Went back to the shop',
};

/** How far a shop's part of an order is. */
export function partStatus(part: ShopPart, travel: OrderTravel): string | undefined {
  const { order, items } = part;
  if (isCancelled(order)) return ENDED_TEXTS[order.state] ?? 'Cancelled';
  if (order.payment !== 'PAID') return 'Waiting for the payment';
  if (order.state === 'NEW') return 'Waiting for the shop';
  if (order.state === 'SUBSTITUTION_OFFERED') return 'Waiting for your answer';
  if (!items.some(isCarried)) return 'Paid';
  const status = parcelStatus(part, travel);
  return (status === 'BEING_PREPARED' && SHOP_TEXTS[order.state]) || STATUS_TEXTS[status];
}

/** How the goods of a part travel. */
export function partTravel({ order, items }: ShopPart): string {
  if (isCancelled(order)) return 'Nothing of it comes.';
  if (!items.some(isCarried)) return 'Nothing is brought: open it on this page, or go to the shop at the agreed time.';
  return order.payment === 'PAID' ? 'Comes in one parcel.' : 'Its parcel is packed when the order is paid.';
}

/** Where the customer collects the parcels; none for a delivery to the door, or goods that wait in their shop. */
export const pickupPointOf = ({ stationId }: Order) => ALL_PICKUP_POINTS.find(({ id }) => id === stationId);

/** Until when a pickup point keeps an order for its customer. */
export const collectBy = ({ placedAt, changedAt = placedAt }: Order) => after(changedAt, 7 * 24 * 60);

const isFromAnotherTown = ({ isInterCity }: Order, { fromCity }: OrderTravel) => Boolean(isInterCity || fromCity);

/** When an order can arrive, at any hour: as the checkout said, otherwise as soon as its way allows. */
function soonest(order: Order, travel: OrderTravel) {
  const { placedAt, deliverAt, estimate } = order;
  if (deliverAt) return estimate ?? windowFrom(deliverAt);
  if (estimate && !travel.fromCity) return estimate;
  const [first, last] = isFromAnotherTown(order, travel) ? [24 * 60, 30 * 60] : [90, 150];
  return { earliest: after(placedAt, first), latest: after(placedAt, last) };
}

/** When goods should arrive, which is always by day. */
export const arrivalOf = (order: Order, travel: OrderTravel) => inDaytime(soonest(order, travel));

/**
 * When an order should arrive. Food comes at any hour, and so do goods to a door in worlds in which the night has its
 * price.
 */
function arrivalSaid(world: World, order: Order, travel: OrderTravel) {
  const isAtNight = order.fulfilment === 'DELIVERY' && isBroughtAtNight(world);
  return isAtNight || isFoodOrder(world, order) ? soonest(order, travel) : arrivalOf(order, travel);
}

const PAID_AT_ONCE = 30 * 60_000;

/** The shop begins only once the order is paid, so a customer who pays later waits longer. */
function arrivalOncePaid(world: World, order: Order, travel: OrderTravel) {
  const { payment, placedAt, deliverAt, estimate } = order;
  const isPaid = payment === 'PAID';
  const begun = isPaid ? paidAt(world, order) : world.timeIn(0);
  const waited = Date.parse(begun) - Date.parse(placedAt);
  const said = arrivalSaid(world, order, travel);
  if (waited < PAID_AT_ONCE || (deliverAt && (!isPaid || begun < said.latest))) return said;
  const later = (time: string) => after(time, waited / 60_000);
  const isOfGoods = order.items.some(isCarried) && !isFoodOrder(world, order);
  const counted =
    estimate &&
    (isOfGoods
      ? goodsArrival(world, { ...order, from: begun })
      : { earliest: later(estimate.earliest), latest: later(estimate.latest) });
  return arrivalSaid(world, { ...order, placedAt: begun, deliverAt: undefined, estimate: counted }, travel);
}

/** When the goods come as things stand: a rider is at the door within the hour, unless it is far or a time was chosen. */
export function arrivalNow(world: World, order: Order, travel: OrderTravel) {
  const { state, fulfilment, deliverAt, placedAt, changedAt = placedAt } = order;
  const expected = arrivalOncePaid(world, order, travel);
  const isNear = fulfilment === 'DELIVERY' && !deliverAt && !isFromAnotherTown(order, travel);
  const latest = after(changedAt, 60);
  const isSooner = world.timeIn(0) < latest && latest < expected.latest;
  return isNear && isSooner && CARRIED.includes(state) ? { earliest: changedAt, latest } : expected;
}

function trackingOf({ delay }: OrderTravel, late: string) {
  const freshness = { state: 'ON_TRACK', explanation: 'The tracking is up to date.' };
  return { freshness, delay: delay ? { reason: delay, updated_estimate: { latest: late } } : null };
}

/** A parcel's trip from another city, which ends at the pickup point. The parcel's whole way ends with the customer. */
function journeyOf(order: Order, travel: OrderTravel) {
  const { fromCity, delay } = travel;
  if (!fromCity) return null;
  const { placedAt, changedAt = placedAt, collectable } = order;
  const point = pickupPointOf(order)?.name ?? 'your address';
  const isReceived = isFinished(order);
  const hasArrived = collectable || isReceived;
  const arrivedAt = after(placedAt, 14 * 60);
  const estimate = arrivalOf(order, travel);
  return {
    last_recorded_location: {
      text: isReceived ? 'Handed over to you.' : hasArrived ? `At ${point}.` : `On the road from ${fromCity}.`,
    },
    recorded_at: isReceived ? changedAt : hasArrived ? arrivedAt : after(placedAt, 6 * 60),
    previous_facility: { name: `${fromCity} depot` },
    destination_text: `${hasArrived ? 'Its destination was' : 'It goes to'} ${point}.`,
    transport_leg: {
      scheduled_departure_at: after(placedAt, 5 * 60),
      recorded_departure_at: after(placedAt, 6 * 60),
      recorded_arrival_at: hasArrived ? arrivedAt : null,
      estimated_pudo_arrival: estimate,
    },
    transport_delays: delay && !hasArrived ? [{ status: 'OPEN', delay_minutes: 60, text: delay }] : [],
    missed_dispatches: [],
    estimate: { original: estimate, current: estimate, unavailable: false },
    route_changes: { count: 0 },
  };
}

/** The parcels of an order: one from each shop that sends goods, as soon as the order is paid. */
export function parcelsOf(world: World, whole: Order) {
  if (whole.payment !== 'PAID') return [];
  const travel = travelOf(world, whole.id);
  return shopParts(whole).flatMap((part, index) => {
    const { groupId, shop, order } = part;
    const items = part.items.filter(isCarried);
    if (items.length === 0 || isCancelled(order)) return [];
    const { placedAt, changedAt = placedAt } = order;
    const held = travel.held?.[shop.id];
    const status = parcelStatus(part, travel);
    const point = travel.destinations[groupId] === 'DOOR' ? undefined : pickupPointOf(order);
    // After this time, the parcel goes back to its shop.
    const isKept = status === 'READY_FOR_COLLECTION' && world.timeIn(0) < collectBy(order);
    const id = `parcel-${groupId}`;
    const isRequested = travel.inspections.includes(id);
    return {
      package_id: id,
      label: items.map((item) => `${item.quantity} × ${nameWithVariant(item)}`).join(', '),
      merchant: shop.name,
      tracking_number: `${order.number.replace('MRV', 'TRK')}-${index + 1}`,
      status,
      latest_event: { at: changedAt },
      tracking: isFinished(order) ? null : trackingOf(travel, after(arrivalNow(world, order, travel).latest, 90)),
      last_attempt: lastAttempt(status, changedAt),
      hold: held ? { reason: held, next_step: 'Marevo writes to you as soon as you can collect it.' } : null,
      collection: isKept ? { how: 'Bring your delivery PIN.', collect_by: collectBy(order) } : null,
      station: point && !isFinished(order) ? stationView(world, point) : null,
      inspection: isKept
        ? {
            text: 'You may look at the goods at the counter before you take them.',
            eligible: true,
            what_you_may_check: 'That nothing is missing or broken.',
            state: isRequested ? 'REQUESTED' : 'NONE',
            can_request: !isRequested,
          }
        : undefined,
      journey: journeyOf(order, travel),
      estimate: {
        current: isFinished(order) ? null : arrivalNow(world, order, travel),
        at_checkout: arrivalSaid(world, order, travel),
        actual_at: isFinished(order) ? changedAt : null,
      },
      events: [
        { sequence: 1, at: paidAt(world, order), label: 'The shop has the order' },
        ...(status === 'BEING_PREPARED' ? [] : [{ sequence: 2, at: changedAt, label: STATUS_TEXTS[status] ?? status }]),
      ],
    };
  });
}
