/*
 * Turns dishes, shop goods, used items and assets into flat cards that share an id, kind, title,
 * meta line, photo and price. "EATS" gets the dishes alone; any other vertical gets goods, then
 * used items, then assets, joined in that order without a common ranking. The customer matters
 * only to the search for goods. Each id starts with its kind, so equal ids from two sources don't
 * clash.
 */
import type { Offer } from '../../records/product';
import type { Shopper } from '../../records/shopper';
import { GOODS_FACTS } from '../../samples/goodsFacts';
import type { World } from '../../server/World';
import { inShillings, searchAssets } from '../assets/listings';
import { listingCard, presentationOf } from '../secondHand/market';
import { personalListingsIn } from '../secondHand/personalListings';
import { findSales, photoOf } from './goods';
import { productsIn, type Sale } from './marketplace';
import { dishesOf, restaurantsIn } from './meals';
import { hasDearerChoice, photoOfDish } from './menus';

/**
 * Neither the vertical nor the customer narrows this down: every dish of each listed restaurant
 * becomes a card.
 */
const meals = (world: World) =>
  restaurantsIn(world).flatMap((restaurant) =>
    dishesOf(restaurant).map((dish) => ({
      id: `meal-${dish.id}`,
      kind: 'MEAL',
      storeRef: restaurant.id,
      merchantProductId: dish.id,
      categoryId: dish.categoryId,
      title: dish.name,
      meta: restaurant.name,
      photo: photoOfDish(dish),
      price: dish.price,
      fromPrice: hasDearerChoice(dish),
      rating: restaurant.rating,
    })),
  );

/**
 * State and vertical are tested on the listing itself, before its card is built, because the
 * card's fields are what the last step reads.
 */
const usedItems = (world: World, vertical: string) =>
  personalListingsIn(world)
    .filter((one) => one.state === 'ACTIVE' && presentationOf(one) === vertical)
    .map((one) => listingCard(world, one))
    .map((item) => ({
      id: `used-${item.listing_id}`,
      kind: 'USED',
      listingId: item.listing_id,
      categoryId: item.category_id,
      title: item.title,
      meta: item.seller.name,
      photo: item.photo,
      price: item.price,
    }));

/**
 * `kind` is the same for all assets, so the listing's own kind moves to `assetKind`. A listing
 * without media has an undefined photo.
 */
const assets = (world: World, vertical: string) =>
  searchAssets(world, { vertical }).map((listing) => ({
    id: `asset-${listing.id}`,
    kind: 'ASSET',
    listingId: listing.id,
    assetKind: listing.kind,
    title: listing.title,
    meta: listing.town,
    photo: listing.media[0]?.storage_key,
    price: inShillings(listing),
  }));

/**
 * Whether the same thing costs more in another size, or with a choice that has to be made, such as the size of a cake.
 * Phones name their size.
 */
function hasDearerKind(world: World, { product, offer }: Pick<Sale, 'product' | 'offer'>): boolean {
  // Options that a buyer may leave out don't count, as the product can be had without them. A
  // product without facts leaves this undefined.
  const options = GOODS_FACTS[product.id]?.options?.filter(({ required }) => required);
  // Only the same shop counts, and only a higher price. If a shop sells two sizes at 3,000 and
  // 5,000, the card for 3,000 says "From" and the one for 5,000 doesn't.
  const isDearer = (one: Offer) => one.shopId === offer.shopId && one.price > offer.price;
  // Sizes are found by an identical name, so a variant whose name includes its size finds no
  // others. The product itself is in the list too, which does no harm: its offer isn't dearer than
  // itself.
  const sizes = product.variant ? productsIn(world).filter(({ name }) => name === product.name) : [];
  return hasDearerChoice({ options }) || sizes.some(({ offers }) => offers.some(isDearer));
}

/** A shop's offer as it stands among those of other marketplaces. */
export const goodsOffer = (world: World, { product, offer, shop }: Sale) => ({
  id: `goods-${offer.id}`,
  kind: 'GOODS',
  productId: product.id,
  merchantProductId: offer.id,
  presentation: product.vertical,
  categoryId: product.categoryId,
  title: product.name,
  meta: shop.name,
  photo: photoOf(product),
  price: offer.price,
  fromPrice: hasDearerKind(world, { product, offer }),
});

/** All that a marketplace has, in the form that its cards have in common. */
export const discoveryOffers = (world: World, vertical: string, customer: Shopper) =>
  vertical === 'EATS'
    ? meals(world)
    : [
        ...findSales(world, { vertical, customer }).map((sale) => goodsOffer(world, sale)),
        ...usedItems(world, vertical),
        ...assets(world, vertical),
      ];
