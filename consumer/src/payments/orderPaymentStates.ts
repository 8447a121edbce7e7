import type { OrderPaymentSummary, PaymentAttempt } from '../records/payments/orderPaymentSummary';

const CONFIRMING = ['PROCESSING', 'REQUIRES_ACTION', 'STILL_BEING_CONFIRMED'];
const STARTABLE = ['NOT_STARTED', 'FAILED', 'CANCELLED', 'EXPIRED'];

/** The provider has yet to say what became of the payment. */
export const checkingOrderPayment = (status?: string | null): boolean => CONFIRMING.includes(status ?? '');

/** Whether a new payment may begin. `isCurrent`: the summary was just read, and no other read is under way. */
export function canStartOrderPayment(summary: OrderPaymentSummary | null | undefined, isCurrent: boolean): boolean {
  if (!summary || !isCurrent || summary.paid) return false;
  return summary.can_pay && summary.can_change_method && STARTABLE.includes(summary.status);
}

/** The card page of a payment that is being confirmed can be opened again. */
export const isCardBeingConfirmed = (attempts: readonly PaymentAttempt[]): boolean =>
  attempts.some(({ provider, status }) => provider === 'CARD' && checkingOrderPayment(status));

/** Nobody knows yet what became of a payment. */
export const isPaymentPending = ({ paid, blocked_reason }: OrderPaymentSummary): boolean =>
  !paid && blocked_reason === 'PAYMENT_PENDING';

/** The order is paid, or takes no payment any more. */
export const isPaymentOver = ({ paid, blocked_reason }: OrderPaymentSummary): boolean =>
  paid || blocked_reason === 'ORDER_NOT_PAYABLE';
