import { WARDS } from '../../records/places';
import type { SavedPlace, Shopper } from '../../records/shopper';
import { wardAt } from '../../samples/wardPoints';
import { record } from '../../server/fields';
import { cityOf, pickupPointById } from './pickupPoints';

type Request = Record<string, unknown>;

export const cityOfWard = (wardId: unknown) => WARDS.find(({ id }) => id === wardId)?.cityId;

/** The door that a checkout names: a saved place, or a point on the map. */
export function doorOf({ places }: Shopper, request: Request): Pick<SavedPlace, 'latitude' | 'longitude' | 'ward_id'> {
  const { lat, lng } = record(request.deliveryCoordinates);
  const saved = places.find(({ saved_location_id }) => saved_location_id === request.deliverySavedLocationId);
  return saved ?? { latitude: Number(lat), longitude: Number(lng), ward_id: null };
}

/**
 * The city to which an order goes. Without a named pickup point, what a customer collects goes to the customer's own
 * city. Undefined for a door in the country.
 */
export function destinationCity(customer: Shopper, request: Request): string | undefined {
  if (request.pudoStationId) return pickupPointById(request.pudoStationId).cityId;
  if (request.fulfillmentMode) return cityOf(customer);
  const { latitude, longitude, ward_id } = doorOf(customer, request);
  return cityOfWard(ward_id ?? wardAt(latitude, longitude));
}
