import { partnerProfilesIn } from '../records/partnerProfile';
import { formOptions } from '../samples/partnerOptions';
import type { Call, Family, Route, SignedIn, SignedInRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { accountRoutes } from '../services/money/accountRoutes';
import { profileRoutes, profileView } from '../services/partners/profileRoutes';

const mine = ({ world }: Call, { account }: SignedIn) =>
  partnerProfilesIn(world).facility.filter(({ accountId }) => accountId === account.id);

/** The pickup point or the station that the path names. */
const find = (call: Call, who: SignedIn) => {
  const { node, kind } = call.params;
  const found = mine(call, who).find(({ id }) => id === node);
  if (!found || kind !== (found.data.facilityType === 'PUDO' ? 'pudos' : 'stations')) {
    throw new Refusal(404, 'This facility is not linked to your account.');
  }
  return found;
};

const NODE = '/nodes/:kind/:node';

const belowNode = (routes: SignedInRoutes): SignedInRoutes =>
  Object.fromEntries(Object.entries(routes).map(([route, work]) => [route.replace(' ', ` ${NODE}`) as Route, work]));

/** The pickup points and stations of an approved partner. */
export const family: Family = {
  base: '/pudo-partners',
  signedIn: {
    'GET /profile-options': () => formOptions(),
    'GET /facility-profiles': (call, who) => mine(call, who).map(profileView),
    ...belowNode(profileRoutes('/profile', find, '/contacts')),
    ...belowNode(accountRoutes((call, who) => find(call, who).id)),
  },
};
