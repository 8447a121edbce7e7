import { CITIES, WARDS } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { CITY_PICKUP_POINTS } from '../../samples/cityPickupPoints';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';

/** Where the customers of a world can have their parcels. */
export const pickupPointsIn = stateOf(() => [...PICKUP_POINTS]);

/**
 * Two pickup points that take nothing now. They stand in the middle of a large city unless a situation names others.
 */
export const refusingPointsIn = stateOf(() => ({ full: 'pudo-makerere', closed: 'pudo-mulago' }));

export const NEAR_METERS = 12_000;
const METERS_PER_DEGREE = 111_320;

/** Takes the earth for flat, which is good enough within a town. */
export const meters = (from: { latitude: number; longitude: number }, to: { latitude: number; longitude: number }) =>
  Math.round(METERS_PER_DEGREE * Math.hypot(from.latitude - to.latitude, from.longitude - to.longitude));

/** The nearest first. */
export function pickupPointsNear(world: World, latitude: number, longitude: number) {
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw new Refusal(400, 'Choose a place first.');
  return pickupPointsIn(world)
    .map((point) => ({
      station_id: point.id,
      operator_name: point.name,
      address: point.address,
      distance_meters: meters({ latitude, longitude }, point),
    }))
    .filter(({ distance_meters }) => distance_meters <= NEAR_METERS)
    .sort((one, other) => one.distance_meters - other.distance_meters);
}

/** The city in which a customer shops. */
export function cityOf({ wardId, places, deliverTo }: Shopper): string | undefined {
  const place = places.find(({ saved_location_id }) => saved_location_id === deliverTo);
  return WARDS.find(({ id }) => id === (place?.ward_id ?? wardId))?.cityId;
}

/** The name of the city that a search is about: the customer's own, unless they have chosen another. */
export const searchedCity = (customer: Shopper, cityId = cityOf(customer)): string =>
  CITIES.find(({ id }) => id === cityId)?.name ?? 'Kampala';

/** The pickup points in the customer's city that take parcels from other cities. */
export const intercityPoints = (customer: Shopper) =>
  PICKUP_POINTS.filter(({ cityId, receivesFrom }) => cityId === cityOf(customer) && receivesFrom.length > 0).map(
    ({ id, name, address, receivesFrom }) => ({ pudo_id: id, name, address, receives_from: receivesFrom }),
  );

/**
 * The pickup point to which an order goes, if to any. What comes from another city waits at the nearest one unless the
 * customer names one.
 */
export function stationFor(customer: Shopper, { fulfillmentMode, pudoStationId }: Record<string, unknown>) {
  if (!fulfillmentMode) return undefined;
  const id = text(pudoStationId) || intercityPoints(customer)[0]?.pudo_id;
  if (id) return id;
  const problem = 'No pickup point in your city takes items from other cities. Choose another way to get your order.';
  throw new Refusal(409, problem);
}

export const ALL_PICKUP_POINTS = [...PICKUP_POINTS, ...CITY_PICKUP_POINTS];

export function pickupPointById(id: unknown) {
  const point = ALL_PICKUP_POINTS.find((one) => one.id === id);
  if (!point) throw new Refusal(404, 'This pickup point is closed.');
  return point;
}
