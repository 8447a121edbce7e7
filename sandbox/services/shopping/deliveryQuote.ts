import { type Cart, cartsIn } from '../../records/cart';
import { quotedDeliveriesIn, quotedDelivery } from '../../records/deliveryQuote';
import { CITIES } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { cartLoad, type Load } from './cartLoad';
import {
  FREE_DELIVERY_FROM,
  heavyVehicles,
  LARGE_VEHICLES,
  motorcyclesFor,
  SERVICES,
  vehicleFor,
} from './deliveryPrices';
import { cityOfWard, destinationCity, doorOf } from './destinationCity';
import { goodsArrival } from './goodsArrival';
import { carriesHeavy, loadPrice, savedWithout } from './loadPrice';
import { saleOf } from './marketplace';
import { merchantDelivery } from './merchantDelivery';
import { nearerAlternatives } from './nearerShops';
import { nextMorning, nightExtra } from './nightDelivery';
import { windowFrom } from './orderView';
import { pickupPointById, refusingPointsIn, stationFor } from './pickupPoints';
import { priceFactors, toldFactorsIn } from './priceFactors';
import { cartPricing } from './pricing';
import { scheduleSlots } from './scheduleSlots';

const VALID_SECONDS = 15 * 60;
export const NEXT_DAY = 'NEXT_DAY';

type Request = Record<string, unknown>;

/** In kilograms: what a pickup point can store for one customer. */
const STORED = 100;

function checkPickupPoint(world: World, id: unknown, { kilograms }: Load): void {
  const { name } = pickupPointById(id);
  const { full, closed } = refusingPointsIn(world);
  if (id === full) throw new Refusal(409, `${name} is full. Choose another one.`);
  if (id === closed) throw new Refusal(409, `${name} is closed until next week. Choose another one.`);
  if (kilograms > STORED) throw new Refusal(409, `${name} takes up to ${STORED} kg. Choose a delivery to the door.`);
}

/** Whether a point lies outside Uganda, roughly. People who try the app out may sit anywhere. */
const isAbroad = (lat: number, lng: number) => lat < -1.5 || lat > 4.3 || lng < 29.5 || lng > 35.1;

function checkPlace(world: World, customer: Shopper, request: Request, load: Load): void {
  const { deliverySavedLocationId: placeId } = request;
  const point = record(request.deliveryCoordinates);
  const stationId = stationFor(customer, request);
  if (stationId) checkPickupPoint(world, stationId, load);
  if (stationId || customer.places.some(({ saved_location_id }) => saved_location_id === placeId)) return;
  if (!Number.isFinite(point.lat) || !Number.isFinite(point.lng)) throw new Refusal(400, 'Choose where to deliver.');
  if (isAbroad(Number(point.lat), Number(point.lng))) {
    throw new Refusal(409, 'Marevo delivers only in Uganda. Choose another place.');
  }
}

function timing(world: World, request: Request, { isInterCity }: Load) {
  const soonest = goodsArrival(world, { from: world.timeIn(0), service: 'STANDARD', isInterCity });
  const slots = scheduleSlots(world).filter(({ start }) => start >= soonest.earliest);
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

const KAMPALA_MS = 3 * 3_600_000;

/** Why a service is not offered at this time; null if it is. */
function serviceProblem(service: string, slotStart: string): string | null {
  if (service === 'NIGHT') return 'Only some shops offer night delivery.';
  const isEvening = slotStart !== '' && new Date(Date.parse(slotStart) + KAMPALA_MS).getUTCHours() >= 17;
  return service === 'PRIORITY' && isEvening ? 'Priority delivery ends at 17:00.' : null;
}

/** How long the kitchen needs for the dishes of a cart; nothing for goods. */
function cookingMinutes(world: World, { lines }: Cart): number | undefined {
  const meals = lines.flatMap(({ offerId }) => saleOf(world, offerId).meal ?? []);
  return meals.length > 0 ? Math.max(...meals.map(({ preparation }) => preparation)) : undefined;
}

/** When an order arrives if it is placed now. A meal is on its way as soon as it is cooked, at any hour. */
function arrival(
  world: World,
  { service, rideMinutes }: (typeof SERVICES)[number],
  { cooking, isInterCity }: Pick<Wanted, 'cooking' | 'isInterCity'>,
) {
  if (cooking === undefined) return goodsArrival(world, { from: world.timeIn(0), service, isInterCity });
  return {
    earliest: world.timeIn((cooking + rideMinutes / 2) * 60),
    latest: world.timeIn((cooking + rideMinutes) * 60),
  };
}

interface Wanted {
  price: number;
  slotStart: string;
  isNextDay: boolean;
  isInterCity: boolean;
  cooking?: number;
}

const services = (world: World, { price, slotStart, isNextDay, ...way }: Wanted) =>
  SERVICES.map((one) => {
    const { service, label, extra } = one;
    const problem = serviceProblem(service, slotStart);
    return {
      service,
      label,
      delivery_total: String(price + extra),
      available: !problem,
      estimate: slotStart ? windowFrom(slotStart) : isNextDay ? nextMorning(world) : arrival(world, one, way),
      reason_text: problem,
      of: 1,
      available_for: 0,
    };
  });

/**
 * The request whose price is quoted. The cheapest other service or vehicle takes the place of one that can't be had.
 */
function pricedRequest(request: Request, load: Load, refusal: string | null): Request {
  const needsOther = load.needsVehicle && !carriesHeavy(request, load);
  return {
    ...request,
    ...(refusal && { deliveryService: 'STANDARD' }),
    ...(needsOther && { deliveryVehiclePreference: heavyVehicles(load)[0]?.preference }),
  };
}

/** The vehicles among which a buyer chooses. What no motorcycle carries needs one of them. */
function vehicleOptions(request: Request, load: Load, priceWith: (vehicle: string) => number) {
  const { isLarge, needsVehicle } = load;
  const vehicles = needsVehicle ? heavyVehicles(load) : isLarge ? LARGE_VEHICLES : [];
  return {
    vehicle_choice_required: needsVehicle && !carriesHeavy(request, load),
    vehicle_options: vehicles.map((vehicle) => ({
      ...vehicle,
      delivery_total: String(priceWith(vehicle.preference)),
    })),
  };
}

function notices({ shops, isFresh }: Load, isDoor: boolean): string[] {
  if (shops.size === 0) return ['Nothing of this order has to be brought to you.'];
  return isDoor && isFresh ? ['This order has fresh food. Somebody must be there to take it.'] : [];
}

/** At night, customers pay less if they can wait until the morning. */
function timingOptions(world: World, deliveryTotal: number, night: number) {
  const atOnce = nightExtra(world);
  const asap = { timing: 'ASAP', label: 'As soon as possible', after_hours: atOnce > 0 };
  const options = [{ ...asap, delivery_total: String(deliveryTotal - night + atOnce) }];
  if (atOnce === 0) return options;
  return [...options, { timing: NEXT_DAY, label: 'Tomorrow morning', delivery_total: String(deliveryTotal - night) }];
}

const sellers = ({ shops }: Load, destination: string | undefined) =>
  [...shops.values()].map(({ id, name, wardId }) => {
    const city = cityOfWard(wardId);
    return {
      merchant_id: id,
      merchant: name,
      merchant_city: CITIES.find((one) => one.id === city)?.name,
      from_another_city: city !== destination,
    };
  });

/** What one way to get the cart costs, and which other ones there are. The order names the quote by its `ref`. */
export function deliveryQuote(world: World, customer: Shopper, request: Request) {
  const cart = cartsIn(world).get(customer.customerId);
  if (!cart?.lines.length) throw new Refusal(409, 'The cart is empty.');
  const isDoor = !request.fulfillmentMode;
  const city = destinationCity(customer, request);
  const load = cartLoad(world, cart, city);
  checkPlace(world, customer, request, load);
  const pricing = cartPricing(world, cart);
  const goods = Number(pricing.payable_before_delivery);
  const slotStart = text(request.deliverySlotStart);
  const refusal = isDoor ? serviceProblem(text(request.deliveryService), slotStart) : null;
  const priced = pricedRequest(request, load, refusal);
  const isNextDay = request.deliveryTiming === NEXT_DAY;
  const night = isDoor && !slotStart && !isNextDay ? nightExtra(world) : 0;
  const { latitude, longitude } = doorOf(customer, request);
  const door = { latitude, longitude };
  const way = { request: priced, door, night };
  const priceWith = (change: Request) => loadPrice(world, load, { ...way, request: { ...priced, ...change } });
  const deliveryTotal = priceWith({});
  const [onlyShop = ''] = load.shops.size === 1 ? load.shops.keys() : [];
  const paidByShop = goods >= (FREE_DELIVERY_FROM[onlyShop] ?? Number.POSITIVE_INFINITY) ? deliveryTotal : 0;
  const cooking = cookingMinutes(world, cart);
  const price = priceWith({ deliveryService: 'STANDARD' });
  const options = services(world, { price, slotStart, isNextDay, isInterCity: load.isInterCity, cooking });
  const wanted = text(priced.deliveryService) || 'STANDARD';
  const quoted = quotedDelivery({
    customerId: customer.customerId,
    cartId: cart.id,
    cartVersion: cart.version,
    deliveryTotal: deliveryTotal - paidByShop,
    orderTotal: goods + deliveryTotal - paidByShop,
    service: wanted,
    vehicle: vehicleFor(priced).label,
    isInterCity: load.isInterCity,
    savedWithout: savedWithout(world, load, way),
    estimate: isDoor || cooking !== undefined ? options.find(({ service }) => service === wanted)?.estimate : undefined,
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
    inter_city: load.isInterCity,
    service_by_merchant: sellers(load, city),
    merchant_free_delivery: paidByShop > 0 ? { total: String(paidByShop) } : null,
    ...(isDoor &&
      load.shops.size > 0 && {
        ...timing(world, request, load),
        timing_options: timingOptions(world, deliveryTotal, night),
        service_options: options,
        factors_line: toldFactorsIn(world).isTold ? priceFactors(door, load) : null,
        requested_service_unavailable: refusal ? { reason_text: refusal } : null,
        ...vehicleOptions(request, load, (deliveryVehiclePreference) => priceWith({ deliveryVehiclePreference })),
        several_deliveries: load.shops.size > 1,
        merchant_provided_delivery: merchantDelivery(world, cart, city),
      }),
    notices: notices(load, isDoor),
    nearer_alternatives: nearerAlternatives(world, cart, city),
  };
}
