import { CITIES, WARDS } from '../records/places';
import { partOfKampala } from '../samples/mapPlaces';
import { wardAt } from '../samples/wardPoints';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';

/** What lies at a point. */
export const family: Family = {
  base: '/consumer/mapping',
  signedIn: customerRoutes({
    'GET /reverse': ({ query }) => {
      const [latitude, longitude] = [Number(query.lat), Number(query.lng)];
      if (!query.lat || !query.lng || Math.abs(latitude) > 90 || Math.abs(longitude) > 180) {
        throw new Refusal(400, 'Give a latitude and a longitude.');
      }
      const ward = WARDS.find(({ id }) => id === wardAt(latitude, longitude));
      if (!ward) return { results: [] };
      const city = CITIES.find(({ id }) => id === ward.cityId)?.name;
      const name = ward.cityId === 'kampala' ? partOfKampala([latitude, longitude]) : ward.name;
      const label = [...new Set([name, city])].join(', ');
      return {
        results: [{ name, address: { formattedAddress: `${label}, Uganda` } }],
        ...(query.include_area && { area: { label, wardId: ward.id } }),
      };
    },
  }),
};
