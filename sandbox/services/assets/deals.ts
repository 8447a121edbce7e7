import { type AssetDeal, type AssetDealStep, assetDeal, assetDealsIn } from '../../records/assetDeal';
import type { AssetListing, AssetVertical } from '../../records/assetListing';
import type { World } from '../../server/World';
import { changeListing } from './listings';

const RECEIPT = 'BUYER_ACKNOWLEDGEMENT';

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

export const dealSteps = (vertical: AssetVertical): AssetDealStep[] =>
  STEPS[vertical].map((code) => ({ code: code.replace('?', ''), required: !code.endsWith('?'), state: 'PENDING' }));

export const isRunning = ({ closedAt, withdrawnAt }: AssetDeal): boolean => !closedAt && !withdrawnAt;

/** Two people have agreed on a price for this, so nobody else can. */
export const isAgreed = (world: World, { id }: AssetListing): boolean =>
  assetDealsIn(world).some((deal) => deal.listingId === id && isRunning(deal));

/** What follows an agreed price. */
export function startDeal(world: World, listing: AssetListing, agreed: { buyerId: string; price: string }): AssetDeal {
  const deal = assetDeal({
    listingId: listing.id,
    buyerId: agreed.buyerId,
    agreedPrice: agreed.price,
    steps: dealSteps(listing.vertical),
  });
  assetDealsIn(world).unshift(deal);
  changeListing(listing, { state: 'UNDER_OFFER' });
  return deal;
}
