/** What a customer sees of a payment. */
type PaymentDisplay = keyof typeof PAYMENT_COPY;

export const PAYMENT_COPY = {
  PROMPT_SENT: 'Check your phone or the card payment page.',
  PROCESSING: 'Your payment is processing. You do not need to pay again.',
  PAID: 'Paid. Thank you.',
  FAILED: 'The payment did not go through. No successful payment is recorded.',
};

/** @public */
export function paymentDisplay(state: string): PaymentDisplay {
  if (state === 'PAID' || state === 'FAILED') return state;
  return state === 'INTENT_CREATED' || state === 'PROVIDER_REQUEST_SENT' ? 'PROMPT_SENT' : 'PROCESSING';
}

/** Stands below "Continue to payment", as long as that can be tapped: many tap it only to see the ways to pay. */
export const MAKES_ORDER = "This makes the order. You can't add to it later.";

/** For agents, who can't send a payment link. */
export const OTHERS_CAN_PAY = 'In the customer’s own Marevo app, somebody else can pay.';

export const BUYER_PROTECTION_COPY =
  'Marevo holds your payment and pays the merchant only after you confirm the handover with your delivery PIN.';

/** For an order whose delivery PIN is not kept on this phone. */
export const PIN_MISSING_COPY =
  'The delivery PIN is only shown on the device you ordered from, so it is not on this device. If you still have that phone, open this order there. If not, open Help > Contact support before the delivery arrives: support confirms it is you and arranges the handover.';
