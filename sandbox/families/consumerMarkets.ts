import { ASSETS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { matches } from '../services/shopping/goods';

/** Vehicles and property that people and dealers offer. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /assets/search': ({ query }) => {
      const found = ASSETS.filter((one) => one.vertical === query.vertical && matches(one.title, query.q));
      const from = Number(query.offset) || 0;
      return { results: found.slice(from, from + (Number(query.limit) || found.length)), total: found.length };
    },
  }),
};
