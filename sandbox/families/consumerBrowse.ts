import { FOOD_TYPES } from '../samples/restaurants';
import type { Family } from '../server/Family';
import { pageOf } from '../services/pageOf';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { discoveryOffers, goodsOffer } from '../services/shopping/discoveryOffers';
import { findSales, matches } from '../services/shopping/goods';
import { filtered, filtersFor, inOrder, SORTS } from '../services/shopping/listings';

const PAGE = 20;

/** The offers of one category of a marketplace, and the kinds of food. */
export const family: Family = {
  base: '/consumer/browse',
  signedIn: customerRoutes({
    'GET /food-types': () => ({ categories: FOOD_TYPES }),
    'GET /category-results': ({ world, query }, customer) => {
      const { vertical = '', domain, category = '', sort, q, cursor } = query;
      const sales = domain === 'GOODS' ? findSales(world, { vertical, categoryId: category, q, customer }) : [];
      const others = discoveryOffers(world, vertical, customer).filter(
        (offer) =>
          offer.kind === domain &&
          category === ('assetKind' in offer ? offer.assetKind : offer.categoryId) &&
          matches(offer.title, q),
      );
      const found =
        domain === 'GOODS' ? inOrder(filtered(sales, query), sort).map((sale) => goodsOffer(world, sale)) : others;
      const { page, next } = pageOf<(typeof found)[number]>(found, { after: cursor, size: PAGE, key: ({ id }) => id });
      return {
        vertical,
        domain,
        category,
        items: page,
        sorts: domain === 'GOODS' ? SORTS : SORTS.slice(0, 1),
        filters: filtersFor(sales),
        next_cursor: next ?? null,
        personalized: false,
      };
    },
  }),
};
