import type { Cart } from '../../records/cart';
import { CITIES, WARDS } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { wardAt } from '../../samples/wardPoints';
import { record } from '../../server/fields';
import type { World } from '../../server/World';
import { saleOf } from './marketplace';

/** What these take to bring an order within their city. */
const OWN_TEAMS: Record<string, number> = { kasozi: 3_000, 'wandegeya-kitchen': 2_500 };

export const cityOfWard = (wardId: unknown) => WARDS.find(({ id }) => id === wardId)?.cityId;

function cityOfDoor({ places }: Shopper, request: Record<string, unknown>): string | undefined {
  const { lat, lng } = record(request.deliveryCoordinates);
  const saved = places.find(({ saved_location_id }) => saved_location_id === request.deliverySavedLocationId);
  return cityOfWard(saved ? saved.ward_id : wardAt(Number(lat), Number(lng)));
}

/** Delivery by the merchants themselves; null unless each of them has people for it. */
export function merchantDelivery(world: World, customer: Shopper, { lines }: Cart, request: Record<string, unknown>) {
  const sellers = new Map(lines.map(({ offerId }) => saleOf(world, offerId).shop).map((shop) => [shop.id, shop]));
  const shops = [...sellers.values()];
  if (!shops.every(({ id }) => id in OWN_TEAMS)) return null;
  const city = cityOfDoor(customer, request);
  const distant = shops.find(({ wardId }) => cityOfWard(wardId) !== city);
  if (distant) {
    const home = CITIES.find(({ id }) => id === cityOfWard(distant.wardId))?.name;
    return { available: false, reason: `${distant.name} brings orders only within ${home}.` };
  }
  const total = shops.reduce((sum, { id }) => sum + (OWN_TEAMS[id] ?? 0), 0);
  return { available: true, delivery_total: String(total) };
}
