import { ASSETS, USED_ITEMS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { pageOf } from '../services/pageOf';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findSales, photoOf } from '../services/shopping/goods';
import { findRestaurants } from '../services/shopping/menus';

const PAGE = 10;

const meals = (world: World) =>
  findRestaurants(world).flatMap(({ store_slug, name, rating, food_preview }) =>
    food_preview.map((dish) => ({
      id: `meal-${dish.merchant_product_id}`,
      kind: 'MEAL',
      storeRef: store_slug,
      merchantProductId: dish.merchant_product_id,
      title: dish.name,
      meta: name,
      price: dish.usual_price,
      fromPrice: dish.from_price,
      rating,
    })),
  );

const usedItems = () =>
  USED_ITEMS.filter(({ presentation }) => presentation === 'MARKET').map((item) => ({
    id: `used-${item.listing_id}`,
    kind: 'USED',
    listingId: item.listing_id,
    categoryId: item.category_id,
    title: item.title,
    meta: item.seller.name,
    photo: item.photo,
    price: item.price,
  }));

const assets = (vertical: string) =>
  ASSETS.filter((one) => one.vertical === vertical).map((asset) => ({
    id: `asset-${asset.listingId}`,
    kind: 'ASSET',
    listingId: asset.listingId,
    assetKind: asset.kind,
    title: asset.title,
    meta: asset.town,
    price: Number(asset.askingPrice),
  }));

const goods = (world: World, vertical: string) =>
  findSales(world, { vertical }).map(({ product, offer, shop }) => ({
    id: `goods-${offer.id}`,
    kind: 'GOODS',
    productId: product.id,
    merchantProductId: offer.id,
    presentation: vertical,
    categoryId: product.categoryId,
    title: product.name,
    meta: shop.name,
    photo: photoOf(product),
    price: offer.price,
  }));

function offersOf(world: World, vertical: string) {
  if (vertical === 'EATS') return meals(world);
  if (vertical === 'MARKET') return usedItems();
  return [...goods(world, vertical), ...assets(vertical)];
}

/** What a customer may like, and what the app tells of it. */
export const family: Family = {
  base: '/consumer/home/recommendations',
  signedIn: customerRoutes({
    'GET /': ({ world, query: { vertical = '', cursor } }) => {
      const offers = offersOf(world, vertical).map((offer) => ({ ...offer, analyticsToken: `seen-${offer.id}` }));
      const { page, next } = pageOf(offers, { after: cursor, size: PAGE, key: ({ id }) => id });
      return { vertical, items: page, next_cursor: next ?? null, personalized: true };
    },
    'POST /event': ({ body: { event, token } }) => {
      const isKnown = event === 'impression' || event === 'click';
      if (!isKnown || !token) throw new Refusal(400, 'Tell what was seen or tapped.');
    },
  }),
};
