import { wardAndTown } from '../records/places';
import type { Family } from '../server/Family';
import { pageOf } from '../services/pageOf';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findSales, merchantOffer, photoOf } from '../services/shopping/goods';
import { logoOf, shopById } from '../services/shopping/marketplace';
import { restaurantOf } from '../services/shopping/meals';
import { shopTrust } from '../services/shopping/shopTrust';

const PAGE = 20;

/** A shop and its shelves. */
export const family: Family = {
  base: '/consumer/merchants',
  signedIn: customerRoutes({
    'GET /:shop/profile': ({ world, params }) => {
      const shop = restaurantOf(world, params.shop ?? '') ?? shopById(params.shop);
      const { id, name, description, wardId } = shop;
      return {
        merchant_id: id,
        business_name: name,
        business_description: description,
        ward_name: wardAndTown(wardId),
        logo_url: logoOf(shop),
        banner_url: null,
        rating: null,
        review_count: 0,
      };
    },
    'GET /:shop/trust': ({ world, params }) => shopTrust(world, shopById(params.shop)),
    'GET /:shop/catalog': ({ world, address, params, query }) => {
      const { id } = shopById(params.shop);
      const found = findSales(world, { q: query.q }).filter(({ shop }) => shop.id === id);
      const { page, next } = pageOf(found, { after: query.cursor, size: PAGE, key: ({ offer }) => offer.id });
      return {
        items: page.map((sale) => ({
          ...merchantOffer(sale, address),
          product_id: sale.product.id,
          name: sale.product.name,
          photo_url: photoOf(sale.product),
        })),
        total: found.length,
        next_cursor: next ?? null,
      };
    },
  }),
};
