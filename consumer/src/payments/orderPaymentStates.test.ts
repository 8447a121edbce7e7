/*
 * Checks the plain rules that turn a payment summary into decisions: whether a new payment may
 * start, whether the provider still owes an answer, and what to say about a refund. Each rule gets
 * literal values and nothing is drawn or fetched.
 */
import { canStartOrderPayment, checkingOrderPayment, isCardBeingConfirmed } from './orderPaymentStates';
import { returnPaymentStatus } from './returnPaymentStatus';
import { attempt, paymentSummary } from './testing/paymentSummary';

// Only the first two rows may start a payment. The stale row fails by `isCurrent` alone, as its
// empty fields are payable in the first row. `ON_HOLD` is refused because the rule lists the
// statuses that may start, so a new one blocks.
it.each([
  ['nothing was paid yet', {}, true, true],
  ['the last payment failed', { status: 'FAILED' }, true, true],
  ['the summary may be old', {}, false, false],
  ['it is paid', { paid: true }, true, false],
  ['a payment is being confirmed', { status: 'PROCESSING' }, true, false],
  ['the server takes no payment', { can_pay: false }, true, false],
  ['no payment is due', { can_change_method: false }, true, false],
  ['the state is one that this app does not know', { status: 'ON_HOLD' }, true, false],
])('decides whether a payment may start when %s', (_, fields, isCurrent, may) => {
  expect(canStartOrderPayment(paymentSummary(fields), isCurrent)).toBe(may);
});

it('knows what the provider has yet to confirm', () => {
  const checking = ['PROCESSING', 'REQUIRES_ACTION', 'STILL_BEING_CONFIRMED'];
  for (const status of checking) expect(checkingOrderPayment(status)).toBe(true);
  // A missing status is looked up as an empty string, which the list does not hold.
  for (const status of ['SUCCEEDED', 'NOT_STARTED', 'ON_HOLD', undefined])
    expect(checkingOrderPayment(status)).toBe(false);
  // Provider and status must match within one attempt: a waiting MTN attempt beside a failed card
  // one doesn't count.
  expect(isCardBeingConfirmed([attempt({ provider: 'MTN' }), attempt({ provider: 'CARD', status: 'FAILED' })])).toBe(
    false,
  );
  expect(isCardBeingConfirmed([attempt({ provider: 'CARD' })])).toBe(true);
});

it.each([
  ['REFUNDED', 'PAID', 'Money returned'],
  ['REFUNDED', null, 'Refund in progress. Money has not been confirmed as returned.'],
  ['REFUNDABLE', 'QUEUED', 'Refund in progress. Money has not been confirmed as returned.'],
  ['REFUNDABLE', 'FAILED', 'Refund transfer needs checking. Money has not been confirmed as returned.'],
  ['REFUNDABLE', null, 'Refund approved. Money has not been sent yet.'],
  [null, null, null],
])('says of money %s with a payout %s how far the refund is', (money, payout, text) => {
  expect(returnPaymentStatus(money, payout)).toBe(text);
});
