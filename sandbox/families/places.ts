import { COUNTRIES, REGIONS, UNITS } from '../records/places';
import type { Family } from '../server/Family';

export const family: Family = {
  base: '/auth/marevo',
  open: {
    'GET /countries': () => ({ countries: COUNTRIES }),
    'GET /administrative-units': () => ({ regions: REGIONS, units: UNITS }),
  },
};
