import { type Cart, cartsIn } from '../../records/cart';
import { quotedDeliveriesIn } from '../../records/deliveryQuote';
import { newPin } from '../../records/newPin';
import { type Order, order, ordersIn } from '../../records/order';
import type { Shopper } from '../../records/shopper';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { closedKitchen } from './closedKitchen';
import { NEXT_DAY } from './deliveryQuote';
import { destinationCity, doorOf } from './destinationCity';
import { saleOf } from './marketplace';
import { merchantDelivery, ownTeamsPrice } from './merchantDelivery';
import { orderedItem } from './orderedItem';
import { stationFor } from './pickupPoints';
import { appliedPoints, cartPricing } from './pricing';

type Request = Record<string, unknown>;

export const orderOfCart = (world: World, { customerId }: Shopper, cartId: unknown): Order | undefined =>
  ordersIn(world).find((one) => one.customerId === customerId && one.cartId !== undefined && one.cartId === cartId);

/**
 * The revision of the cart that the client saw. Clients send it for carts that must be ordered exactly as they were
 * seen.
 */
const revisionIn = ({ foodCart, buildCart }: Request) => record(foodCart ?? buildCart);

/**
 * Refuses goods that can't be ordered as the cart holds them. A changed price is told once: the cart holds the new one
 * from then on.
 */
function checkGoods(world: World, cart: Cart): void {
  for (const line of cart.lines) {
    const sale = saleOf(world, line.offerId);
    const { offer, product } = sale;
    const closed = closedKitchen(sale);
    if (closed) throw new Refusal(409, closed);
    if (offer.stock < line.quantity) throw new Refusal(409, `Only ${offer.stock} of ${product.name} are left.`);
    // The price of a line with choices holds their extra cost too.
    if (line.choices?.length || offer.price === line.price) continue;
    line.price = offer.price;
    cart.version += 1;
    throw new Refusal(409, `The price of ${product.name} has changed.`, { newPrice: String(offer.price) });
  }
}

/** What the delivery costs, and how much less without the goods of some shops. */
function deliveryCosts(world: World, customer: Shopper, cart: Cart, request: Request): Partial<Order> {
  if (request.fulfillmentType === 'PICKUP') return { deliveryFee: 0 };
  if (request.merchantProvidedDelivery === true) {
    const own = merchantDelivery(world, cart, destinationCity(customer, request));
    if (!own?.delivery_total) throw new Refusal(409, 'The merchant can’t bring this order. Choose another delivery.');
    return { deliveryFee: Number(own.delivery_total), savedWithout: ownTeamsPrice };
  }
  const quoted = quotedDeliveriesIn(world).get(text(request.deliveryQuoteRef));
  const payable = Number(cartPricing(world, cart).payable_before_delivery);
  const isInForce = quoted && quoted.expiresAt > world.timeIn(0);
  if (!isInForce || quoted.cartId !== cart.id || quoted.orderTotal !== payable + quoted.deliveryTotal) {
    const details = { error_code: 'DELIVERY_QUOTE_CHANGED' };
    throw new Refusal(409, 'The delivery price has changed. Review it again.', details);
  }
  return { deliveryFee: quoted.deliveryTotal, savedWithout: quoted.savedWithout };
}

/**
 * The delivery quote that the customer has read. An order that its shop brings names no quote: the last one of the cart
 * was for it.
 */
const quoteFor = (world: World, { id }: Cart, { merchantProvidedDelivery, deliveryQuoteRef }: Request) =>
  merchantProvidedDelivery === true
    ? [...quotedDeliveriesIn(world).values()].filter(({ cartId }) => cartId === id).at(-1)
    : quotedDeliveriesIn(world).get(text(deliveryQuoteRef));

/** Makes the customer's cart an order, and empties it. A cart that is sent again leads to the order that it became. */
export function placeOrder(world: World, customer: Shopper, request: Request) {
  const { customerId } = customer;
  const seen = revisionIn(request);
  const earlier = orderOfCart(world, customer, seen.cart_id);
  if (earlier) return { order: earlier, recovered: true };

  const cart = cartsIn(world).get(customerId);
  if (!cart?.lines.length) throw new Refusal(409, 'Your cart is empty.');
  if (seen.cart_id && (seen.cart_id !== cart.id || seen.version !== cart.version)) {
    throw new Refusal(409, 'Your cart has changed.', { error_code: 'CART_CHANGED' });
  }
  checkGoods(world, cart);
  const costs = deliveryCosts(world, customer, cart, request);
  const quoted = quoteFor(world, cart, request);
  const pricing = cartPricing(world, cart);
  const isBrought = request.fulfillmentType !== 'PICKUP' && !request.fulfillmentMode;
  const { latitude, longitude } = doorOf(customer, request);
  const gift = request.gift ? record(request.gift) : undefined;
  const recipient = { name: text(request.recipientName), phone: text(request.recipientPhone) };
  const placed = order({
    customerId,
    state: 'NEW',
    payment: 'AWAITING_PAYMENT',
    placedAt: world.timeIn(0),
    fulfilment: isBrought ? 'DELIVERY' : 'PICKUP',
    stationId: stationFor(customer, request),
    door: isBrought ? { latitude, longitude } : undefined,
    isBroughtByShop: request.merchantProvidedDelivery === true,
    ...costs,
    deliverAt:
      request.deliveryTiming === NEXT_DAY ? quoted?.estimate?.earliest : text(request.deliverySlotStart) || undefined,
    service: quoted?.service ?? 'STANDARD',
    vehicle: quoted?.vehicle,
    isInterCity: quoted?.isInterCity,
    estimate: quoted?.estimate,
    recipient: recipient.name || recipient.phone ? recipient : undefined,
    discount: Number(pricing.items_subtotal) - Number(pricing.goods_total),
    taxAdded: Number(pricing.tax_added_total),
    promotions: pricing.promotions.map(({ code, discount_amount }) => ({ code, off: Number(discount_amount) })),
    pointsUsed: appliedPoints(cart),
    cartId: cart.id,
    deliveryPin: newPin(),
    items: cart.lines.map((line) => orderedItem(saleOf(world, line.offerId), line)),
    gift: gift && {
      recipientName: recipient.name,
      recipientPhone: recipient.phone,
      message: text(gift.message),
      senderName: text(gift.senderName),
      instructions: text(gift.deliveryInstructions),
    },
  });
  ordersIn(world).unshift(placed);
  cartsIn(world).delete(customerId);
  return { order: placed, recovered: false };
}
