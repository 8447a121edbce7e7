/*
 * Builds payment summaries and attempts for tests, each complete by default, so that a test names
 * only the fields it is about. The constants below are partial summaries, meant to be passed as
 * such fields.
 */
import type { OrderPaymentSummary, PaymentAttempt } from '../../records/payments/orderPaymentSummary';

/**
 * With no fields this is an unpaid order that can be paid, with nothing tried yet. Given fields
 * are spread last and win; a given attempts list replaces the empty one.
 */
export function paymentSummary(fields: Partial<OrderPaymentSummary> = {}): OrderPaymentSummary {
  return {
    order_id: 'order-1',
    paid: false,
    can_pay: true,
    can_change_method: true,
    status: 'NOT_STARTED',
    blocked_reason: null,
    amount_due: '95000.00',
    order_total: '95000.00',
    providers: ['MTN', 'AIRTEL'],
    message: 'Pay to have your order prepared.',
    attempts: [],
    ...fields,
  };
}

/**
 * An attempt still being processed, for the same amount as the order above.
 */
export function attempt(fields: Partial<PaymentAttempt> = {}): PaymentAttempt {
  return {
    attempt_id: 'attempt-1',
    provider: 'MTN',
    status: 'PROCESSING',
    amount: '95000.00',
    created_at: '2026-07-01T09:00:00Z',
    ...fields,
  };
}

/** What the server says while the provider has not answered. */
export const PENDING: Partial<OrderPaymentSummary> = {
  status: 'PROCESSING',
  can_pay: false,
  can_change_method: false,
  blocked_reason: 'PAYMENT_PENDING',
  message: 'We are waiting for the payment to be approved.',
  attempts: [attempt()],
};

/** What the server says of an order that was cancelled before anybody paid it. */
export const CLOSED: Partial<OrderPaymentSummary> = {
  can_pay: false,
  can_change_method: false,
  blocked_reason: 'ORDER_NOT_PAYABLE',
  message: 'This order takes no payment.',
};
