import type { OrderAudience, OrderState } from './orderStatusLabel';

type OrderWaitingParty = 'MERCHANT' | 'CUSTOMER' | 'DELIVERY' | 'MAREVO';

const WAITS_ON = new Map<string, OrderWaitingParty>([
  ['MERCHANT_NOTIFIED', 'MERCHANT'],
  ['MERCHANT_ACCEPTED', 'MERCHANT'],
  ['PREPARING', 'MERCHANT'],
  ['READY_FOR_PICKUP', 'CUSTOMER'],
  ['CUSTOMER_CONFIRMATION_PENDING', 'CUSTOMER'],
  ['SUBSTITUTION_OFFERED', 'CUSTOMER'],
  ['RIDER_ASSIGNED', 'DELIVERY'],
  ['PICKED_UP', 'DELIVERY'],
  ['OUT_FOR_DELIVERY', 'DELIVERY'],
  ['REDELIVERY_SCHEDULED', 'DELIVERY'],
  ['AWAITING_RIDER_ASSIGNMENT', 'MAREVO'],
  ['DISPUTED', 'MAREVO'],
  ['HELD_FOR_INVESTIGATION', 'MAREVO'],
] satisfies [OrderState, OrderWaitingParty][]);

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
  const party = WAITS_ON.get(state);
  return party ? (OWN_NAME[audience][party] ?? PARTY_NAME[party]) : null;
}
