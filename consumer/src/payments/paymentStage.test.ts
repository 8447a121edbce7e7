/*
 * Checks when a later read of an order proves that the payment sent from this phone has arrived.
 * Each row gives the read before, the read now and what is known of the sent payment, and both
 * reads go through `showsSentPayment` with the real rule for waiting.
 */
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { isPaymentPending as isWaiting } from './orderPaymentStates';
import { showsSentPayment } from './paymentStage';
import { attempt, PENDING, paymentSummary } from './testing/paymentSummary';

type Fields = Partial<OrderPaymentSummary>;

const FAILED: Fields = { status: 'FAILED', attempts: [attempt({ status: 'FAILED' })] };
const SECOND: Fields = { ...PENDING, attempts: [attempt({ attempt_id: 'attempt-2' }), attempt()] };
/**
 * Without an argument the number of earlier tries is unknown, so only a payment that newly waits
 * can count as ours.
 */
const lost = (triesBefore?: number) => ({ isTaken: false, triesBefore });
const taken = (triesBefore: number) => ({ isTaken: true, triesBefore });

// For `lost(0)` and `FAILED`, one try is more than none, but nothing ties it to this phone, so the
// result is false; `taken(0)` makes the same reads true.
it.each<[string, boolean, Fields, Fields, Parameters<typeof showsSentPayment>[1]]>([
  ['one that waits, where none did', true, {}, PENDING, lost()],
  ['none, while an earlier one goes on waiting', false, PENDING, PENDING, lost(1)],
  [
    'one more beside the earlier one, which may be somebody else’s',
    false,
    PENDING,
    { ...SECOND, can_change_method: true },
    lost(1),
  ],
  ['one more, where the server takes no other', true, PENDING, SECOND, lost(1)],
  ['one more that has failed, after a lost answer', false, {}, FAILED, lost(0)],
  ['one more that has failed, after the server had taken ours', true, {}, FAILED, taken(0)],
  ['only that the order is paid', false, {}, { paid: true }, taken(0)],
])('finds a payment that was sent: the server shows %s (%s)', (_, isFound, before, now, sent) => {
  const reads = { before: paymentSummary(before), now: paymentSummary(now), isWaiting };
  expect(showsSentPayment(reads, sent)).toBe(isFound);
});
