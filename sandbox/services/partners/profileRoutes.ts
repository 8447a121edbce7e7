import type { PartnerProfile } from '../../records/partnerProfile';
import type { Call, SignedIn, SignedInRoutes } from '../../server/Family';
import { checkVersion } from '../version';
import { sendContactCode, storeContact } from './partnerContacts';

const NOT_DATA = ['id', 'version', 'contacts', 'expectedVersion', 'locationMissing', 'restaurantProfile', 'part'];

/** A profile as its owner reads it. A place counts once it was confirmed on the map. */
export function profileView({ id, version, data, contacts }: PartnerProfile) {
  return { ...data, id, version, contacts, locationMissing: data.locationConfirmed !== true || !data.wardId };
}

/** Changes a profile at `path`, and its contacts below `contacts`. */
export function profileRoutes(
  path: `/${string}`,
  find: (call: Call, who: SignedIn) => PartnerProfile,
  contacts = `${path}/contacts`,
): SignedInRoutes {
  return {
    [`PATCH ${path}`]: (call: Call, who: SignedIn) => {
      const profile = find(call, who);
      checkVersion(profile, call.body.expectedVersion);
      // Clients send back the whole record with their edits, so all that is no data is left out.
      const edits = Object.entries(call.body).filter(([name]) => !NOT_DATA.includes(name));
      profile.data = { ...profile.data, ...Object.fromEntries(edits) };
      profile.version += 1;
      return profileView(profile);
    },
    [`POST ${contacts}/send-code`]: (call: Call, who: SignedIn) => sendContactCode(call, find(call, who).id),
    [`POST ${contacts}/verify`]: (call: Call, who: SignedIn) => {
      const profile = find(call, who);
      storeContact(call, profile.id, profile.contacts);
      profile.version += 1;
    },
  };
}
