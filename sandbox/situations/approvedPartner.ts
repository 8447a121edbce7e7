/*
 * Makes one account, admits it to three partner apps and gives it profiles for each kind of work:
 * one as merchant, one as rider and two as facilities. All four share the account's id and
 * contacts, and differ in their `data`.
 */
import { idOf } from '../records/idOf';
import { partnerProfile, partnerProfilesIn } from '../records/partnerProfile';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitPartner } from '../services/partners/partnerKinds';

/**
 * Shared by the merchant and both facilities, so the three stand at the same point.
 */
const PLACE = {
  countryId: 'ug',
  cityId: 'kampala',
  wardId: idOf('ntinda'),
  latitude: 0.354,
  longitude: 32.612,
  locationConfirmed: true,
};

const FACILITY = { ...PLACE, stationType: 'SHOP', address: 'Opposite the market', capacity: '40' };

export const situation: Situation = {
  name: 'approved partner',
  start: (world) => {
    const account = addPerson(world, 'Sells, delivers and keeps parcels', {
      fullName: 'Nakibuuka Margaret',
      email: 'margaret.nakibuuka@example.com',
    });
    // Without `as const` the names would widen to `string` and lose their exact types.
    for (const app of ['MERCHANT', 'RIDER', 'PARTNER_ORG_USER'] as const) admitPartner(account, app);
    // The type of `data` lets any field through, so the compiler does not notice a misspelt one in
    // the profiles below.
    const profile = (data: Record<string, unknown>) =>
      partnerProfile({
        accountId: account.id,
        data,
        contacts: {
          email: { value: account.email, verified: true },
          whatsapp: { value: '+256701234567', verified: false },
        },
      });
    const { merchant, rider, facility } = partnerProfilesIn(world);
    merchant.push(
      profile({
        ...PLACE,
        merchantType: 'BUSINESS',
        registeredBusinessName: 'Nakibuuka Foods Ltd',
        businessName: 'Nakibuuka Foods',
        businessType: 'LIMITED_COMPANY',
      }),
    );
    rider.push(
      profile({
        legalName: account.fullName,
        vehicleType: 'MOTORCYCLE',
        makeModel: 'BAJAJ_BOXER',
        plateNumber: 'UFA 123X',
        countryId: 'ug',
        cityId: 'kampala',
        serviceWardIds: [idOf('ntinda'), idOf('bukoto')],
      }),
    );
    // In the station, `capacity` must come after the spread to replace the '40' of `FACILITY`. The
    // key stays in the object, with the value undefined.
    facility.push(
      profile({ ...FACILITY, facilityType: 'PUDO', facilityName: 'Nakibuuka Ntinda' }),
      profile({ ...FACILITY, facilityType: 'STATION', facilityName: 'Nakibuuka Station', capacity: undefined }),
    );
  },
};
