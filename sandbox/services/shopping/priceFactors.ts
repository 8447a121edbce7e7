import type { Shopper } from '../../records/shopper';
import { wayToWard } from '../../samples/wardPoints';
import { record } from '../../server/fields';
import { stateOf } from '../../server/World';
import type { cartLoad } from './cartLoad';

/** Whether quotes say what made their price; they don't in most worlds. */
export const toldFactorsIn = stateOf(() => ({ isTold: false }));

/** On what the price of a delivery to this door depends: the way there and back, and the weight. */
export function priceFactors(
  { places }: Shopper,
  request: Record<string, unknown>,
  { shops, kilograms }: ReturnType<typeof cartLoad>,
): string {
  const { lat, lng } = record(request.deliveryCoordinates);
  const saved = places.find(({ saved_location_id }) => saved_location_id === request.deliverySavedLocationId);
  const door = saved ? ([saved.latitude, saved.longitude] as const) : ([Number(lat), Number(lng)] as const);
  const way = [...shops.values()].reduce((sum, { wardId }) => sum + 2 * wayToWard(wardId, door), 0);
  return `Price for ${Math.ceil(way)} km and ${Math.max(1, kilograms)} kg.`;
}
