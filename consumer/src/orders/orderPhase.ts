import type { OrderState } from '@marevo/ui';

export type OrderPhase = 'needs-you' | 'issue' | 'past' | 'active';

const PHASE = new Map<string, OrderPhase>([
  ['SUBSTITUTION_OFFERED', 'needs-you'],
  ['CUSTOMER_CONFIRMATION_PENDING', 'needs-you'],
  ['ITEM_UNAVAILABLE', 'issue'],
  ['DELIVERY_FAILED', 'issue'],
  ['REDELIVERY_SCHEDULED', 'issue'],
  ['DISPUTED', 'issue'],
  ['HELD_FOR_INVESTIGATION', 'issue'],
  ['PARTIALLY_FULFILLED', 'issue'],
  ['CUSTOMER_COLLECTED', 'past'],
  ['MARKED_DELIVERED', 'past'],
  ['CUSTOMER_CONFIRMED', 'past'],
  ['SETTLEMENT_ELIGIBLE', 'past'],
  ['COMPLETE', 'past'],
  ['CUSTOMER_CANCELLED', 'past'],
  ['CANCELLED', 'past'],
  ['RESOLVED_RELEASE', 'past'],
  ['RESOLVED_REFUND', 'past'],
  ['RETURNED_TO_MERCHANT', 'past'],
  ['MERCHANT_REJECTED', 'past'],
] satisfies [OrderState, OrderPhase][]);

/** How a customer's list of orders groups them. */
export const orderPhase = (state: string): OrderPhase => PHASE.get(state) ?? 'active';
