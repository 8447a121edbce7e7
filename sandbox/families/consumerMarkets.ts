import { ASSETS, FOOD_TYPES, RESTAURANTS, USED_ITEMS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { areaRoutes, customerRoutes } from '../services/shopping/customerRoutes';
import { matches } from '../services/shopping/goods';

/** What people, dealers and restaurants offer. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...customerRoutes({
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
    ...areaRoutes({
      'GET /restaurants': ({ world, query }) => ({
        restaurants: RESTAURANTS.filter(
          (one) =>
            (!query.foodType || one.food_types.some(({ category_id }) => category_id === query.foodType)) &&
            matches(`${one.name} ${one.food_preview.map(({ name }) => name).join(' ')}`, query.q),
        ),
        food_types: FOOD_TYPES,
        search_area: { name: 'Kampala' },
        checked_at: world.timeIn(0),
        truncated: false,
      }),
    }),
  },
};
