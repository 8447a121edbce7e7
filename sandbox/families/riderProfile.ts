import { partnerProfilesIn } from '../records/partnerProfile';
import { formOptions } from '../samples/partnerOptions';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { profileRoutes, profileView } from '../services/partners/profileRoutes';

const find = ({ world }: Call, { account }: SignedIn) => {
  const found = partnerProfilesIn(world).rider.find(({ accountId }) => accountId === account.id);
  if (!found) throw new Refusal(403, 'You are not an approved delivery partner yet.');
  return found;
};

/** An approved rider, and what they drive. */
export const family: Family = {
  base: '/delivery-partners',
  signedIn: {
    'GET /profile-options': () => formOptions(),
    'GET /rider-profile': (call, who) => profileView(find(call, who)),
    ...profileRoutes('/rider-profile', find),
  },
};
