import { newId } from '../../records/newId';
import type { PersonalListing } from '../../records/personalListing';
import { CITIES, WARDS } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { cityOf, pickupPointById } from '../shopping/pickupPoints';
import { basketOf, chosenFromBasket } from './basket';
import { stationOf, wayPrice } from './market';

const VALID_SECONDS = 15 * 60;

/** The prices that a buyer was told. The order names them by their fingerprint. */
interface UsedQuote {
  customerId: string;
  method: 'PUDO' | 'DIRECT';
  /** A pickup point, or a saved place. */
  destinationId: string;
  /** The price of each listing. */
  prices: Map<string, number>;
  deliveryFee: number;
  total: number;
  endsAt: string;
}

const quotesIn = stateOf(() => new Map<string, UsedQuote>());

const buyersCity = (customer: Shopper) => cityOf(customer) ?? 'kampala';

/** Whether an agent can fetch all these things from their sellers and bring them to the buyer in the same city. */
const isBroughtIn = (city: string, listings: PersonalListing[]) =>
  listings.every((one) => one.packed && one.pickupPlaceId && stationOf(one)?.cityId === city);

/** Where the buyer can get these things. */
export function pickupChoices(world: World, customer: Shopper, listingIds: unknown) {
  const listings = chosenFromBasket(world, customer, listingIds);
  const city = buyersCity(customer);
  const town = CITIES.find(({ id }) => id === city)?.name ?? null;
  return {
    town,
    note: 'The staff keep your item for seven days. Bring your PIN.',
    options: PICKUP_POINTS.filter(({ cityId }) => cityId === city).map(({ id, name, address }) => ({
      station_id: id,
      name,
      address,
      town,
    })),
    direct_delivery_enabled: isBroughtIn(city, listings),
  };
}

function checkDestination(customer: Shopper, listings: PersonalListing[], request: Record<string, unknown>) {
  if (request.deliveryMethod === 'PUDO') {
    return { method: 'PUDO', point: pickupPointById(request.destinationStationId) } as const;
  }
  if (request.deliveryMethod !== 'DIRECT') throw new Refusal(400, 'Choose how you get your items.');
  const place = customer.places.find(
    ({ saved_location_id }) => saved_location_id === request.destinationSavedLocationId,
  );
  if (!place) throw new Refusal(404, 'This place is no longer saved.');
  const city = WARDS.find(({ id }) => id === place.ward_id)?.cityId;
  if (!city || !isBroughtIn(city, listings)) throw new Refusal(409, "Choose a place in the seller's town.");
  return { method: 'DIRECT', place } as const;
}

/** What each seller's things cost with their way to the buyer. The price holds for a quarter of an hour. */
export function quoteUsed(world: World, customer: Shopper, request: Record<string, unknown>) {
  const listings = chosenFromBasket(world, customer, request.listingIds);
  const to = checkDestination(customer, listings, request);
  const parts = listings.map((one) => ({
    items: [{ listing_id: one.id, title: one.title }],
    item_total: one.price,
    delivery_fee: wayPrice(one, to.method === 'PUDO' ? to.point.cityId : undefined),
    seller_covers_delivery: one.sellerPaysDelivery,
  }));
  const deliveryFee = parts.reduce((sum, part) => sum + (part.seller_covers_delivery ? 0 : part.delivery_fee), 0);
  const total = listings.reduce((sum, { price }) => sum + price, deliveryFee);
  const routeFingerprint = newId('route');
  quotesIn(world).set(routeFingerprint, {
    customerId: customer.customerId,
    method: to.method,
    destinationId: to.method === 'PUDO' ? to.point.id : to.place.saved_location_id,
    prices: new Map(listings.map(({ id, price }) => [id, price])),
    deliveryFee,
    total,
    endsAt: world.timeIn(VALID_SECONDS),
  });
  // The quote tells the buyer today's prices, so the basket keeps them as seen.
  for (const { id, price } of listings) basketOf(world, customer).set(id, price);
  return {
    parts,
    total,
    note: 'Pay within 15 minutes to keep this price.',
    payment_enabled: true,
    routeFingerprint,
  };
}

const sameIds = (one: unknown, other: Iterable<string>) =>
  Array.isArray(one) && JSON.stringify([...one].sort()) === JSON.stringify([...other].sort());

/** The quote that an order names. Refuses an order that differs from its quote or comes too late. */
export function quoteInForce(world: World, { customerId }: Shopper, request: Record<string, unknown>): UsedQuote {
  const quote = quotesIn(world).get(String(request.routeFingerprint));
  const destinationId = request.destinationStationId ?? request.destinationSavedLocationId;
  const isTheSame =
    quote?.customerId === customerId &&
    quote.method === request.deliveryMethod &&
    quote.destinationId === destinationId &&
    sameIds(request.listingIds, quote.prices.keys()) &&
    String(quote.total) === request.expectedTotal;
  if (!quote || !isTheSame) throw new Refusal(409, 'This purchase differs from its price. Review the prices again.');
  if (quote.endsAt <= world.timeIn(0)) throw new Refusal(409, 'This price has run out. Review the prices again.');
  return quote;
}
