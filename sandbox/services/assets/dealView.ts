import type { AssetDeal } from '../../records/assetDeal';
import type { World } from '../../server/World';
import { isRunning } from './deals';
import { listingOf } from './listings';

const isDone = ({ state }: { state: string }) => state === 'ACCEPTED' || state === 'WAIVED';

/** What the deal waits for. */
function stageOf(deal: AssetDeal): string {
  if (deal.withdrawnAt) return 'WITHDRAWN';
  if (!isRunning(deal)) return 'CLOSED';
  if (deal.paymentState !== 'CAPTURED') return 'PAYMENT';
  return deal.steps.find((step) => step.required && !isDone(step))?.code ?? 'COMPLETION';
}

const holdOf = ({ paymentState, moves }: AssetDeal) => {
  if (paymentState !== 'CAPTURED') return 'NONE';
  return moves.some(({ state }) => state === 'SUCCEEDED') ? 'RELEASED' : 'HELD';
};

/** A deal as lists show it. */
export function dealSummary(world: World, deal: AssetDeal) {
  const { title, vertical } = listingOf(world, deal);
  return {
    deal_id: deal.id,
    vertical,
    listing: { title },
    stage: stageOf(deal),
    agreed_price: deal.agreedPrice,
    payment_state: deal.paymentState,
    settlement_state: deal.settlementState,
    hold_state: holdOf(deal),
    milestones: deal.steps.map(({ required, state }) => ({ required, state })),
    dispute_open: deal.disputeOpen,
    completion_approved_at: deal.completionApprovedAt,
    closed_at: deal.closedAt,
    withdrawn_at: deal.withdrawnAt,
  };
}
