import type { AdCampaign } from '../../records/selling/advertising';

/** A boost tells by its name only which listing it is for. */
export const boostName = (listingId: string): string => `Boost ${listingId.slice(0, 12)}`;

const NOT_RUNNING = ['DRAFT', 'REJECTED', 'COMPLETED', 'CANCELLED', 'EXPIRED'];

/** The boost that was bought for a listing and has not ended yet. */
export const runningBoost = (campaigns: readonly AdCampaign[], listingId: string): AdCampaign | undefined =>
  campaigns.find(({ name, state }) => name === boostName(listingId) && !NOT_RUNNING.includes(state));
