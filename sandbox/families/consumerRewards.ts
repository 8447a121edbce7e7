import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { rewardsOf } from '../services/shopping/rewards';

/** The customer's reward points. */
export const family: Family = {
  base: '/consumer/rewards',
  signedIn: customerRoutes({ 'GET /': ({ world }, customer) => rewardsOf(world, customer) }),
};
