import { CITIES } from '../records/places';
import { categoriesBelow } from '../samples/categories';
import { ASSETS, RESTAURANTS, USED_ITEMS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { pageOf } from '../services/pageOf';
import { areaRoutes, customerRoutes } from '../services/shopping/customerRoutes';
import { findSales, matches, merchantOffer, photoOf } from '../services/shopping/goods';
import { filtered, filtersFor, inOrder, listing, SORTS } from '../services/shopping/listings';
import { productsIn, type Sale, salesIn } from '../services/shopping/marketplace';

const PAGE = 20;

/** Which marketplaces have something under these words. */
function marketplaces(sales: Sale[], q: string): string[] {
  return [
    ...new Set([
      ...sales.map(({ product }) => product.vertical),
      ...USED_ITEMS.filter(({ title }) => matches(title, q)).map(({ presentation }) => presentation),
      ...ASSETS.filter(({ title }) => matches(title, q)).map(({ vertical }) => vertical),
      ...(RESTAURANTS.some((one) => matches(JSON.stringify(one), q)) ? ['EATS'] : []),
    ]),
  ];
}

/** Goods from shops. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...customerRoutes({
      'GET /categories': ({ query }) =>
        categoriesBelow(query.parentId).map(([category_id, name]) => ({ category_id, name })),
      'POST /search-intent': ({ world, body }) => {
        const q = text(body.q);
        return { verticals: marketplaces(findSales(world, { q }), q) };
      },
    }),
    ...areaRoutes({
      'GET /search': ({ world, query }) => {
        const { q, presentation = 'SHOP', city_id: cityId } = query;
        const sales = findSales(world, { q, vertical: presentation, cityId });
        const products = new Set(sales.map(({ product }) => product));
        return {
          presentation,
          results: [...products].map((product) => ({
            product_id: product.id,
            name: product.name,
            photo_url: photoOf(product),
            merchants: sales.filter((sale) => sale.product === product).map(merchantOffer),
          })),
          scope: { label: CITIES.find(({ id }) => id === cityId)?.name ?? 'Kampala', expanded: false },
        };
      },
      'GET /listings': ({ world, query }) => {
        const { q, presentation = 'SHOP', city_id: cityId, category: categoryId, sort, cursor, limit } = query;
        const goods = findSales(world, { q, vertical: presentation, cityId, categoryId });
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
      'GET /products/:product': ({ world, params }) => {
        const product = productsIn(world).find(({ id }) => id === params.product);
        if (!product) throw new Refusal(404, 'This product is no longer sold.');
        return {
          product: {
            product_id: product.id,
            name: product.name,
            category_id: product.categoryId,
            subcategory_id: product.categoryId,
            attributes: { photo_url: photoOf(product) },
            requires_license: false,
          },
          merchants: salesIn(world)
            .filter((sale) => sale.product === product)
            .map(merchantOffer),
          offer_details: {},
        };
      },
    }),
  },
};
