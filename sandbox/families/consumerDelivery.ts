import type { Family } from '../server/Family';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { deliveryQuote } from '../services/shopping/deliveryQuote';
import { intercityPoints, pickupPointsNear } from '../services/shopping/pickupPoints';

/** How an order can reach the customer, and for how much. */
export const family: Family = {
  base: '/consumer',
  signedIn: areaRoutes({
    'POST /delivery-quote': ({ world, body }, customer) => deliveryQuote(world, customer, body),
    'GET /pudo-stations': ({ world, query }) => pickupPointsNear(world, Number(query.lat), Number(query.lng)),
    'GET /intercity-pudos': (_, customer) => intercityPoints(customer),
  }),
};
