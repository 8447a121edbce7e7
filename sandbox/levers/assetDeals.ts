/*
 * Drives a sale of an asset through payment, checks, receipt, problems and payout. Each route
 * first finds its deal, by id or by a test that suits the step, and then hands it to the services
 * that know the rules of a sale.
 */
import { type AssetDeal, type AssetDealStep, assetDealsIn } from '../records/assetDeal';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { confirmReceipt } from '../services/assets/confirmReceipt';
import { canPay, openPayment, payAsAgreed, settlePayment } from '../services/assets/dealPayment';
import { changeDeal, isDone, isRunning, settleDeal } from '../services/assets/deals';
import { canConfirmReceipt } from '../services/assets/dealView';

/** The named deal, or the newest one that fits. */
function dealOf({ world, body }: Call, fits: (deal: AssetDeal) => boolean = () => true): AssetDeal {
  // A named deal skips the fits test, so it may be in a state that does not suit the step. Routes
  // that depend on the state have to look again, as the one for problems does.
  const deal = assetDealsIn(world).find((one) => (body.deal ? one.id === body.deal : fits(one)));
  if (!deal) throw new Refusal(404, 'This world has no such sale.');
  return deal;
}

/**
 * Looking the word up here narrows free input to one of these four; anything else gives undefined
 * and ends in a 400.
 */
const REVIEWED = ['ACCEPTED', 'REJECTED', 'WAIVED', 'PENDING'] as const;

/**
 * The order matters, because the next settlement is the entry after the present one: APPROVED
 * leads to PAYOUT_PENDING. After PAYOUT_COMPLETED there is none, which gives the 409.
 */
const SETTLEMENT = ['PENDING_COMPLETION', 'AWAITING_REVIEW', 'APPROVED', 'PAYOUT_PENDING', 'PAYOUT_COMPLETED'];

export const levers: OpenRoutes = {
  'POST /pay-deal': (call) => payAsAgreed(dealOf(call, canPay)),

  'POST /settle-deal-payment': (call) => {
    const deal = dealOf(call, (one) => openPayment(one) !== undefined);
    settlePayment(deal, text(call.body.state) || 'CAPTURED');
  },

  // Marevo reviews the named step, or with "ALL" each step that is needed or was sent. Without a name, it is the step
  // whose evidence waits.
  'POST /review-deal-check': (call) => {
    const deal = dealOf(call);
    const { step: code, note } = call.body;
    const state = REVIEWED.find((one) => one === (call.body.state ?? 'ACCEPTED'));
    // The last step is left out, so neither "ALL" nor a call without a name touches it. Only its
    // own code reaches it.
    const open = deal.steps.slice(0, -1).filter((step) => !isDone(step));
    const waits = open.find((step) => step.state === 'EVIDENCE_SUBMITTED') ?? open[0];
    // An optional step that is still PENDING is passed over; once something was sent for it, it
    // counts.
    const needed = open.filter((step) => step.required || step.state !== 'PENDING');
    const chosen: AssetDealStep[] =
      code === 'ALL' ? needed : code ? deal.steps.filter((one) => one.code === code) : waits ? [waits] : [];
    if (!state || chosen.length === 0) throw new Refusal(400, 'Name a check of this sale and what becomes of it.');
    for (const step of chosen) Object.assign(step, { state, note: text(note) || undefined });
    changeDeal(deal, {});
  },

  'POST /confirm-deal': (call) => confirmReceipt(dealOf(call, canConfirmReceipt)),

  // The buyer gets back what the seller has not been paid yet.
  'POST /decide-deal-problem': (call) => {
    const deal = dealOf(call, ({ disputeOpen }) => disputeOpen);
    if (!deal.disputeOpen) throw new Refusal(409, 'Nobody has reported a problem with this sale.');
    // Money goes back only if it was captured and the sale still runs. Otherwise the problem is
    // just closed and the settlement stays as it is.
    if (deal.paymentState === 'CAPTURED' && isRunning(deal)) settleDeal(call.world, deal, 'REFUNDED');
    else changeDeal(deal, { disputeOpen: false });
  },

  'POST /settle-deal': (call) => {
    const deal = dealOf(call);
    const next = text(call.body.settlement) || SETTLEMENT[SETTLEMENT.indexOf(deal.settlementState) + 1];
    if (!next) throw new Refusal(409, `Nothing follows ${deal.settlementState} by itself.`);
    settleDeal(call.world, deal, next);
  },
};
