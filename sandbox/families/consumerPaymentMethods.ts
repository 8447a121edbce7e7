import type { Family } from '../server/Family';
import { networksFor } from '../services/money/networks';
import { RECEIVING_NUMBERS } from '../services/money/receivingNumbers';
import { savedNumbers } from '../services/money/savedNumbers';
import { customerRoutes, ownRoutes, ownRoutesBelow } from '../services/shopping/customerRoutes';

/** What a customer pays with, and where their money goes. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...customerRoutes({
      'GET /payment-methods/available': (_, { phone }) => ({
        providers: networksFor(phone).map((provider) => ({ provider })),
        card_brands: ['VISA', 'MASTERCARD'].map((brand) => ({ brand })),
      }),
    }),
    ...ownRoutes(savedNumbers('/payment-methods')),
    ...ownRoutesBelow('', RECEIVING_NUMBERS),
  },
};
