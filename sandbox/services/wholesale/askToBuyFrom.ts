import { type RegularShop, regularShop, regularShopsIn } from '../../records/regularShop';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { shopById } from '../shopping/marketplace';

/**
 * A business asks a shop to make it a regular buyer. After the shop or the business has ended that, it may ask again.
 */
export function askToBuyFrom(world: World, businessId: string, wantedShop: unknown): RegularShop {
  const shopId = shopById(wantedShop).id;
  const all = regularShopsIn(world);
  const known = all.find((one) => one.businessId === businessId && one.shopId === shopId);
  if (known && known.status !== 'ENDED') throw new Refusal(409, 'You have asked this shop already.');
  if (known) return Object.assign(known, { status: 'REQUESTED', updatedAt: world.timeIn(0) });
  const asked = regularShop({ businessId, shopId, updatedAt: world.timeIn(0) });
  all.push(asked);
  return asked;
}
