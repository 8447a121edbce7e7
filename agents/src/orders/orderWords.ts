import { codeWords, orderStatusLabel, paymentStatusKind } from '@marevo/ui';

/** How an order stands, in the words of its own page. */
export const stateWords = (state: string): string => orderStatusLabel(state, 'public');

/** How the payment of an order stands. */
export function paymentWords(payment: string): string {
  if (payment === 'PAID') return 'Paid';
  if (payment === 'AWAITING_PAYMENT') return 'Not paid yet';
  return paymentStatusKind(payment) === 'PENDING' ? 'Waiting for approval' : `Payment ${codeWords(payment)}`;
}
