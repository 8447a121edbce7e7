import { assetDealsIn } from '../records/assetDeal';
import type { Family } from '../server/Family';
import { dealSummary } from '../services/assets/dealView';
import { listingOf } from '../services/assets/listings';
import { sideOf } from '../services/assets/sides';
import { customerRoutes } from '../services/shopping/customerRoutes';

export const family: Family = {
  base: '/consumer/assets/deals',
  signedIn: customerRoutes({
    'GET /': ({ world, query }, { customerId }) => ({
      deals: assetDealsIn(world)
        .filter((deal) => sideOf({ buyerId: deal.buyerId, listing: listingOf(world, deal) }, customerId))
        .map((deal) => dealSummary(world, deal))
        .filter(({ vertical }) => !query.vertical || vertical === query.vertical),
    }),
  }),
};
