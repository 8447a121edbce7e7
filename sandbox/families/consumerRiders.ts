import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';

const RIDERS = [
  { rider_id: 'rider-musa', name: 'Musa Lubega' },
  { rider_id: 'rider-prossy', name: 'Prossy Nakimera Ssempijja' },
];

/** What each customer thinks of a delivery partner, by customer and rider. */
const preferencesIn = stateOf(() => new Map<string, string | null>());

/** Who has brought this customer something. */
function ridersOf(world: World, { customerId }: Shopper) {
  const wasServed = ordersIn(world).some((order) => order.customerId === customerId && order.fulfilment === 'DELIVERY');
  if (!wasServed) return [];
  return RIDERS.map((rider) => ({
    ...rider,
    preference: preferencesIn(world).get(`${customerId} ${rider.rider_id}`) ?? null,
  }));
}

export const family: Family = {
  base: '/consumer/riders',
  signedIn: customerRoutes({
    'GET /': ({ world }, customer) => ridersOf(world, customer),
    'PUT /:rider': ({ world, params, body }, customer) => {
      const { preference = null } = body;
      const isKnown = ridersOf(world, customer).some(({ rider_id }) => rider_id === params.rider);
      if (!isKnown) throw new Refusal(404, 'This delivery partner has not served you.');
      if (preference !== null && preference !== 'FAVORITE' && preference !== 'BLOCKED') {
        throw new Refusal(400, 'Choose "FAVORITE", "BLOCKED" or nothing.');
      }
      preferencesIn(world).set(`${customer.customerId} ${params.rider}`, preference);
      return ridersOf(world, customer);
    },
  }),
};
