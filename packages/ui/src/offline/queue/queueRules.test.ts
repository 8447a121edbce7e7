/*
 * Checks the pure rules that turn one list of records into the next, and the wait between tries,
 * without storage, network or timers. `record` makes a fresh pending record, so each case spells
 * out just what differs from that.
 */
import { NetworkUnavailableError, RequestTimeoutError } from '../../network/networkErrors';
import { nextBackoffDelayMs } from './nextBackoffDelayMs';
import type { OfflineAction } from './offlineAction';
import { afterOutcome, afterRetry, failureOutcome, isExpired, nextToSend } from './queueRules';

const record = (id: string, more: Partial<OfflineAction> = {}): OfflineAction => ({
  id,
  action: { kind: 'MARK_READ', conversationId: id },
  queuedAt: 0,
  status: 'PENDING',
  error: null,
  ...more,
});
const failed = record('failed', { status: 'FAILED', error: 'Chat closed' });
const preference = record('preference', { action: { kind: 'SET_LOCAL_PREFERENCE', key: 'sound', value: true } });

// "Oldest" means first in the list: the search goes by position, and the records here all have the
// same `queuedAt`.
it.each([
  ['the oldest', [record('a'), record('b')], 'a'],
  ['no failed one', [failed, record('b')], 'b'],
  ['none that nobody can send', [preference, record('b')], 'b'],
  ['nothing', [failed, preference], undefined],
])('sends %s', (_, records, id) => {
  // Only `MARK_READ` counts as sendable here, so the pending preference is passed over and doesn't
  // hold up what stands behind it.
  expect(nextToSend(records, (kind) => kind === 'MARK_READ')?.id).toBe(id);
});

it.each([
  ['taken by the server', undefined, []],
  ['without connection', new NetworkUnavailableError(), [record('a')]],
  ['refused', new Error('Chat closed'), [record('a', { status: 'FAILED', error: 'Chat closed' })]],
  ['refused without a reason', 'no', [record('a', { status: 'FAILED', error: 'Failed to send' })]],
  [
    'out of time',
    new RequestTimeoutError(true),
    [record('a', { status: 'FAILED', error: new RequestTimeoutError(true).message })],
  ],
])('%s', (_, error, left) => {
  const outcome = error === undefined ? ({ result: 'sent' } as const) : failureOutcome(error);
  expect(afterOutcome([record('a'), failed], 'a', outcome)).toEqual([...left, failed]);
  // Here `a` was discarded while it was being sent. No id matches, so whatever the outcome,
  // nothing is put back.
  expect(afterOutcome([failed], 'a', outcome)).toEqual([failed]);
});

test('a retried record is pending again', () => {
  expect(afterRetry([failed, record('b')], 'failed')).toEqual([record('failed'), record('b')]);
});

test('a PIN is dropped after twelve hours', () => {
  const action = { kind: 'HANDOFF_VERIFY', orderId: 'o', pin: '0417', latitude: 0, longitude: 0 } as const;
  const withPin = record('pin', { action: { ...action, offlineCapturedAt: '2026-03-01T09:05:00Z' } });
  // Age counts from `queuedAt`, which is 0 here, and not from `offlineCapturedAt`. Exactly
  // 43,200,000 ms is still allowed; one more is too old.
  expect([isExpired(withPin, 43_200_000), isExpired(withPin, 43_200_001)]).toEqual([false, true]);
  expect(isExpired(record('a'), 43_200_001)).toBe(false);
});

// The shortest wait doubles from 2000 ms: seven failures give 2000 × 2^7 = 256,000, while eight
// would give 512,000 and are held at 300,000. A count of 1.9 is taken as 1, and -1 as 0. Chance
// adds up to 1999 ms on top.
it.each([
  [-1, 2000, 3999],
  [0, 2000, 3999],
  [1.9, 4000, 5999],
  [7, 256_000, 257_999],
  [8, 300_000, 301_999],
  [5000, 300_000, 301_999],
])('after %d failures waits for %d to %d ms', (failures, shortest, longest) => {
  expect(nextBackoffDelayMs(failures, { random: () => 0 })).toBe(shortest);
  expect(nextBackoffDelayMs(failures, { random: () => 0.99999 })).toBe(longest);
});
