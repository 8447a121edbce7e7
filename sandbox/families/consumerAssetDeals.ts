import { type AssetDeal, assetDealsIn } from '../records/assetDeal';
import { numberFrom } from '../records/idOf';
import { newId } from '../records/newId';
import type { Call, Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { AskedEachTime } from '../server/requestKeys';
import { confirmReceipt } from '../services/assets/confirmReceipt';
import { payDeal, paymentView } from '../services/assets/dealPayment';
import { changeDeal, findDeal, isDone, isRunning, RECEIPT, withdrawDeal } from '../services/assets/deals';
import { dealCheckout, dealPage, dealSummary } from '../services/assets/dealView';
import { listingOf } from '../services/assets/listings';
import { sideOf } from '../services/assets/sides';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { checkVersion } from '../services/version';

const PROBLEMS = [
  'HANDOVER',
  'OWNERSHIP_DISPUTE',
  'VEHICLE_CONDITION',
  'PROPERTY_DOCUMENTATION',
  'FAILED_COMPLETION',
  'FRAUD_REPORT',
  'DEAL_DISPUTE',
];

/** Evidence for one step of the sale, which Marevo then reviews. */
function submitEvidence(deal: AssetDeal, { params, body }: Call): void {
  const step = deal.steps.find(({ code }) => code === params.step && code !== RECEIPT);
  if (!step) throw new Refusal(404, 'This sale has no such check.');
  if (body.confirm !== true) throw new Refusal(400, 'Confirm what you send first.');
  checkVersion(deal, body.expected_version);
  if (!isRunning(deal) || deal.disputeOpen || deal.completionApprovedAt || isDone(step)) {
    throw new Refusal(409, 'This check takes no evidence now.');
  }
  const hasPicture = text(record(body.document).data) !== '';
  if (!hasPicture && step.code !== 'TEST_DRIVE') throw new Refusal(400, 'Add a photo of the evidence.');
  Object.assign(step, { state: 'EVIDENCE_SUBMITTED', note: text(body.note) || undefined });
  changeDeal(deal, {});
}

/** The sales of vehicles and property in which the customer takes part, from the price to the seller's money. */
export const family: Family = {
  base: '/consumer/assets/deals',
  signedIn: customerRoutes({
    'GET /': ({ world, query }, { customerId }) => ({
      deals: assetDealsIn(world)
        .filter((deal) => sideOf({ buyerId: deal.buyerId, listing: listingOf(world, deal) }, customerId))
        .map((deal) => dealSummary(world, deal))
        .filter(({ vertical }) => !query.vertical || vertical === query.vertical),
    }),
    'GET /:deal': ({ world, params }, { customerId }) => {
      const { deal, side } = findDeal(world, customerId, params.deal);
      return dealPage(world, deal, side);
    },
    'GET /:deal/checkout': ({ world, params }, { customerId }) => {
      const { deal, side } = findDeal(world, customerId, params.deal);
      return dealCheckout(world, deal, side);
    },

    'POST /:deal/pay': ({ world, params, body }, { customerId }, { assistance }) => {
      const { deal, side } = findDeal(world, customerId, params.deal);
      if (side !== 'BUYER') throw new Refusal(403, 'Only the buyer pays.');
      return new AskedEachTime(paymentView(payDeal(deal, body, assistance !== undefined)));
    },
    'GET /:deal/payments/:payment': ({ world, params }, { customerId }) => {
      const { deal } = findDeal(world, customerId, params.deal);
      const payment = deal.payments.find(({ id }) => id === params.payment);
      if (!payment) throw new Refusal(404, 'This payment does not exist.');
      return paymentView(payment);
    },

    'POST /:deal/milestones/:step': (call, { customerId }) =>
      submitEvidence(findDeal(call.world, customerId, call.params.deal).deal, call),
    'POST /:deal/confirm-receipt': ({ world, params, body }, { customerId }) => {
      const { deal, side } = findDeal(world, customerId, params.deal);
      if (side !== 'BUYER') throw new Refusal(403, 'Only the buyer confirms the receipt.');
      if (body.confirm !== true) throw new Refusal(400, 'Confirm the receipt first.');
      checkVersion(deal, body.expected_version);
      confirmReceipt(deal);
    },
    'POST /:deal/dispute': ({ world, params, body }, { customerId }) => {
      const { deal } = findDeal(world, customerId, params.deal);
      if (!PROBLEMS.includes(text(body.kind)) || !text(body.description)) throw new Refusal(400, 'Say what happened.');
      const isHeld = deal.paymentState === 'CAPTURED' && isRunning(deal);
      changeDeal(deal, { disputeOpen: true, ...(isHeld && { settlementState: 'DISPUTED' }) });
      return { caseId: `CASE-${numberFrom(newId('case'))}` };
    },
    'POST /:deal/withdraw': ({ world, params, body }, { customerId }) => {
      const { deal } = findDeal(world, customerId, params.deal);
      if (!text(body.reason)) throw new Refusal(400, 'Say why you want to cancel.');
      if (!isRunning(deal) || deal.disputeOpen) throw new Refusal(409, 'This can no longer be cancelled.');
      if (deal.payments.length > 0) throw new Refusal(409, 'A payment has begun. Report a problem instead.');
      withdrawDeal(world, deal);
    },
  }),
};
