import {
  type AssetDeal,
  type AssetDealStep,
  type AssetMoneyMove,
  assetDeal,
  assetDealsIn,
} from '../../records/assetDeal';
import type { AssetListing, AssetVertical } from '../../records/assetListing';
import { newId } from '../../records/newId';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { changeListing, listingOf } from './listings';
import { type Side, sideOf } from './sides';

/** The buyer's own word that all was handed over. */
export const RECEIPT = 'BUYER_ACKNOWLEDGEMENT';

/** The steps of a sale; those with a "?" may be left out. */
const STEPS: Record<AssetVertical, string[]> = {
  MOTORS: ['DOCUMENT_CHECK', 'TEST_DRIVE?', 'INSPECTION_REPORT', 'HANDOVER', 'OWNERSHIP_TRANSFER_EVIDENCE', RECEIPT],
  PROPERTY: [
    'DUE_DILIGENCE',
    'OFFICIAL_SEARCH',
    'SURVEY_INSPECTION',
    'PROFESSIONAL_REVIEW?',
    'SALE_AGREEMENT',
    'TRANSFER',
    'REGISTRATION',
    RECEIPT,
  ],
};

const dealSteps = (vertical: AssetVertical): AssetDealStep[] =>
  STEPS[vertical].map((code) => ({ code: code.replace('?', ''), required: !code.endsWith('?'), state: 'PENDING' }));

export const isDone = ({ state }: Pick<AssetDealStep, 'state'>): boolean => state === 'ACCEPTED' || state === 'WAIVED';

export const isRunning = ({ closedAt, withdrawnAt }: AssetDeal): boolean => !closedAt && !withdrawnAt;

/** Whether a buyer and the seller have agreed on a price, so that nobody else can. */
export const isAgreed = (world: World, { id }: AssetListing): boolean =>
  assetDealsIn(world).some((deal) => deal.listingId === id && isRunning(deal));

/** Begins the sale after a buyer and the seller have agreed on a price. */
export function startDeal(world: World, listing: AssetListing, agreed: { buyerId: string; price: string }): AssetDeal {
  const deal = assetDeal({
    listingId: listing.id,
    buyerId: agreed.buyerId,
    agreedPrice: agreed.price,
    currency: listing.currency,
    steps: dealSteps(listing.vertical),
  });
  assetDealsIn(world).unshift(deal);
  changeListing(listing, { state: 'UNDER_OFFER' });
  return deal;
}

/** Changes a deal. A client that saw the version before must read the deal again. */
export function changeDeal(deal: AssetDeal, change: Partial<AssetDeal>): void {
  Object.assign(deal, change, { version: deal.version + 1 });
}

/** Ends a deal before any money has moved, so that others may buy. */
export function withdrawDeal(world: World, deal: AssetDeal): void {
  changeDeal(deal, { withdrawnAt: world.timeIn(0) });
  changeListing(listingOf(world, deal), { state: 'ACTIVE' });
}

/** A deal in which this person takes part, and their side. */
export function findDeal(world: World, personId: string, id: unknown): { deal: AssetDeal; side: Side } {
  const deal = assetDealsIn(world).find((one) => one.id === id);
  const side = deal && sideOf({ buyerId: deal.buyerId, listing: listingOf(world, deal) }, personId);
  if (!side) throw new Refusal(404, 'This purchase or sale does not exist.');
  return { deal, side };
}

const COMMISSION_PERCENT = 3;

/** How the agreed price is shared. */
export function allocationOf({ agreedPrice }: AssetDeal) {
  const commission = Math.round((Number(agreedPrice) * COMMISSION_PERCENT) / 100);
  return {
    commission: commission.toFixed(2),
    sellerEntitlement: (Number(agreedPrice) - commission).toFixed(2),
    commissionPercent: COMMISSION_PERCENT,
  };
}

const PAID_AFTER = 7 * 24 * 3600;

const approval = (world: World) => ({ completionApprovedAt: world.timeIn(0), releaseAt: world.timeIn(PAID_AFTER) });

function move(world: World, fields: Omit<AssetMoneyMove, 'id' | 'completed_at'>): AssetMoneyMove {
  return { id: newId('move'), ...fields, completed_at: fields.state === 'SUCCEEDED' ? world.timeIn(0) : null };
}

/** Brings the seller's money to this state, with all that belongs to it. */
export function settleDeal(world: World, deal: AssetDeal, settlementState: string): void {
  const listing = listingOf(world, deal);
  const pay = (purpose: AssetMoneyMove['purpose'], state: string) => [
    ...deal.moves.filter((one) => one.purpose !== purpose),
    move(world, {
      purpose,
      state,
      amount: purpose === 'BUYER_REFUND' ? deal.agreedPrice : allocationOf(deal).sellerEntitlement,
      currency: deal.currency,
    }),
  ];
  const changes: Record<string, () => Partial<AssetDeal>> = {
    PAYOUT_FAILED: () => ({ moves: pay('SELLER_PAYOUT', 'FAILED') }),
    PAYOUT_COMPLETED: () => ({ moves: pay('SELLER_PAYOUT', 'SUCCEEDED'), closedAt: world.timeIn(0) }),
    REFUND_PENDING: () => ({ moves: pay('BUYER_REFUND', 'REQUESTED'), paymentState: 'REFUND_PENDING' }),
    REFUNDED: () => ({
      moves: pay('BUYER_REFUND', 'SUCCEEDED'),
      paymentState: 'REFUNDED',
      closedAt: world.timeIn(0),
    }),
  };
  const isApproved = settlementState === 'APPROVED' || settlementState.startsWith('PAYOUT_');
  changeDeal(deal, {
    settlementState,
    disputeOpen: settlementState === 'DISPUTED',
    ...(isApproved && !deal.completionApprovedAt && approval(world)),
    ...changes[settlementState]?.(),
  });
  if (settlementState === 'PAYOUT_COMPLETED') changeListing(listing, { state: 'SOLD' });
  if (settlementState === 'REFUNDED') changeListing(listing, { state: 'ACTIVE' });
}
