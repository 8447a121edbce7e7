import type { AdCampaign } from '../../records/selling/advertising';

/** The name of a boost. Nothing else tells which listing the boost is for. */
export const boostName = (listingId: string): string => `Boost ${listingId.slice(0, 12)}`;

export const isOver = ({ state }: AdCampaign): boolean => ['COMPLETED', 'CANCELLED', 'EXPIRED'].includes(state);

const HAS_NOT_BEGUN = ['DRAFT', 'REJECTED'];

export const isRunning = (boost: AdCampaign): boolean => !HAS_NOT_BEGUN.includes(boost.state) && !isOver(boost);

/** The boost that was bought for a listing and has not ended yet. */
export const runningBoost = (campaigns: readonly AdCampaign[], listingId: string): AdCampaign | undefined =>
  campaigns.find((one) => one.name === boostName(listingId) && isRunning(one));
