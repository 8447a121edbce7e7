import { partnerProfilesIn } from '../records/partnerProfile';
import { formOptions } from '../samples/partnerOptions';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { profileRoutes, profileView } from '../services/partners/profileRoutes';

const find = ({ world }: Call, { account }: SignedIn) => {
  const found = partnerProfilesIn(world).merchant.find(({ accountId }) => accountId === account.id);
  if (!found) throw new Refusal(403, 'Your business is not approved yet.');
  return found;
};

/** What an approved merchant says of its business. */
export const family: Family = {
  base: '/merchants',
  signedIn: {
    'GET /profile-options': () => formOptions(),
    'GET /business-profile': (call, who) => profileView(find(call, who)),
    ...profileRoutes('/business-profile', find),
  },
};
