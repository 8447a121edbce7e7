import { isDeepStrictEqual } from 'node:util';
import type { Cart, CartLine } from '../../records/cart';
import type { Shop } from '../../records/shop';
import { SHOPS } from '../../samples/goods';
import { statedOf } from '../../samples/offerFacts';
import type { World } from '../../server/World';
import { cityOfWard } from './destinationCity';
import { saleOf, salesIn } from './marketplace';

/**
 * The same item at this shop, but no used one in place of a new one. The shop must have enough for what the cart
 * already takes of it, too.
 */
function sameAt(world: World, shopId: string, line: CartLine, { lines }: Cart) {
  const { product, meal } = saleOf(world, line.offerId);
  if (meal || line.choices?.length) return undefined;
  const stated = (offerId: string) => statedOf({ productId: product.id, offerId });
  const isSame = (id: string) => isDeepStrictEqual(stated(id), stated(line.offerId));
  const sale = salesIn(world).find(
    ({ offer, ...one }) => one.product.id === product.id && offer.shopId === shopId && isSame(offer.id),
  );
  const taken = lines.find(({ offerId }) => offerId === sale?.offer.id)?.quantity ?? 0;
  return sale && sale.offer.stock >= taken + line.quantity ? sale.offer : undefined;
}

/**
 * The goods of a shop that another shop of the cart sells, too, so that one delivery fewer is needed. What comes from
 * another town may also be had from any shop in the town where the cart goes. Nothing moves from that town to a shop in
 * another one, nor to a dearer shop in the same town.
 */
export function nearerAlternatives(world: World, cart: Cart, city: string | undefined) {
  const shopOf = ({ offerId }: CartLine) => saleOf(world, offerId).shop;
  const isInTown = ({ wardId }: Shop) => cityOfWard(wardId) === city;
  const shops = [...new Map(cart.lines.map(shopOf).map((shop) => [shop.id, shop])).values()];
  for (const shop of shops) {
    const mine = cart.lines.filter((line) => shopOf(line).id === shop.id);
    const inCart = shops.filter((one) => one !== shop && (isInTown(one) || !isInTown(shop)));
    const nearby = isInTown(shop) ? [] : SHOPS.filter((one) => isInTown(one) && !shops.includes(one));
    for (const other of [...inCart, ...nearby]) {
      const mayCostMore = cityOfWard(other.wardId) !== cityOfWard(shop.wardId);
      const found = mine.map((line) => ({ line, offer: sameAt(world, other.id, line, cart) }));
      if (!found.every(({ line, offer }) => offer && (mayCostMore || offer.price <= line.price))) continue;
      return found.flatMap(({ line, offer }) =>
        offer
          ? {
              current_merchant_product_id: line.offerId,
              alternative_merchant_product_id: offer.id,
              current_price: String(line.price),
              alternative_price: String(offer.price),
              quantity: line.quantity,
              why: inCart.includes(other) ? 'IN_CART' : 'NEARBY',
            }
          : [],
      );
    }
  }
  return [];
}
