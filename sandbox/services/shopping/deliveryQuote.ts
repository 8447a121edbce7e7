/*
 * Prices the way in which a customer wants to get the cart, and lists the other services, times
 * and vehicles with their prices. The request is checked against the load first, and a refusal
 * there ends the call before anything is priced. A service or vehicle that can't be had is then
 * replaced, and the price of the result is split between customer and shops. That split goes into
 * a quote, stored in the world under its `ref`, and into the answer. All alternatives are priced
 * by the same function, so they differ from the quote just by what they change.
 */
import { type Cart, cartsIn } from '../../records/cart';
import { quotedDeliveriesIn, quotedDelivery } from '../../records/deliveryQuote';
import { CITIES } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { cartLoad, type Load } from './cartLoad';
import { carriesHeavy, heavyVehicles, LARGE_VEHICLES, motorcyclesFor, SERVICES, vehicleFor } from './deliveryPrices';
import { cityOfWard, destinationCity, doorOf } from './destinationCity';
import { cityOf } from './goods';
import { goodsArrival } from './goodsArrival';
import { customersPrice, loadPrice, savedWithout } from './loadPrice';
import { saleOf } from './marketplace';
import { merchantDelivery } from './merchantDelivery';
import { nearerAlternatives } from './nearerShops';
import { nextMorning, nightExtra } from './nightDelivery';
import { windowFrom } from './orderView';
import { pickupPointById, refusingPointsIn, stationFor } from './pickupPoints';
import { priceFactors, toldFactorsIn } from './priceFactors';
import { cartPricing } from './pricing';
import { scheduleSlots } from './scheduleSlots';
import { inDaytime } from './stationView';

/**
 * In seconds, as `timeIn` takes them: 900 for a quarter of an hour.
 */
const VALID_SECONDS = 15 * 60;
/**
 * Sent to clients as a timing option and expected back as `deliveryTiming`, so both sides must use
 * the same word.
 */
export const NEXT_DAY = 'NEXT_DAY';

type Request = Record<string, unknown>;

/** In kilograms: what a pickup point can store for one customer. */
const STORED = 100;

/**
 * The limit itself is still accepted: 100 kg pass, 101 kg are refused.
 */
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
  // A pickup point or a saved place settles the matter, so the coordinates below are not even read
  // for them.
  if (stationId || customer.places.some(({ saved_location_id }) => saved_location_id === placeId)) return;
  // `Number.isFinite` converts nothing, so coordinates sent as text are refused just like missing
  // ones.
  if (!Number.isFinite(point.lat) || !Number.isFinite(point.lng)) throw new Refusal(400, 'Choose where to deliver.');
  if (isAbroad(Number(point.lat), Number(point.lng))) {
    throw new Refusal(409, 'Marevo delivers only in Uganda. Choose another place.');
  }
}

/** A meal would be cold in another town. */
function checkMeal({ goods, isInterCity }: Load): void {
  const dish = isInterCity && goods.find(({ meal }) => meal);
  if (!dish) return;
  const problem = `Meals of ${dish.shop.name} are brought only within ${cityOf(dish)?.name}.`;
  throw new Refusal(409, `${problem} Choose a place there.`);
}

function timing(world: World, request: Request, { isInterCity }: Load) {
  // Reckoned with the standard service whatever the customer chose, so the list of slots does not
  // change with the service.
  const soonest = goodsArrival(world, { from: world.timeIn(0), service: 'STANDARD', isInterCity });
  const slots = scheduleSlots(world).filter(({ start }) => start >= soonest.earliest);
  const wanted = text(request.deliverySlotStart);
  const slot = slots.find(({ start }) => start === wanted);
  // A slot that was offered earlier can drop out as time passes. It is refused rather than
  // silently replaced by another time.
  if (wanted && !slot) throw new Refusal(409, 'This delivery time is no longer available.');
  return {
    schedule_slots: slots,
    scheduled_slot: slot && { label: slot.label, start: slot.start },
    delivery_timing: text(request.deliveryTiming) || 'ASAP',
    delivery_scheduled_for: slot?.start ?? null,
  };
}

/**
 * Kampala is three hours ahead of UTC all year. Adding this lets `getUTCHours` read the local
 * hour, whatever the time zone of the server.
 */
const KAMPALA_MS = 3 * 3_600_000;

/** Why a service is not offered at this time; null if it is. */
function serviceProblem(service: string, slotStart: string): string | null {
  // Holds at any hour, so night delivery stays in the list of services but is marked as not
  // available.
  if (service === 'NIGHT') return 'Only some shops offer night delivery.';
  // A slot at 14:00 UTC starts at 17:00 in Kampala and counts as evening. Without a slot, priority
  // delivery is not refused.
  const isEvening = slotStart !== '' && new Date(Date.parse(slotStart) + KAMPALA_MS).getUTCHours() >= 17;
  return service === 'PRIORITY' && isEvening ? 'Priority delivery ends at 17:00.' : null;
}

/** How long the kitchen needs for the dishes of a cart; nothing for goods. */
function cookingMinutes(world: World, { lines }: Cart): number | undefined {
  const meals = lines.flatMap(({ offerId }) => saleOf(world, offerId).meal ?? []);
  // Dishes cook side by side, so the slowest one counts: 20 and 35 minutes make 35, not 55.
  // Without meals the result must be undefined, since `arrival` tells goods by that, and the
  // maximum of an empty list would be minus infinity.
  return meals.length > 0 ? Math.max(...meals.map(({ preparation }) => preparation)) : undefined;
}

/** When an order arrives if it is placed now. A meal is on its way as soon as it is cooked, at any hour. */
function arrival(
  world: World,
  { service, rideMinutes }: (typeof SERVICES)[number],
  { cooking, isInterCity }: Pick<Wanted, 'cooking' | 'isInterCity'>,
) {
  // One meal is enough to leave this branch, even if the cart holds goods, too. With 30 minutes of
  // cooking and a ride of 20, the order arrives 40 to 50 minutes from now.
  if (cooking === undefined) return goodsArrival(world, { from: world.timeIn(0), service, isInterCity });
  return {
    earliest: world.timeIn((cooking + rideMinutes / 2) * 60),
    latest: world.timeIn((cooking + rideMinutes) * 60),
  };
}

interface Wanted {
  /**
   * The whole price with this service, including what shops pay of it.
   */
  priceWith: (service: string) => number;
  isDoor: boolean;
  /**
   * Empty if the customer chose no slot.
   */
  slotStart: string;
  isNextDay: boolean;
  isInterCity: boolean;
  /**
   * In minutes; missing if the cart has no meal.
   */
  cooking?: number;
}

/** The services that bring an order. Only one goes to pickup points, by day: at night they are closed. */
const services = (world: World, { priceWith, isDoor, slotStart, isNextDay, ...way }: Wanted) =>
  SERVICES.filter(({ service }) => isDoor || service === 'STANDARD').map((one) => {
    const { service, label } = one;
    const problem = serviceProblem(service, slotStart);
    // A chosen slot wins over the next morning, and both win over the time that the goods or the
    // kitchen need.
    const estimate = slotStart ? windowFrom(slotStart) : isNextDay ? nextMorning(world) : arrival(world, one, way);
    return {
      service,
      label,
      delivery_total: String(priceWith(service)),
      available: !problem,
      estimate: isDoor ? estimate : inDaytime(estimate),
      reason_text: problem,
      of: 1,
      available_for: 0,
    };
  });

/**
 * The request whose price is quoted. The cheapest other service or vehicle takes the place of one that can't be had.
 */
function pricedRequest(request: Request, load: Load, refusal: string | null): Request {
  // For 800 kg with a tricycle, which carries 700, this is true, and the van takes its place:
  // `heavyVehicles` lists the smallest vehicle first. The spreads below add nothing when their
  // condition fails.
  const needsOther = load.needsVehicle && !carriesHeavy(request, load);
  return {
    ...request,
    ...(refusal && { deliveryService: 'STANDARD' }),
    ...(needsOther && { deliveryVehiclePreference: heavyVehicles(load)[0]?.preference }),
  };
}

/** The vehicles among which a buyer chooses. What no motorcycle carries needs one of them. */
function vehicleOptions(request: Request, load: Load, priceWith: (vehicle: string) => number) {
  // Gets the customer's own request, not the priced one. So a choice is still required although
  // the quote already reckons with a vehicle that fits.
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
  // The load counts just the shops whose goods are carried, so a cart with nothing but airtime has
  // none.
  if (shops.size === 0) return ['Nothing of this order has to be brought to you.'];
  return isDoor && isFresh ? ['This order has fresh food. Somebody must be there to take it.'] : [];
}

/** At night, customers pay less if they can wait until the morning. */
function timingOptions(world: World, priceAt: (night: number) => number) {
  // Zero when no night price applies; then waiting saves nothing and one option is enough.
  const atOnce = nightExtra(world);
  const asap = { timing: 'ASAP', label: 'As soon as possible', after_hours: atOnce > 0 };
  const options = [{ ...asap, delivery_total: String(priceAt(atOnce)) }];
  if (atOnce === 0) return options;
  return [...options, { timing: NEXT_DAY, label: 'Tomorrow morning', delivery_total: String(priceAt(0)) }];
}

/**
 * For a door in the country the destination is undefined, so shops in a known city count as being
 * from another one.
 */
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
  // A customer without a cart and one with an empty cart get the same refusal.
  const cart = cartsIn(world).get(customer.customerId);
  if (!cart?.lines.length) throw new Refusal(409, 'The cart is empty.');
  const isDoor = !request.fulfillmentMode;
  const city = destinationCity(customer, request);
  const load = cartLoad(world, cart, city);
  checkPlace(world, customer, request, load);
  checkMeal(load);
  const pricing = cartPricing(world, cart);
  const goods = Number(pricing.payable_before_delivery);
  const slotStart = text(request.deliverySlotStart);
  // Pickup points are served by the standard service alone, so there is no other service to
  // refuse.
  const refusal = isDoor ? serviceProblem(text(request.deliveryService), slotStart) : null;
  const priced = pricedRequest(request, load, refusal);
  const isNextDay = request.deliveryTiming === NEXT_DAY;
  // The night price falls on a door delivery that leaves at once. A slot, the next morning and a
  // pickup point are reckoned without it.
  const night = isDoor && !slotStart && !isNextDay ? nightExtra(world) : 0;
  const { latitude, longitude } = doorOf(customer, request);
  const door = { latitude, longitude };
  const way = { request: priced, door, night };
  const deliveryTotal = loadPrice(world, load, way);
  // Suppose the load costs 7,000 and the customer pays 2,000 of it: shops pay 5,000. A vehicle for
  // which the customer would pay 9,000 is then shown at 14,000, from which clients take off the
  // 5,000.
  const paidByCustomer = customersPrice(world, load, way);
  const paidByShop = deliveryTotal - paidByCustomer;
  // Clients take what shops pay for the present choice off the price of every other one, too, so it is on top of each.
  const priceWith = (change: Request, atNight = night) =>
    customersPrice(world, load, { door, night: atNight, request: { ...priced, ...change } }) + paidByShop;
  const cooking = cookingMinutes(world, cart);
  // Also needed for pickup, because the stored quote takes its estimate from this list.
  const options = services(world, {
    priceWith: (deliveryService) => priceWith({ deliveryService }),
    isDoor,
    slotStart,
    isNextDay,
    isInterCity: load.isInterCity,
    cooking,
  });
  // Taken from the priced request, so a refused service is stored as the standard one, in line
  // with its price.
  const wanted = text(priced.deliveryService) || 'STANDARD';
  // `deliveryTotal` is the customer's share here, while `delivery_total` in the answer is the full
  // price. If a shop pays all of 5,000 for goods of 60,000, the quote holds 0 and 60,000, and the
  // answer says 5000 and 60000.
  const quoted = quotedDelivery({
    customerId: customer.customerId,
    cartId: cart.id,
    cartVersion: cart.version,
    deliveryTotal: paidByCustomer,
    orderTotal: goods + paidByCustomer,
    service: wanted,
    vehicle: vehicleFor(priced).label,
    isInterCity: load.isInterCity,
    savedWithout: savedWithout(world, load, way),
    estimate: options.find(({ service }) => service === wanted)?.estimate,
    expiresAt: world.timeIn(VALID_SECONDS),
  });
  quotedDeliveriesIn(world).set(quoted.ref, quoted);
  // Amounts leave as text. Slots, timing and vehicles are left out for pickup and for a cart of
  // which nothing is carried.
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
    service_options: load.shops.size > 0 ? options : undefined,
    ...(isDoor &&
      load.shops.size > 0 && {
        ...timing(world, request, load),
        timing_options: timingOptions(world, (atNight) => priceWith({}, atNight)),
        factors_line: toldFactorsIn(world).isTold ? priceFactors(load, way) : null,
        requested_service_unavailable: refusal ? { reason_text: refusal } : null,
        ...vehicleOptions(request, load, (deliveryVehiclePreference) => priceWith({ deliveryVehiclePreference })),
        several_deliveries: load.shops.size > 1,
        merchant_provided_delivery: merchantDelivery(world, cart, city),
      }),
    notices: notices(load, isDoor),
    nearer_alternatives: nearerAlternatives(world, cart, city),
  };
}
