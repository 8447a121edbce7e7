import type { Cart } from '../../records/cart';
import { record } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { closedKitchen } from './closedKitchen';
import { type Sale, saleOf } from './marketplace';

interface NewMeal {
  sale: Sale;
  /** The price with the chosen options. */
  price: number;
  body: Record<string, unknown>;
}

/**
 * Refuses a meal if its price or the cart has changed since the buyer saw them, or if the cart holds goods of another
 * shop. If the buyer agrees, the meal takes the place of those goods.
 */
export function makeRoomForMeal(world: World, held: Cart, { sale, price, body }: NewMeal) {
  const { product, shop } = sale;
  const seen = record(body.food_cart_revision);
  const isSeen = held.version === 0 ? seen.cart_id === null : seen.cart_id === held.id && seen.version === held.version;
  if (!isSeen) throw new Refusal(409, 'Your cart has changed. Check it before you add food.');
  const closed = closedKitchen(sale);
  if (closed) throw new Refusal(409, closed);
  if (body.expected_food_unit_price !== price) throw new Refusal(409, `The price of ${product.name} has changed.`);
  if (held.lines.every(({ offerId }) => saleOf(world, offerId).shop.id === shop.id)) return;
  if (body.replace_cart !== true) {
    throw new Refusal(409, 'You can order from one restaurant at a time.', { reason_code: 'ONE_RESTAURANT_PER_ORDER' });
  }
  held.lines = [];
}
