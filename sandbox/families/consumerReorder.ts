import type { Order, OrderedItem } from '../records/order';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { type Sale, saleOf } from '../services/shopping/marketplace';
import { variantText } from '../services/shopping/orderedItem';
import { isGivenUp } from '../services/shopping/orderJourney';
import { orderOf } from '../services/shopping/orderOf';
import { paymentSummary } from '../services/shopping/orderPayment';
import { chosenOptions, missingChoice } from '../services/shopping/productPage';
import { putInCart } from '../services/shopping/putInCart';

function problemOf(sale: Sale, { quantity, customization }: OrderedItem): string | undefined {
  if (sale.meal) return 'Order food from the menu of its restaurant.';
  if (sale.offer.stock < quantity) return 'The store has too few of it now.';
  return missingChoice(sale, customization);
}

function offered(world: World, item: OrderedItem) {
  const { offerId, name, variantOptions, price, quantity, shop, customization } = item;
  const sale = saleOf(world, offerId);
  const message = problemOf(sale, item) ?? null;
  const { price: today } = chosenOptions(sale, customization);
  return {
    can_add: message === null,
    message,
    price_changed: today !== price,
    previous: {
      quantity,
      name,
      variant: variantText({ variantOptions }),
      merchant: shop.name,
      unit_price: String(price),
    },
    current: { merchant: shop.name, unit_price: String(today) },
  };
}

/** The items of an order, each with its offer. Two cakes with other words are the same offer, and need two keys. */
const offersOf = (world: World, { items }: Order) =>
  items.map((item, index) => {
    const { offerId } = item;
    const before = items.slice(0, index).filter((one) => one.offerId === offerId).length;
    return { item, offer: { key: before ? `${offerId}-${before + 1}` : offerId, ...offered(world, item) } };
  });

const CHOSEN = 'What was chosen or written comes again. To change it, order from the page of the product.';
const OLD_ONE = 'Then cancel the old one in this order, or you pay for both.';

/** What to know of goods with choices: whoever wants another cake in place of an unpaid one must not get two. */
function noticeOf(world: World, order: Order): string | null {
  const isChosen = offersOf(world, order).some(
    ({ item, offer }) => offer.can_add && chosenOptions(saleOf(world, item.offerId), item.customization).choices,
  );
  if (!isChosen) return null;
  const isToCancel = paymentSummary(world, order).can_pay && !isGivenUp(world, order);
  return isToCancel ? `${CHOSEN} ${OLD_ONE}` : CHOSEN;
}

/** Buying the items of an order again, at today's prices. */
export const family: Family = {
  base: '/consumer/orders/:order/reorder',
  signedIn: areaRoutes({
    'GET /': (call, customer) => {
      const order = orderOf(call, customer);
      const items = offersOf(call.world, order).map(({ offer }) => offer);
      const available = items.filter(({ can_add }) => can_add).length;
      return {
        message: `${available} of ${items.length} ${items.length === 1 ? 'item' : 'items'} can be bought again.`,
        notice: noticeOf(call.world, order),
        summary: { available },
        items,
      };
    },
    'POST /': (call, customer) => {
      const { world, body } = call;
      const keys = Array.isArray(body.itemKeys) ? body.itemKeys : undefined;
      const wanted = offersOf(world, orderOf(call, customer)).filter(({ offer }) => !keys || keys.includes(offer.key));
      const added = wanted.filter(({ offer }) => offer.can_add).map(({ item }) => item);
      putInCart(world, customer.customerId, added);
      return {
        message: 'The items are in your cart.',
        next: 'Check your cart before you order.',
        skipped: wanted
          .filter(({ offer }) => !offer.can_add)
          .map(({ offer: { key, message, previous } }) => ({ key, name: previous.name, message })),
      };
    },
  }),
};
