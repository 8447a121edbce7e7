import { type Cart, cartsIn } from '../../records/cart';
import { quotedDeliveriesIn, quotedDelivery } from '../../records/deliveryQuote';
import { WARDS } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { deliveryPrice, LARGE_VEHICLES, motorcyclesFor, SERVICES } from './deliveryPrices';
import { saleOf } from './marketplace';
import { merchantDelivery } from './merchantDelivery';
import { nearerAlternatives } from './nearerShops';
import { cityOf, pickupPointById } from './pickupPoints';
import { cartPricing } from './pricing';
import { scheduleSlots } from './scheduleSlots';

const VALID_SECONDS = 15 * 60;

type Request = Record<string, unknown>;

function checkPlace({ places }: Shopper, request: Request): void {
  const { fulfillmentMode, pudoStationId, deliverySavedLocationId: placeId } = request;
  const point = record(request.deliveryCoordinates);
  if (pudoStationId) pickupPointById(pudoStationId);
  if (fulfillmentMode || places.some(({ saved_location_id }) => saved_location_id === placeId)) return;
  if (!Number.isFinite(point.lat) || !Number.isFinite(point.lng)) throw new Refusal(400, 'Choose where to deliver.');
}

function timing(world: World, request: Request) {
  const slots = scheduleSlots(world);
  const wanted = text(request.deliverySlotStart);
  const slot = slots.find(({ start }) => start === wanted);
  if (wanted && !slot) throw new Refusal(409, 'This delivery time is no longer available.');
  return {
    schedule_slots: slots,
    scheduled_slot: slot && { label: slot.label, start: slot.start },
    delivery_timing: text(request.deliveryTiming) || 'ASAP',
    delivery_scheduled_for: slot?.start ?? null,
  };
}

const services = (world: World, price: number) =>
  SERVICES.map(({ service, label, extra, hours }) => ({
    service,
    label,
    delivery_total: String(price + extra),
    available: service !== 'NIGHT',
    estimate: { earliest: world.timeIn(hours * 1800), latest: world.timeIn(hours * 3600) },
    reason_text: service === 'NIGHT' ? 'The shops in this order close in the evening.' : null,
    of: 1,
    available_for: 0,
  }));

function contentOf(world: World, customer: Shopper, { lines }: Cart) {
  const sales = lines.map(({ offerId }) => saleOf(world, offerId));
  const cities = sales.map(({ shop }) => WARDS.find(({ id }) => id === shop.wardId)?.cityId);
  return {
    shops: new Set(sales.map(({ shop }) => shop.id)),
    isLarge: sales.some(({ product }) => product.vertical === 'BUILD' || product.vertical === 'MOTORS'),
    isInterCity: cities.some((city) => city !== cityOf(customer)),
  };
}

/** What one way to get the cart costs, and which other ones there are. The order names the quote by its `ref`. */
export function deliveryQuote(world: World, customer: Shopper, request: Request) {
  const cart = cartsIn(world).get(customer.customerId);
  if (!cart?.lines.length) throw new Refusal(409, 'The cart is empty.');
  checkPlace(customer, request);
  const isDoor = !request.fulfillmentMode;
  const { shops, isLarge, isInterCity } = contentOf(world, customer, cart);
  const pricing = cartPricing(cart);
  const deliveryTotal = deliveryPrice(request);
  const quoted = quotedDelivery({
    customerId: customer.customerId,
    cartId: cart.id,
    cartVersion: cart.version,
    deliveryTotal,
    orderTotal: Number(pricing.payable_before_delivery) + deliveryTotal,
    expiresAt: world.timeIn(VALID_SECONDS),
  });
  quotedDeliveriesIn(world).set(quoted.ref, quoted);
  return {
    currency: 'UGX',
    mode: request.fulfillmentMode ?? 'DOOR',
    items_subtotal: pricing.items_subtotal,
    delivery_total: String(deliveryTotal),
    order_total: String(quoted.orderTotal),
    delivery_quote: { ref: quoted.ref, expires_at: quoted.expiresAt },
    motorcycles_used: motorcyclesFor(request),
    inter_city: isInterCity,
    ...(isDoor && {
      ...timing(world, request),
      timing_options: [{ timing: 'ASAP', label: 'As soon as possible', delivery_total: String(deliveryTotal) }],
      service_options: services(world, deliveryPrice({ ...request, deliveryService: 'STANDARD' })),
      vehicle_options: isLarge
        ? LARGE_VEHICLES.map((vehicle) => ({
            ...vehicle,
            delivery_total: String(deliveryPrice({ ...request, deliveryVehiclePreference: vehicle.preference })),
          }))
        : [],
      several_deliveries: shops.size > 1,
      merchant_provided_delivery: merchantDelivery(world, customer, cart, request),
    }),
    notices: [],
    nearer_alternatives: nearerAlternatives(world, cart),
  };
}
