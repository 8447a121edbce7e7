import { type AssetDeal, assetDealsIn } from '../../records/assetDeal';
import { assetOffersIn } from '../../records/assetOffer';
import { assetVisitsIn } from '../../records/assetVisit';
import type { World } from '../../server/World';
import { canPay, openPayment } from '../assets/dealPayment';
import { isRunning } from '../assets/deals';
import { canConfirmReceipt } from '../assets/dealView';
import { listingOf } from '../assets/listings';
import type { Side } from '../assets/sides';
import type { Waiting } from './Waiting';

const MINUTE = 60;

/** From whom the answer to this side's question comes, and to whom it goes. */
function answering(world: World, about: { listingId: string; buyerId: string }, side: Side) {
  const { buyerId } = about;
  const sellerId = listingOf(world, about).seller.id;
  return side === 'BUYER' ? { from: sellerId, to: buyerId } : { from: buyerId, to: sellerId };
}

/** What follows in a sale: the buyer pays and confirms, and Marevo looks at the rest. */
function next(world: World, deal: AssetDeal): Waiting[] {
  const body = { deal: deal.id };
  const stage = deal.version;
  const buyer = answering(world, deal, 'SELLER');
  if (openPayment(deal)) return [{ lever: 'settle-deal-payment', body, stage }];
  if (deal.disputeOpen) return [{ lever: 'decide-deal-problem', body, stage, seconds: MINUTE }];
  if (canPay(deal)) return [{ lever: 'pay-deal', body, stage, ...buyer }];
  if (canConfirmReceipt(deal)) return [{ lever: 'confirm-deal', body, stage, ...buyer }];
  if (!isRunning(deal)) return [];
  if (deal.settlementState === 'PENDING_COMPLETION') {
    return [{ lever: 'review-deal-check', body: { ...body, step: 'ALL' }, stage, seconds: MINUTE }];
  }
  return deal.settlementState === 'AWAITING_REVIEW' ? [{ lever: 'settle-deal', body, stage }] : [];
}

/** Vehicles and property: people answer requests for a visit and offered prices, and a sale goes on to its end. */
export const assetsWaiting = (world: World): Waiting[] => [
  ...assetVisitsIn(world)
    .filter(({ state }) => state === 'REQUESTED' || state === 'RESCHEDULE_PROPOSED')
    .map((visit) => ({
      lever: 'answer-visit',
      body: { visit: visit.id },
      stage: visit.version,
      ...answering(world, visit, visit.requestedBy),
    })),
  ...assetOffersIn(world)
    .filter(({ state }) => state === 'SUBMITTED')
    .map((offer) => ({
      lever: 'answer-offer',
      body: { offer: offer.id, action: 'BARGAIN' },
      ...answering(world, offer, offer.from),
    })),
  ...assetDealsIn(world).flatMap((deal) => next(world, deal)),
];
