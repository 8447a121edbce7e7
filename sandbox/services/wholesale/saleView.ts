/*
 * Shows a wholesale order from the side of the shop that sells. saleView starts from the shared
 * orderView, takes out the fields meant for the buyer, and adds the shop's money, deadline and
 * possible actions. Apart from the lookups, everything is derived from the order at the time of
 * the call, and nothing here changes it.
 */
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { wholesaleOrdersIn } from '../../records/wholesaleOrder';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { deliveryPrice } from './delivery';
import { money } from './offers';
import { goodsTotal } from './orders';
import { orderView } from './orderView';
import { businessName } from './places';
import { refunded } from './refunds';

/** The orders that a shop gets. A draft is the buyer's alone. */
export const salesOf = (world: World, shopId: string) =>
  wholesaleOrdersIn(world).filter((one) => one.shopId === shopId && one.lifecycle !== 'DRAFT');

/**
 * Drafts and orders of other shops are missing from salesOf, so they get the same 404 as an
 * unknown id.
 */
export function saleById(world: World, shopId: string, id: unknown): WholesaleOrder {
  const order = salesOf(world, shopId).find((one) => one.id === id);
  if (!order) throw new Refusal(404, 'This order does not exist.');
  return order;
}

/**
 * An order that lapsed or was turned down can be taken up again, but not once it has been paid.
 */
export const canReaccept = ({ lifecycle, paid }: WholesaleOrder) =>
  !paid && ['EXPIRED', 'REJECTED', 'PAYMENT_EXPIRED'].includes(lifecycle);

/**
 * Once the payment request is with the provider, the buyer may be paying at that moment, so the
 * shop can't back out.
 */
export const canRejectAccepted = ({ lifecycle, payment }: WholesaleOrder) =>
  lifecycle === 'AWAITING_PAYMENT' && payment?.state !== 'PROVIDER_REQUEST_SENT';

const LABELS: Record<string, string> = {
  AWAITING_REVIEW: 'Waiting for your answer',
  AWAITING_PAYMENT: 'Waiting for payment',
  PAID: 'Paid',
  PROCESSING: 'Packing',
  READY_FOR_DISPATCH: 'Ready to send',
  DISPATCHED: 'On the way',
  AT_PUDO: 'At the pickup point',
};

/** How far an order is, in the words of its shop. */
export function saleLabel({ lifecycle }: WholesaleOrder): string {
  // A state without a label of its own is made readable from its code: PAYMENT_EXPIRED becomes
  // "Payment expired".
  const word = lifecycle.toLowerCase().replace(/_/g, ' ');
  return LABELS[lifecycle] ?? word.charAt(0).toUpperCase() + word.slice(1);
}

const REVIEW_MS = 24 * 3600 * 1000;

/** By when the shop has to answer. */
const reviewEnd = ({ lifecycle, submittedAt }: WholesaleOrder) =>
  lifecycle === 'AWAITING_REVIEW' && submittedAt ? new Date(Date.parse(submittedAt) + REVIEW_MS).toISOString() : null;

/** What a shop gets for an order, without Marevo's commission and a delivery that the shop pays. */
export function sellerMoney(world: World, order: WholesaleOrder) {
  // A delivery price that isn't known yet counts as zero, so the shop's share can still shrink.
  const delivery = order.shopPaysDelivery ? (deliveryPrice(world, order) ?? 0) : 0;
  const proceeds = (value: number) => {
    // The commission is rounded down to a whole amount. For 10,005 it is 1,250.625, so 1,250, and
    // the shop receives 8,755 if it pays no delivery. The share never drops below zero, even when
    // delivery costs more than the goods.
    const commission = Math.floor((value * 12.5) / 100);
    return {
      order_value: money(value),
      commission: money(commission),
      you_receive: money(Math.max(0, value - commission - delivery)),
      basis: order.lifecycle === 'AWAITING_REVIEW' ? 'ESTIMATED' : 'LOCKED',
    };
  };
  const value = goodsTotal(world, order);
  // Only refunds that are agreed to or paid count, not those merely asked for. The commission is
  // worked out again on the reduced value, while delivery is still taken off in full.
  const returned = refunded(order, 'PROCESSING', 'PAID');
  return { ...proceeds(value), ...(returned > 0 && { after_refunds: proceeds(value - returned) }) };
}

/** The handover at a pickup point, which has no status until the goods are there. */
function dropOff({ destination, lifecycle }: WholesaleOrder) {
  // Null means that there is no pickup point at all; an empty object means that the goods aren't
  // at theirs now.
  if (destination?.type !== 'PUDO_STATION') return null;
  return lifecycle === 'AT_PUDO' ? { status: 'RECEIVED' } : {};
}

/** An order as its shop reads it. */
export function saleView(world: World, order: WholesaleOrder) {
  // The underscored names exist only to keep these three fields out of "shared", and so out of the
  // shop's view.
  const {
    payment_review: _,
    approval: __,
    cost_centre: ___,
    delivery,
    ...shared
  } = orderView(world, order, {
    businessId: order.businessId,
    shownId: '',
  });
  return {
    ...shared,
    delivery: { ...delivery, dispatched_at: order.dispatchedAt, pudo_drop_off: dropOff(order) },
    buyer: { business_name: businessName(world, order.businessId) },
    lifecycle_label: saleLabel(order),
    next_steps: order.lifecycle === 'AWAITING_REVIEW' ? ['Check that you have the goods before you accept.'] : [],
    seller_money: sellerMoney(world, order),
    can_reaccept: canReaccept(order),
    can_reject_accepted: canRejectAccepted(order),
    review_expires_at: reviewEnd(order),
  };
}
