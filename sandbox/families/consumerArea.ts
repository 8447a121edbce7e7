import { UNITS, WARDS } from '../records/places';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';

/** Goods are brought to smaller towns, too, but nobody looks for shops there. */
const CITIES = UNITS.filter(({ type }) => type === 'CITY');

/** Where the customer shops. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'PUT /area': ({ body }, customer) => {
      const ward = WARDS.find(({ id }) => id === body.wardId);
      if (!ward) throw new Refusal(400, 'Choose an area from the list.', { field: 'wardId' });
      customer.wardId = ward.id;
      return { ward_id: ward.id, name: ward.name };
    },
    'GET /search-areas': (_, { wardId }) => ({
      cities: CITIES.map(({ unitId, name }) => ({ city_id: unitId, name, country: 'Uganda' })),
      home_city_id: WARDS.find(({ id }) => id === wardId)?.cityId,
    }),
  }),
};
