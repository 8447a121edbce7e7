import type { World } from '../../server/World';
import { adCampaignsIn } from '../adverts/campaigns';
import { assetListingsIn } from '../assets/listings';
import { personalListingsIn } from '../secondHand/personalListings';
import type { Waiting } from './Waiting';

/** Marevo looks at what people want to sell, and at what is to stand on Home. */
export const listingsWaiting = (world: World): Waiting[] => [
  ...personalListingsIn(world)
    .filter(({ state, assistedReview }) => state === 'PENDING_REVIEW' || assistedReview === 'WAITING')
    .map(({ id, version }) => ({ lever: 'review-item', body: { item: id }, stage: version })),
  ...assetListingsIn(world)
    .filter(({ state, assistedReview }) => state === 'PENDING_REVIEW' || assistedReview === 'REQUESTED')
    .map(({ id, version }) => ({ lever: 'review-listing', body: { listing: id }, stage: version })),
  ...adCampaignsIn(world)
    .filter(({ state }) => state === 'PENDING_REVIEW')
    .map(({ id }) => ({ lever: 'end-advert', body: { advert: id, state: 'ACTIVE' } })),
];
