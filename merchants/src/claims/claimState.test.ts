/*
 * Checks that the status text of a problem and its group fit together, so that nothing still to be
 * decided or paid ends up among the past ones. Each case is read as the buyer sees it.
 */
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { claimGroups, claimStatusText } from './claimState';

/**
 * Closed with a refund unless a case says otherwise, so cases without one must set refund_id to
 * null. The cast allows the other fields to be absent.
 */
const closed = (fields: Partial<WholesaleClaim>) =>
  ({ status: 'CLOSED', refund_id: 'f1', ...fields }) as WholesaleClaim;

it.each([
  ['Refund sent', closed({ payout_status: 'PAID' }), 'past'],
  ['Refund not approved', closed({ refund_status: 'REJECTED', payout_status: 'FAILED' }), 'past'],
  ['Refund transfer needs attention', closed({ refund_status: 'POSTED', payout_status: 'FAILED' }), 'waiting'],
  ['Refund requested — not yet sent', closed({ refund_status: 'REQUESTED' }), 'waiting'],
  ['Refund approved — transfer not confirmed', closed({ refund_status: 'POSTED' }), 'waiting'],
  ['Report withdrawn', closed({ status: 'WITHDRAWN', refund_id: null }), 'past'],
  ['Closed without refund', closed({ refund_id: null, outcome: 'ACCEPTED_NO_REFUND' }), 'past'],
  ['Report closed', closed({ refund_id: null }), 'past'],
  ['Marevo is reviewing', closed({ status: 'ESCALATED', refund_id: null }), 'waiting'],
] as const)('"%s" tells where a problem stands', (text, claim, group) => {
  expect(claimStatusText(claim, 'BUYER')).toBe(text);
  expect(claimGroups([claim])[group]).toEqual([claim]);
});
