import { isOrderState, type OrderState } from './orderStatusLabel';

/** An order's normal journey. */
export const ORDER_STEPS = [
  'Order placed',
  'Merchant confirmed',
  'Being prepared',
  'On its way or ready',
  'Delivered',
  'Complete',
] as const;

/** How far each state has come; null if it is not on the journey. */
const REACHED: Record<OrderState, number | null> = {
  NEW: 0,
  MERCHANT_NOTIFIED: 0,
  MERCHANT_ACCEPTED: 1,
  MERCHANT_REJECTED: null,
  PREPARING: 2,
  READY: 2,
  READY_FOR_PICKUP: 3,
  AWAITING_RIDER_ASSIGNMENT: 3,
  RIDER_ASSIGNED: 3,
  PICKED_UP: 3,
  OUT_FOR_DELIVERY: 3,
  CUSTOMER_COLLECTED: 4,
  MARKED_DELIVERED: 4,
  CUSTOMER_CONFIRMATION_PENDING: 4,
  CUSTOMER_CONFIRMED: 4,
  SETTLEMENT_ELIGIBLE: 4,
  PARTIALLY_FULFILLED: 4,
  COMPLETE: 5,
  ITEM_UNAVAILABLE: null,
  SUBSTITUTION_OFFERED: null,
  CUSTOMER_CANCELLED: null,
  CANCELLED: null,
  DELIVERY_FAILED: null,
  RETURNED_TO_MERCHANT: null,
  REDELIVERY_SCHEDULED: null,
  DISPUTED: null,
  HELD_FOR_INVESTIGATION: null,
  RESOLVED_RELEASE: null,
  RESOLVED_REFUND: null,
};

/** The position in `ORDER_STEPS`; null for a state that is not on the journey, or newer than this app. */
export const orderStepReached = (state: string): number | null => (isOrderState(state) ? REACHED[state] : null);
