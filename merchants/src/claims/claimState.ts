/*
 * Turns the raw fields of a problem into what the cards show: its kind, its status text, and
 * whether it is waiting or past. These are plain functions of the claim without shared state. The
 * grouping and the status text read the same status and refund fields separately, so a new status
 * has to be given its place in both.
 */
import type { WholesaleClaim } from '../records/WholesaleClaim';

export type ClaimSide = 'BUYER' | 'SELLER';

/**
 * Keyed by plain string, so a kind that is not listed gives undefined and claimKindText falls back
 * to "Order problem".
 */
const KIND_TEXT: Record<string, string> = {
  SHORT_SHIPMENT: 'Missing goods',
  DAMAGED: 'Damaged goods',
  WRONG_ITEM: 'Wrong goods',
  MISSING_PACKAGE: 'Missing package',
  REJECTED: 'Rejected goods',
  QUANTITY_MISMATCH: 'Wrong quantity',
  DELIVERY_DISPUTE: 'Delivery / order problem',
};

export const claimKindText = ({ kind }: WholesaleClaim): string => KIND_TEXT[kind] ?? 'Order problem';

/** Somebody still has to decide. */
export const claimOpen = ({ status }: WholesaleClaim): boolean =>
  ['OPEN', 'SUPPLIER_DISPUTED', 'ESCALATED'].includes(status);

/**
 * Null counts as 0. Text that is no number gives NaN, which is not above 0 either, so both mean
 * that no money is asked for.
 */
export const hasAmount = ({ amount_claimed }: WholesaleClaim): boolean => Number(amount_claimed ?? 0) > 0;

/** The problem is decided, but the money hasn't arrived yet. */
const isRefundMoving = (claim: WholesaleClaim): boolean =>
  !claimOpen(claim) && !!claim.refund_id && claim.payout_status !== 'PAID' && claim.refund_status !== 'REJECTED';

/** Open problems come before refunds on their way; what is over stands apart. */
export function claimGroups(claims: readonly WholesaleClaim[]) {
  const open = claims.filter(claimOpen);
  const moving = claims.filter(isRefundMoving);
  // No problem is in two groups or in none: a moving refund requires a closed problem, and past
  // takes what is neither open nor moving.
  return {
    waiting: [...open, ...moving],
    past: claims.filter((claim) => !claimOpen(claim) && !isRefundMoving(claim)),
  };
}

/** Where a problem stands. */
export function claimStatusText(claim: WholesaleClaim, side: ClaimSide): string {
  const { status, refund_id, refund_status, payout_status, outcome } = claim;
  if (status === 'OPEN') return side === 'SELLER' ? 'Needs your answer' : 'Waiting for shop';
  if (status === 'SUPPLIER_DISPUTED') return 'Shop disagrees';
  if (status === 'ESCALATED') return 'Marevo is reviewing';
  if (status === 'WITHDRAWN') return 'Report withdrawn';
  // The order decides here: a payout made comes first, then a refusal, then a failed transfer. A
  // refund that is REJECTED with a payout that FAILED reads "Refund not approved", as no transfer
  // is to be expected.
  if (refund_id) {
    if (payout_status === 'PAID') return 'Refund sent';
    if (refund_status === 'REJECTED') return 'Refund not approved';
    if (payout_status === 'FAILED') return 'Refund transfer needs attention';
    return refund_status === 'POSTED' ? 'Refund approved — transfer not confirmed' : 'Refund requested — not yet sent';
  }
  if (outcome === 'REJECTED') return 'Report declined';
  return outcome === 'ACCEPTED_NO_REFUND' ? 'Closed without refund' : 'Report closed';
}
