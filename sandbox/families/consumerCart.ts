import { type Cart, type CartLine, cart, cartsIn } from '../records/cart';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { conditionOf } from '../services/shopping/conditionOf';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { photoOf } from '../services/shopping/goods';
import { makeRoomForMeal } from '../services/shopping/makeRoomForMeal';
import { type Sale, saleOf } from '../services/shopping/marketplace';
import { isPromoCode, promoProblem } from '../services/shopping/pricing';
import { newLine, putInCart, sameLine } from '../services/shopping/putInCart';
import { pricingFor } from '../services/shopping/rewards';
import { specialPurchase } from '../services/shopping/specialGoods';

const cartOf = (world: World, { customerId }: Shopper) => cartsIn(world).get(customerId);

function lineView(world: World, { id, offerId, quantity, price, choices }: CartLine) {
  const sale = saleOf(world, offerId);
  const { product, shop, meal } = sale;
  return {
    cart_item_id: id,
    merchant_product_id: offerId,
    merchantId: shop.id,
    merchantBusinessName: shop.name,
    productName: product.name,
    isRestaurant: meal !== undefined,
    [meal ? 'foodPhotoUrl' : 'productPhotoUrl']: photoOf(product),
    quantity,
    price_at_add: String(price),
    price_version_at_add: 1,
    conditionLabel: conditionOf(sale)?.label,
    variantOptions: product.variant?.options ?? null,
    customization: choices ?? null,
    ...specialPurchase(sale),
  };
}

function view(world: World, held: Cart | undefined) {
  return {
    cart: held && { cart_id: held.id, version: held.version, status: 'OPEN' },
    items: held?.lines.map((line) => lineView(world, line)) ?? [],
  };
}

function checkQuantity({ offer, product }: Sale, quantity: unknown): number {
  const wanted = Number(quantity);
  if (!Number.isInteger(wanted) || wanted < 1) throw new Refusal(400, 'Choose how many you want.');
  if (wanted > offer.stock) throw new Refusal(409, `Only ${offer.stock} of ${product.name} are left.`);
  return wanted;
}

/** The line that a client wants to change. Refuses if the cart has changed since the client read it. */
function find(held: Cart | undefined, body: Record<string, unknown>): { held: Cart; line: CartLine } {
  const revision = record(body.cart_revision);
  if (body.cart_revision && (revision.cart_id !== held?.id || revision.version !== held?.version)) {
    throw new Refusal(409, 'Your cart has changed. Check it before you go on.', { code: 'CART_CHANGED' });
  }
  const line = held?.lines.find(({ id, offerId }) =>
    body.cart_item_id ? id === body.cart_item_id : offerId === body.merchant_product_id,
  );
  if (!held || !line) throw new Refusal(404, 'This item is no longer in the cart.');
  return { held, line };
}

/** The customer's cart of goods from shops. */
export const family: Family = {
  base: '/consumer/cart',
  signedIn: areaRoutes({
    'GET /': ({ world }, customer) => view(world, cartOf(world, customer)),
    'POST /items': ({ world, body }, customer) => {
      const sale = saleOf(world, body.merchant_product_id);
      const held = cartOf(world, customer) ?? cart({ version: 0 });
      const wanted = {
        offerId: sale.offer.id,
        quantity: Number(body.quantity),
        customization: record(body.customization),
      };
      const line = newLine(world, wanted);
      if (sale.meal) makeRoomForMeal(world, held, { sale, price: line.price, body });
      checkQuantity(sale, checkQuantity(sale, body.quantity) + (sameLine(held, line)?.quantity ?? 0));
      return view(world, putInCart(world, customer.customerId, [wanted]));
    },
    'PUT /items': ({ world, body }, customer) => {
      const { held, line } = find(cartOf(world, customer), body);
      line.quantity = checkQuantity(saleOf(world, line.offerId), body.quantity);
      held.version += 1;
      return view(world, held);
    },
    'DELETE /items': ({ world, body }, customer) => {
      const { held, line } = find(cartOf(world, customer), body);
      held.lines.splice(held.lines.indexOf(line), 1);
      held.version += 1;
    },
    'POST /clear': ({ world }, { customerId }) => {
      cartsIn(world).delete(customerId);
    },

    'GET /pricing': ({ world }, customer) => pricingFor(world, customer),
    'POST /promo-codes': ({ world, body }, customer) => {
      const code = text(body.code).toUpperCase();
      const held = cartOf(world, customer);
      if (!held || !isPromoCode(code)) throw new Refusal(404, 'This promo code does not work here.');
      const problem = promoProblem(held, code);
      if (problem) throw new Refusal(409, problem);
      held.promoCodes = [code];
      return pricingFor(world, customer);
    },
    'DELETE /promo-codes/:code': ({ world, params }, customer) => {
      const held = cartOf(world, customer) ?? cart();
      held.promoCodes = held.promoCodes.filter((code) => code !== params.code);
      return pricingFor(world, customer);
    },
  }),
};
