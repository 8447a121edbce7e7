import type { ConsumerCart } from '../../api/calls/cart';
import { piecesOf } from './addOffer';

export type Price = string | number;

type Cart = ConsumerCart | null | undefined;

const itemsAt = (prices: readonly Price[], cart: Cart) =>
  (cart?.items ?? []).filter(({ price_at_add }) => prices.some((price) => Number(price_at_add) === Number(price)));

/** How many pieces at these prices are in the cart. Shows what was added if the server does not name its offer. */
export const unitsAt = (prices: readonly Price[], cart: Cart): number =>
  itemsAt(prices, cart).reduce((units, { quantity }) => units + quantity, 0);

/** Goods as an earlier order names them: without their offer. */
export interface NamedGoods {
  name: string;
  price: Price;
}

/** How many pieces of these goods are in the cart. Two sizes at one price count together. */
export const unitsOf = (goods: readonly NamedGoods[], cart: Cart): number =>
  (cart?.items ?? [])
    .filter((item) =>
      goods.some(({ name, price }) => item.productName === name && Number(item.price_at_add) === Number(price)),
    )
    .reduce((units, { quantity }) => units + quantity, 0);

/** What has come into the cart at this price, as in "3 × Laundry soap 1 kg". */
export const goodsAddedAt = (price: Price, { before, now }: { before: Cart; now: Cart }): string =>
  itemsAt([price], now)
    .map(({ merchant_product_id: offerId, productName, quantity }) => ({
      productName,
      added: quantity - piecesOf(offerId, before ?? {}),
    }))
    .filter(({ added }) => added > 0)
    .map(({ productName, added }) => `${added} × ${productName}`)
    .join(', ');
