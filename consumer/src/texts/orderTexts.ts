import {
  type BadgeTone,
  lookUp,
  ORDER_EXCEPTION_STATES,
  ORDER_STATUS_LABEL,
  ORDER_STEPS,
  type OrderState,
  orderStepReached,
} from '@marevo/ui';

/** For badges and lists. Green, since the customer's main colour is the one of warnings. */
export function orderStateTone(state: string): BadgeTone {
  // Nothing has gone wrong yet: it only waits for an answer.
  if (state === 'SUBSTITUTION_OFFERED') return 'warning';
  return ORDER_EXCEPTION_STATES.has(state) ? 'alert' : 'success';
}

/** "Order #" and the end of the id. */
export const orderNumberText = (orderId: string): string => `Order #${orderId.slice(-8).toUpperCase()}`;

export const ORDER_STATE_LABEL = ORDER_STATUS_LABEL.customer;

/** For lists of orders, and of what each shop sends. */
export const orderStateText = (state: string): string =>
  state === 'RESOLVED_REFUND' ? 'Refund decision recorded' : (lookUp(ORDER_STATE_LABEL, state) ?? 'Check with Marevo');

/** A longer text for each state, for the order's own page. */
export const ORDER_STATUS_COPY: Record<OrderState, string> = {
  NEW: 'Order placed',
  MERCHANT_NOTIFIED: 'Sent to the merchant',
  MERCHANT_ACCEPTED: 'Merchant accepted',
  MERCHANT_REJECTED: 'Merchant could not fill this',
  PREPARING: 'Being prepared',
  READY: 'Ready',
  READY_FOR_PICKUP: 'Ready for pickup',
  AWAITING_RIDER_ASSIGNMENT: 'Finding a delivery partner',
  RIDER_ASSIGNED: 'Delivery Partner assigned',
  PICKED_UP: 'Picked up by the delivery partner',
  OUT_FOR_DELIVERY: 'On its way',
  CUSTOMER_COLLECTED: 'Collected',
  MARKED_DELIVERED: 'Marked delivered',
  CUSTOMER_CONFIRMATION_PENDING: 'Waiting for your confirmation',
  CUSTOMER_CONFIRMED: 'Confirmed',
  SETTLEMENT_ELIGIBLE: 'Delivered',
  PARTIALLY_FULFILLED: 'Partly delivered',
  COMPLETE: 'Complete',
  ITEM_UNAVAILABLE: 'An item is unavailable',
  SUBSTITUTION_OFFERED: 'A substitute was offered',
  CUSTOMER_CANCELLED: 'Cancelled by you',
  CANCELLED: 'Cancelled',
  DELIVERY_FAILED: 'Delivery failed',
  RETURNED_TO_MERCHANT: 'Returned to the merchant',
  REDELIVERY_SCHEDULED: 'Redelivery scheduled',
  DISPUTED: 'Under review',
  HELD_FOR_INVESTIGATION: 'Under review',
  RESOLVED_RELEASE: 'Resolved',
  RESOLVED_REFUND: 'Refunded',
};

export const orderStatusText = (status: string): string => lookUp(ORDER_STATUS_COPY, status) ?? 'Status updating';

export const TIMELINE_STEPS = ORDER_STEPS;

/** The states for which an order shows its status text in place of the steps. */
export const TIMELINE_OFF_TRACK: ReadonlySet<string> = new Set([...ORDER_EXCEPTION_STATES, 'RESOLVED_RELEASE']);

/** The position of the last step reached in `TIMELINE_STEPS`. */
export const timelineReached = (status: string): number => orderStepReached(status) ?? 0;
