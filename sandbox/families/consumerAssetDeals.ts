import { assetDealsIn } from '../records/assetDeal';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';

export const family: Family = {
  base: '/consumer/assets/deals',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) => ({
      deals: assetDealsIn(world).flatMap((one) => (one.customerId === customerId ? [one.deal] : [])),
    }),
  }),
};
