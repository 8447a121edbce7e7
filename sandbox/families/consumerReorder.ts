import type { OrderedItem } from '../records/order';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { saleOf } from '../services/shopping/marketplace';
import { variantText } from '../services/shopping/orderedItem';
import { orderOf } from '../services/shopping/orderOf';
import { putInCart } from '../services/shopping/putInCart';

function offered(world: World, { offerId, name, variantOptions, price, quantity, shop }: OrderedItem) {
  const { offer, meal } = saleOf(world, offerId);
  const message = meal
    ? 'Order food from the menu of its restaurant.'
    : offer.stock < quantity
      ? 'The store has too few of it now.'
      : null;
  return {
    key: offerId,
    can_add: message === null,
    message,
    price_changed: offer.price !== price,
    previous: {
      quantity,
      name,
      variant: variantText({ variantOptions }),
      merchant: shop.name,
      unit_price: String(price),
    },
    current: { merchant: shop.name, unit_price: String(offer.price) },
  };
}

/** Buying the items of an order again, at today's prices. */
export const family: Family = {
  base: '/consumer/orders/:order/reorder',
  signedIn: areaRoutes({
    'GET /': (call, customer) => {
      const items = orderOf(call, customer).items.map((item) => offered(call.world, item));
      const available = items.filter(({ can_add }) => can_add).length;
      return {
        message: `${available} of ${items.length} items can be bought again.`,
        notice: null,
        summary: { available },
        items,
      };
    },
    'POST /': (call, customer) => {
      const { world, body } = call;
      const keys = Array.isArray(body.itemKeys) ? body.itemKeys : undefined;
      const wanted = orderOf(call, customer)
        .items.filter(({ offerId }) => !keys || keys.includes(offerId))
        .map((item) => offered(world, item));
      putInCart(
        world,
        customer.customerId,
        wanted
          .filter(({ can_add }) => can_add)
          .map(({ key, previous, current }) => ({
            offerId: key,
            price: Number(current.unit_price),
            quantity: previous.quantity,
          })),
      );
      return {
        message: 'The items are in your cart.',
        next: 'Check your cart before you order.',
        skipped: wanted
          .filter(({ can_add }) => !can_add)
          .map(({ key, message, previous }) => ({ key, name: previous.name, message })),
      };
    },
  }),
};
