import { type AdCampaign, adCampaign } from '../records/adCampaign';

/** Campaigns of other sellers, which never end. */
export const sampleCampaigns = (): AdCampaign[] =>
  [
    ['ivan-mukasa', 'home-theatre-with-five-speakers'],
    ['ronald-kizza', 'side-mirror-left'],
  ].map(([ownerId, listingId]) =>
    adCampaign({ ownerId, listingId, state: 'ACTIVE', durationDays: null, startedAt: new Date().toISOString() }),
  );

/** How a listing can be promoted for some days, in the order in which it is offered. */
export const BOOSTS = [
  {
    productCode: 'TOP_OF_SEARCH',
    name: 'First in search',
    description: 'Your item stands above others when buyers search for such things.',
    packages: [
      { packageCode: 'SEARCH_3', durationDays: 3, price: 5_000 },
      { packageCode: 'SEARCH_7', durationDays: 7, price: 10_000 },
      { packageCode: 'SEARCH_14', durationDays: 14, price: 18_000 },
    ],
  },
  {
    productCode: 'TOP_OF_CATEGORY',
    name: 'First in its category',
    description: 'Your item stands above others when buyers look through its category.',
    packages: [{ packageCode: 'CATEGORY_7', durationDays: 7, price: 7_000 }],
  },
];

/** Places on Home, which are paid by the tap. */
export const HOME_PLACES = [
  { placementCode: 'HOME_RECOMMENDED', label: 'Recommended for you', minPrice: 100, maxPrice: 2_000 },
  { placementCode: 'HOME_TOP', label: 'Top of the section', minPrice: 300, maxPrice: 5_000 },
];

export const HOME_PRODUCT = 'HOME_PLACEMENT';
