/*
 * Decides whether the first shop in the world may sell wholesale, by writing or deleting its
 * wholesale profile. The status comes from the body, with ACTIVE as the default.
 */
import { shopOwnersIn } from '../records/shopOwner';
import { wholesaleProfile, wholesaleProfilesIn } from '../records/wholesaleProfile';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';

export const levers: OpenRoutes = {
  'POST /decide-wholesale-selling': ({ world, body }) => {
    const [shopId] = shopOwnersIn(world).values();
    if (!shopId) throw new Refusal(409, 'Nobody keeps a shop in this world.');
    const profiles = wholesaleProfilesIn(world);
    const status = text(body.status) || 'ACTIVE';
    // NONE is never stored as a status: it removes the profile, as if the shop had never had one.
    if (status === 'NONE') {
      profiles.delete(shopId);
      return;
    }
    // A shop without a profile starts from a fresh one. The decision is spread over it, so other
    // fields stay and the version rises by one.
    const known = profiles.get(shopId) ?? wholesaleProfile();
    const decision = { status, decision_reason: text(body.reason) || null, version: known.version + 1 };
    profiles.set(shopId, { ...known, ...decision });
  },
};
