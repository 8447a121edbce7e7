/*
 * Turns the settlement, refund and payment states of a sale into the short texts people read.
 * Settlement and refund states without a text of their own get a fallback that promises nothing.
 * The one-line summary weighs both states and the deal's dates, and borrows the labels where no
 * wording of its own applies.
 */
import { lookUp } from '@marevo/ui';
import type { AssetDealMoney } from '../../records/assets/AssetDeal';
import { motorPaymentLabel } from '../../texts/motorPaymentLabel';

export { motorPaymentLabel };

const SETTLEMENT = {
  NOT_ELIGIBLE: 'Not ready for seller payment',
  PENDING_COMPLETION: 'Complete the vehicle checks',
  AWAITING_REVIEW: 'Waiting for Marevo review',
  APPROVED: 'Completion approved — seller payment not confirmed',
  SUSPENDED: 'Release suspended',
  PAYOUT_PENDING: 'Seller payment being processed',
  PAYOUT_FAILED: 'Seller payment needs attention',
  PAYOUT_COMPLETED: 'Seller payment confirmed',
  REFUND_PENDING: 'Refund being processed',
  REFUNDED: 'Refund confirmed',
  DISPUTED: 'Problem under review',
};

export const motorSettlementLabel = (state?: string | null): string =>
  lookUp(SETTLEMENT, state ?? '') ?? 'Check settlement status';

const REFUND = { SUCCEEDED: 'Refund sent', FAILED: 'Refund attempt failed' };

export const motorRefundLabel = (state?: string | null): string =>
  lookUp(REFUND, state ?? '') ?? 'Refund not yet confirmed';

/** Where a sale stands, in one line. What needs somebody's care comes first. */
export function motorSaleSummary(deal: AssetDealMoney): string {
  const { payment_state: payment, settlement_state: settlement } = deal;
  if (deal.dispute_open || isOneOf(settlement, 'DISPUTED', 'SUSPENDED')) return 'Marevo is checking a problem';
  // Tested before the withdrawal, so a stopped sale whose money went back reads "Buyer refunded".
  if (settlement === 'REFUNDED' || payment === 'REFUNDED') return 'Buyer refunded';
  if (deal.withdrawn_at) return 'Sale stopped';
  if (isOneOf(payment, 'REFUND_PENDING', 'PARTIALLY_REFUNDED', 'REVERSED') || settlement === 'REFUND_PENDING') {
    return 'Payment needs checking';
  }
  if (settlement === 'PAYOUT_FAILED') return 'Seller payment needs checking';
  // The payout outranks the dates and the payment below: CAPTURED with PAYOUT_PENDING and a
  // closed_at gives "Seller payment being processed", not "Sale closed".
  if (isOneOf(settlement, 'PAYOUT_PENDING', 'PAYOUT_COMPLETED')) return motorSettlementLabel(settlement);
  if (deal.completion_approved_at) return 'Sale approved — seller payment not yet confirmed';
  if (deal.closed_at) return 'Sale closed';
  return payment === 'CAPTURED' ? 'Buyer has paid Marevo' : motorPaymentLabel(payment);
}

/**
 * A missing state matches none of those listed, so the summary moves on to its next test.
 */
const isOneOf = (state: string | null | undefined, ...states: string[]) => states.includes(state ?? '');
