import { type CartLine, cartsIn } from '../records/cart';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { closedKitchen } from '../services/shopping/closedKitchen';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { type Sale, saleOf } from '../services/shopping/marketplace';
import { variantText } from '../services/shopping/orderedItem';
import { pricingFor } from '../services/shopping/rewards';
import { variantsOf } from '../services/shopping/variants';

/** The other sizes and colours that the shop still has. */
const otherVariants = (world: World, sale: Sale) =>
  variantsOf(world, sale)
    ?.variants.filter(({ selected, orderable }) => orderable && !selected)
    .map(({ options }) => ({ label: variantText({ variantOptions: options }) })) ?? [];

function checkedItem(world: World, { id, offerId, quantity, price, choices }: CartLine) {
  const sale = saleOf(world, offerId);
  const { product, offer, shop, meal } = sale;
  const closed = closedKitchen(sale);
  const short = offer.stock === 0 ? 'This store has sold out.' : 'This store has too few.';
  const problem = closed ?? (offer.stock < quantity ? short : null);
  // With choices, the price of a line includes what they cost, so it can't be compared with the offer's.
  const hasChanged = !choices?.length && offer.price !== price;
  return {
    key: id,
    product_name: product.name,
    variant: variantText({ variantOptions: product.variant?.options }),
    merchant_name: shop.name,
    blocks_checkout: problem !== null,
    message: problem,
    price_change: hasChanged ? { message: `The price is now UGX ${offer.price.toLocaleString('en-UG')}.` } : null,
    available_quantity: closed ? 0 : offer.stock,
    other_variants: otherVariants(world, sale),
    other_merchants_available: !meal && product.offers.some((other) => other.id !== offerId && other.stock > 0),
  };
}

/** What may change the price of a cart, or keep it from being ordered. */
export const family: Family = {
  base: '/consumer/cart',
  signedIn: areaRoutes({
    'GET /availability': ({ world }, { customerId }) => {
      const items = (cartsIn(world).get(customerId)?.lines ?? []).map((line) => checkedItem(world, line));
      const unavailable = items.filter(({ blocks_checkout }) => blocks_checkout).length;
      return {
        needs_review: unavailable > 0 || items.some(({ price_change }) => price_change),
        summary: { unavailable },
        items,
      };
    },
    'PUT /points': ({ world, body }, customer) => {
      const held = cartsIn(world).get(customer.customerId);
      const points = Number(body.points);
      if (!held || !Number.isInteger(points) || points < 0) throw new Refusal(400, 'Enter how many points to use.');
      const { max_points: most } = pricingFor(world, customer).rewards;
      if (points > most) throw new Refusal(409, `This order can use up to ${most} points.`);
      held.points = points;
    },
  }),
};
