import { ASSETS, USED_ITEMS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { matches } from '../services/shopping/goods';

/** What people and dealers offer. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /c2c/listings': ({ query }) => {
      const { q, presentation = 'MARKET', categoryId, limit } = query;
      const found = USED_ITEMS.filter(
        (one) =>
          one.presentation === presentation &&
          (!categoryId || one.category_id === categoryId) &&
          matches(`${one.title} ${one.category_id}`, q),
      );
      return { presentation, items: found.slice(0, Number(limit) || undefined), next_cursor: null };
    },
    'GET /assets/search': ({ query }) => {
      const found = ASSETS.filter((one) => one.vertical === query.vertical && matches(one.title, query.q));
      const from = Number(query.offset) || 0;
      return { results: found.slice(from, from + (Number(query.limit) || found.length)), total: found.length };
    },
  }),
};
