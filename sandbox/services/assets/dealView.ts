/*
 * Turns a deal into what lists, its own page and the checkout show, without changing it. Stage and
 * hold are derived from the payment, the steps and the money moves on each call, so they cannot
 * drift from the deal. The checkout also asks the payment rules what is possible now, and offers
 * actions to the buyer alone.
 */
import type { AssetDeal } from '../../records/assetDeal';
import { shoppersIn } from '../../records/shopper';
import type { World } from '../../server/World';
import { canPay, paymentMethods } from './dealPayment';
import { allocationOf, isDone, isRunning, RECEIPT } from './deals';
import { listingOf } from './listings';
import type { Side } from './sides';

/** What the deal waits for. */
function stageOf(deal: AssetDeal): string {
  // The order matters: a withdrawn or closed deal must say so before its payment or open steps are
  // considered.
  if (deal.withdrawnAt) return 'WITHDRAWN';
  if (deal.closedAt) return 'CLOSED';
  if (deal.paymentState !== 'CAPTURED') return 'PAYMENT';
  // Optional steps are passed over. With DOCUMENT_CHECK accepted and the optional TEST_DRIVE still
  // pending, a vehicle's stage is INSPECTION_REPORT; COMPLETION means that no required step is
  // left.
  return deal.steps.find((step) => step.required && !isDone(step))?.code ?? 'COMPLETION';
}

const holdOf = ({ paymentState, moves }: AssetDeal) => {
  if (paymentState !== 'CAPTURED') return 'NONE';
  // A payout that failed or a refund merely requested releases nothing; one move that succeeded is
  // enough.
  return moves.some(({ state }) => state === 'SUCCEEDED') ? 'RELEASED' : 'HELD';
};

/**
 * Shared by the list and the page, so that both report the same states under the same names.
 */
const statesOf = (deal: AssetDeal) => ({
  payment_state: deal.paymentState,
  settlement_state: deal.settlementState,
  dispute_open: deal.disputeOpen,
  completion_approved_at: deal.completionApprovedAt,
  closed_at: deal.closedAt,
  withdrawn_at: deal.withdrawnAt,
});

/** A deal as lists show it. */
export function dealSummary(world: World, deal: AssetDeal) {
  const { title, vertical } = listingOf(world, deal);
  return {
    deal_id: deal.id,
    vertical,
    listing: { title },
    stage: stageOf(deal),
    agreed_price: deal.agreedPrice,
    hold_state: holdOf(deal),
    milestones: deal.steps.map(({ required, state }) => ({ required, state })),
    ...statesOf(deal),
  };
}

/** A deal as one of its sides follows it. */
export const dealPage = (world: World, deal: AssetDeal, role: Side) => ({
  deal: {
    deal_id: deal.id,
    vertical: listingOf(world, deal).vertical,
    version: deal.version,
    moneyMoves: deal.moves,
    ...statesOf(deal),
  },
  role,
  allocation: allocationOf(deal),
  steps: deal.steps,
});

/** The buyer may say that all was handed over. */
export const canConfirmReceipt = (deal: AssetDeal): boolean =>
  isRunning(deal) &&
  !deal.disputeOpen &&
  deal.paymentState === 'CAPTURED' &&
  deal.steps.every((step) => (step.code === RECEIPT ? !isDone(step) : !step.required || isDone(step)));

/** What may be paid or confirmed now. */
export function dealCheckout(world: World, deal: AssetDeal, role: Side) {
  const { title, vertical } = listingOf(world, deal);
  // The phone is the buyer's even when the seller looks, because its networks decide which ways of
  // paying are offered.
  const methods = paymentMethods(deal, shoppersIn(world).get(deal.buyerId)?.phone);
  // `payDeal` puts new payments in front, so the first one is the latest.
  const [latest] = deal.payments;
  // The seller sees the same figures, but both permissions below stay false for them.
  const isBuyer = role === 'BUYER';
  return {
    title,
    agreedPrice: deal.agreedPrice,
    currency: deal.currency,
    paymentState: deal.paymentState,
    settlementState: deal.settlementState,
    payInApp: methods ? { methods } : null,
    [vertical === 'MOTORS' ? 'motor' : 'property']: {
      version: deal.version,
      closed: !isRunning(deal),
      dispute: deal.disputeOpen,
      canPay: isBuyer && canPay(deal),
      canConfirmReceipt: isBuyer && canConfirmReceipt(deal),
      legacyPolicy: deal.legacyPolicy,
      latestPayment: latest && { id: latest.id, rail: latest.rail, state: latest.state },
      releaseAt: deal.releaseAt ?? undefined,
      refundMoves: deal.moves.filter(({ purpose }) => purpose === 'BUYER_REFUND'),
    },
  };
}
