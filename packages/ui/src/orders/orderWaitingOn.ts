import { isOrderState, type OrderAudience, type OrderState } from './orderStatusLabel';

type OrderWaitingParty = 'MERCHANT' | 'CUSTOMER' | 'DELIVERY' | 'MAREVO';

const WAITS_ON: Record<OrderState, OrderWaitingParty | null> = {
  NEW: null,
  MERCHANT_NOTIFIED: 'MERCHANT',
  MERCHANT_ACCEPTED: 'MERCHANT',
  MERCHANT_REJECTED: null,
  PREPARING: 'MERCHANT',
  READY: null,
  READY_FOR_PICKUP: 'CUSTOMER',
  AWAITING_RIDER_ASSIGNMENT: 'MAREVO',
  RIDER_ASSIGNED: 'DELIVERY',
  PICKED_UP: 'DELIVERY',
  OUT_FOR_DELIVERY: 'DELIVERY',
  CUSTOMER_COLLECTED: null,
  MARKED_DELIVERED: null,
  CUSTOMER_CONFIRMATION_PENDING: 'CUSTOMER',
  CUSTOMER_CONFIRMED: null,
  SETTLEMENT_ELIGIBLE: null,
  PARTIALLY_FULFILLED: null,
  COMPLETE: null,
  ITEM_UNAVAILABLE: null,
  SUBSTITUTION_OFFERED: 'CUSTOMER',
  CUSTOMER_CANCELLED: null,
  CANCELLED: null,
  DELIVERY_FAILED: null,
  RETURNED_TO_MERCHANT: null,
  REDELIVERY_SCHEDULED: 'DELIVERY',
  DISPUTED: 'MAREVO',
  HELD_FOR_INVESTIGATION: 'MAREVO',
  RESOLVED_RELEASE: null,
  RESOLVED_REFUND: null,
};

const PARTY_NAME: Record<OrderWaitingParty, string> = {
  MERCHANT: 'the merchant',
  CUSTOMER: 'the customer',
  DELIVERY: 'the Delivery Partner',
  MAREVO: 'Marevo',
};

const OWN_NAME: Record<OrderAudience, Partial<Record<OrderWaitingParty, string>>> = {
  customer: { CUSTOMER: 'you' },
  merchant: { MERCHANT: 'you' },
  staff: { MAREVO: 'Operations' },
  public: {},
};

/** Who has to act next, as the audience calls them; null when the order waits on nobody. */
export function orderWaitingOn(state: string, audience: OrderAudience): string | null {
  const party = isOrderState(state) && WAITS_ON[state];
  return party ? (OWN_NAME[audience][party] ?? PARTY_NAME[party]) : null;
}
