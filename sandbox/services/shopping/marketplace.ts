import { WARDS } from '../../records/places';
import type { Offer, Product } from '../../records/product';
import type { Shop } from '../../records/shop';
import type { Shopper } from '../../records/shopper';
import { pictureAddress } from '../../samples/categoryPicture';
import { SHOPS, sampleProducts } from '../../samples/goods';
import type { Choice } from '../../samples/goodsFacts';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { cityOfWard } from './destinationCity';
import { mealSale } from './meals';
import { cityOf } from './pickupPoints';

/** The same shops and goods in every world at its start. */
export const productsIn = stateOf(sampleProducts);

export function productById(world: World, id: unknown): Product {
  const product = productsIn(world).find((one) => one.id === id);
  if (!product) throw new Refusal(404, 'This product is no longer sold.');
  return product;
}

export function shopById(id: unknown): Shop {
  const shop = SHOPS.find((one) => one.id === id);
  if (!shop) throw new Refusal(404, 'This shop does not exist.');
  return shop;
}

/** Where people find it. */
export const shopAddress = ({ street, wardId }: Shop): string =>
  [street, WARDS.find(({ id }) => id === wardId)?.name].filter(Boolean).join(', ');

export const logoOf = ({ logo }: Shop): string | null => (logo ? pictureAddress(logo) : null);

/** An offer with all that belongs to it. */
export interface Sale {
  product: Product;
  offer: Offer;
  shop: Shop;
  /** Set for a dish of a restaurant. */
  meal?: { options: Choice[]; isCooking: boolean; preparation: number };
}

/** The goods of all shops. Of those that sell the same, the ones in the customer's town come first. */
export function salesIn(world: World, customer?: Shopper): Sale[] {
  const town = customer && cityOf(customer);
  const isElsewhere = ({ shop }: Sale) => cityOfWard(shop.wardId) !== town;
  return productsIn(world).flatMap((product) =>
    product.offers
      .map((offer) => ({ product, offer, shop: shopById(offer.shopId) }))
      .sort((a, b) => Number(isElsewhere(a)) - Number(isElsewhere(b))),
  );
}

/** What a cart may hold: goods and dishes. */
export function saleOf(world: World, offerId: unknown): Sale {
  const found = salesIn(world).find(({ offer }) => offer.id === offerId) ?? mealSale(world, offerId);
  if (!found) throw new Refusal(404, 'This item is no longer sold.');
  return found;
}
