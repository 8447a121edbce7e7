import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';

export const family: Family = {
  base: '/consumer/payment-methods',
  signedIn: customerRoutes({
    'GET /available': () => ({
      providers: ['MTN', 'AIRTEL'].map((provider) => ({ provider })),
      card_brands: ['VISA', 'MASTERCARD'].map((brand) => ({ brand })),
    }),
  }),
};
