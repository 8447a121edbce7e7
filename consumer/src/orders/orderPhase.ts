import { isOrderState, type OrderState } from '@marevo/ui';

export type OrderPhase = 'needs-you' | 'issue' | 'past' | 'active';

const PHASE: Record<OrderState, OrderPhase> = {
  NEW: 'active',
  MERCHANT_NOTIFIED: 'active',
  MERCHANT_ACCEPTED: 'active',
  MERCHANT_REJECTED: 'past',
  PREPARING: 'active',
  READY: 'active',
  READY_FOR_PICKUP: 'active',
  AWAITING_RIDER_ASSIGNMENT: 'active',
  RIDER_ASSIGNED: 'active',
  PICKED_UP: 'active',
  OUT_FOR_DELIVERY: 'active',
  CUSTOMER_COLLECTED: 'past',
  MARKED_DELIVERED: 'past',
  CUSTOMER_CONFIRMATION_PENDING: 'needs-you',
  CUSTOMER_CONFIRMED: 'past',
  SETTLEMENT_ELIGIBLE: 'past',
  PARTIALLY_FULFILLED: 'issue',
  COMPLETE: 'past',
  ITEM_UNAVAILABLE: 'issue',
  SUBSTITUTION_OFFERED: 'needs-you',
  CUSTOMER_CANCELLED: 'past',
  CANCELLED: 'past',
  DELIVERY_FAILED: 'issue',
  RETURNED_TO_MERCHANT: 'past',
  REDELIVERY_SCHEDULED: 'issue',
  DISPUTED: 'issue',
  HELD_FOR_INVESTIGATION: 'issue',
  RESOLVED_RELEASE: 'past',
  RESOLVED_REFUND: 'past',
};

/** How a customer's list of orders groups them. */
export const orderPhase = (state: string): OrderPhase => (isOrderState(state) ? PHASE[state] : 'active');

/** An order waits for its customer's answer, or has gone wrong. */
export const needsCustomer = (phase: OrderPhase): boolean => phase === 'needs-you' || phase === 'issue';
