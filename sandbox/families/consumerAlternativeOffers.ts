import { type AlternativeOffer, alternativeOffer, alternativeOffersIn } from '../records/alternativeOffer';
import { type Order, ordersIn } from '../records/order';
import { WARDS } from '../records/places';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { cancelByShop } from '../services/shopping/cancelByShop';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { saleOf, salesIn } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';
import { type ShopPart, shopParts } from '../services/shopping/orderView';
import { putInCart } from '../services/shopping/putInCart';

/** What other shops offer for a part of an order that its own shop can't supply. */
function offersFor(world: World, { lineId, order, items }: ShopPart): AlternativeOffer[] {
  // If the part was cancelled meanwhile, it is paid back already.
  if (order.state !== 'SUBSTITUTION_OFFERED') return [];
  const known = alternativeOffersIn(world);
  if (!known.some((one) => one.lineId === lineId)) {
    const { id: orderId, customerId } = order;
    for (const { productId, offerId, quantity } of items) {
      const others = salesIn(world).filter(({ product, offer }) => product.id === productId && offer.id !== offerId);
      const part = { orderId, lineId, customerId, quantity };
      known.push(...others.map(({ offer }) => alternativeOffer({ ...part, offerId: offer.id })));
    }
  }
  return known.filter((one) => one.lineId === lineId && !one.decision);
}

/**
 * Accepting one offer for an item declines the others. When none is left to decide, the part no longer waits for its
 * customer.
 */
function close(world: World, order: Order, { lineId, offerId, decision }: AlternativeOffer): void {
  const part = shopParts(order).find((one) => one.lineId === lineId);
  if (!part) return;
  const productOf = (id: string) => saleOf(world, id).product;
  const open = offersFor(world, part);
  if (decision === 'ACCEPT') {
    for (const one of open) if (productOf(one.offerId) === productOf(offerId)) one.decision = 'DECLINE';
  }
  if (open.some((one) => !one.decision)) return;
  // Accepted goods come with a new order, which has a delivery fee of its own.
  cancelByShop(world, order, { state: 'ITEM_UNAVAILABLE', shop: part.shop.id });
}

const cityOf = (wardId?: string | null) => WARDS.find(({ id }) => id === wardId)?.cityId;

export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/alternative-offers': (call, customer) => ({
      offers: shopParts(orderOf(call, customer))
        .flatMap((part) => offersFor(call.world, part))
        .map(({ id, offerId }) => {
          const { offer, shop } = saleOf(call.world, offerId);
          return {
            offer_id: id,
            merchant: shop.name,
            price: String(offer.price),
            from_your_city: cityOf(shop.wardId) === cityOf(customer.wardId),
          };
        }),
    }),
    'POST /alternative-offers/:offer': ({ world, params, body }, { customerId }) => {
      const found = alternativeOffersIn(world).find((one) => one.id === params.offer && one.customerId === customerId);
      const order = ordersIn(world).find(({ id }) => id === found?.orderId);
      const open = order ? shopParts(order).flatMap((part) => offersFor(world, part)) : [];
      if (!found || !order || !open.includes(found)) throw new Refusal(409, 'This offer has ended.');
      const { decision } = body;
      if (decision !== 'ACCEPT' && decision !== 'DECLINE') throw new Refusal(400, 'Accept or decline the offer.');
      // First the cart: an offer whose goods are refused stays open.
      if (decision === 'ACCEPT') putInCart(world, customerId, [found]);
      found.decision = decision;
      close(world, order, found);
      if (decision === 'DECLINE') return {};
      return { next_step: { text: 'The item is in your cart. Open the cart to order it.' } };
    },
  }),
};
