import type { ChatParty } from '../../records/chatThread';
import { shopOwnersIn } from '../../records/shopOwner';
import type { Call, SignedIn } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { shopView } from '../wholesale/offers';
import { businessName } from '../wholesale/places';

export const shopParty = (shopId: string): ChatParty => ({
  id: shopId,
  name: shopView(shopId).business_name,
  kind: 'MERCHANT',
});

/** The name under which a business writes: that of its shop, if it keeps one. */
export function businessParty(world: World, businessId: string): ChatParty {
  const shopId = shopOwnersIn(world).get(businessId);
  return shopId ? shopParty(shopId) : { id: businessId, name: businessName(world, businessId), kind: 'MERCHANT' };
}

/** The business for which its member writes. */
export function memberParty({ world }: Call, { session: { actor } }: SignedIn): ChatParty {
  if (actor.type !== 'MERCHANT') throw new Refusal(403, 'Only members of the business can open this.');
  return businessParty(world, actor.id);
}
