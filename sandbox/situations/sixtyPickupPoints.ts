/*
 * Gives Ruth Akello's account one application of a company with sixty pickup points, spread in
 * turn over the wards that it serves.
 */
import { applicationsIn } from '../records/partnerApplication';
import { WARDS } from '../records/places';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { startApplication } from '../services/partners/startApplication';
import { situation as nobodyYet } from './nobodyYet';

/** The company has none in Kawempe and Mukono. */
const SERVED = WARDS.filter(({ name }) => name !== 'Kawempe' && name !== 'Mukono');

export const situation: Situation = {
  name: 'sixty pickup points',
  start: (world) => {
    // Creates the account that is looked up next.
    nobodyYet.start(world);
    const account = accountByEmail(world, 'ruth.akello@example.com');
    const facilities = Array.from({ length: 60 }, (_, index) => {
      // The remainder goes round the wards: if there were ten, index 10 would be back at the
      // first.
      const ward = SERVED[index % SERVED.length];
      return {
        facilityType: 'PUDO',
        facilityName: `${ward?.name} ${index + 1}`,
        stationType: 'SHOP',
        contactMode: 'SAME',
        countryId: 'ug',
        cityId: ward?.cityId,
        wardId: ward?.id,
      };
    });
    const data = { ownershipType: 'BUSINESS', registeredName: 'Nakasero Parcels Ltd', facilities };
    applicationsIn(world).set(account.id, [startApplication(account, 'PUDO_COMPANY', { version: 2, data })]);
  },
};
