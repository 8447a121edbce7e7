import type { Cart } from '../../records/cart';
import { CITIES } from '../../records/places';
import type { World } from '../../server/World';
import { cityOfWard } from './destinationCity';
import { saleOf } from './marketplace';

/** What the shops that bring orders themselves take for it within their city. */
const OWN_TEAMS: Record<string, number> = { kasozi: 3_000, 'wandegeya-kitchen': 2_500 };

/** What these shops take together. Without them, a delivery costs just so much less. */
export const ownTeamsPrice = (shopIds: string[]): number => shopIds.reduce((sum, id) => sum + (OWN_TEAMS[id] ?? 0), 0);

/** Delivery by the merchants themselves to a door in this city; null unless each of them has people for it. */
export function merchantDelivery(world: World, { lines }: Cart, city: string | undefined) {
  const sellers = new Map(lines.map(({ offerId }) => saleOf(world, offerId).shop).map((shop) => [shop.id, shop]));
  const shops = [...sellers.values()];
  if (!shops.every(({ id }) => id in OWN_TEAMS)) return null;
  const distant = shops.find(({ wardId }) => cityOfWard(wardId) !== city);
  if (distant) {
    const home = CITIES.find(({ id }) => id === cityOfWard(distant.wardId))?.name;
    return {
      available: false,
      reason: `${distant.name} brings orders only within ${home}, so Marevo brings this one.`,
    };
  }
  return { available: true, delivery_total: String(ownTeamsPrice([...sellers.keys()])) };
}
