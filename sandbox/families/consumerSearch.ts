import { askedCategories, categoriesBelow } from '../samples/categories';
import type { Family } from '../server/Family';
import { pageOf } from '../services/pageOf';
import { areaRoutes, customerRoutes } from '../services/shopping/customerRoutes';
import { findSales } from '../services/shopping/goods';
import { filtered, filtersFor, inOrder, listing, SORTS } from '../services/shopping/listings';
import { productPage } from '../services/shopping/productPage';
import { readSearch } from '../services/shopping/readSearch';

const PAGE = 20;

/** The search for goods from shops. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...customerRoutes({
      'GET /categories': ({ query }) =>
        query.parentId
          ? categoriesBelow(query.parentId).map(([category_id, name]) => ({ category_id, name }))
          : askedCategories(),
      'GET /products/:product': (call, customer) => productPage(call, call.params.product, customer),
    }),
    ...areaRoutes({
      'GET /listings': ({ world, query }, customer) => {
        const { q, presentation = 'SHOP', city_id: cityId, category: categoryId, sort, cursor, limit } = query;
        const { words, intent } = readSearch(q);
        const budget = intent.budget?.max;
        const goods = findSales(world, { q: words, budget, vertical: presentation, cityId, categoryId, customer });
        const found = inOrder(filtered(goods, query), sort);
        const size = Number(limit) || PAGE;
        const { page, next } = pageOf(found, { after: cursor, size, key: ({ offer }) => offer.id });
        return {
          presentation,
          listings: page.map(listing),
          filters: filtersFor(goods),
          sorts: SORTS,
          total: found.length,
          next_cursor: next ?? null,
        };
      },
    }),
  },
};
