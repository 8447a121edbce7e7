/*
 * Turns a payment state into words for the customer. A state that is missing or not in the table
 * gives "Check payment status", so a new state claims neither success nor failure.
 */
import { lookUp } from '@marevo/ui';

const PAYMENT = {
  CREATED: 'Payment not confirmed',
  PENDING: 'Waiting for payment confirmation',
  REQUIRES_ACTION: 'Continue on the secure payment page',
  CAPTURED: 'Payment confirmed',
  FAILED: 'Payment unsuccessful',
  CANCELLED: 'Payment cancelled',
  EXPIRED: 'Payment expired',
  REFUND_PENDING: 'Refund being processed',
  PARTIALLY_REFUNDED: 'Part of the payment refunded',
  REFUNDED: 'Payment refunded',
  REVERSED: 'Payment reversed',
};

/** How far the payment of a vehicle or property is. */
export const motorPaymentLabel = (state?: string | null): string =>
  lookUp(PAYMENT, state ?? '') ?? 'Check payment status';
