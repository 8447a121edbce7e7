export type PaymentKind = 'NOT_STARTED' | 'PENDING' | 'PROCESSING' | 'PAID' | 'FAILED';

/** What a payment state of the platform means to the person who pays. */
export function paymentStatusKind(state?: string | null): PaymentKind {
  if (state == null) return 'NOT_STARTED';
  if (state === 'PAID' || state === 'FAILED') return state;
  return state === 'INTENT_CREATED' || state === 'PROVIDER_REQUEST_SENT' ? 'PENDING' : 'PROCESSING';
}
