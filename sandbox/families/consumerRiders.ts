import { type DeliveryPartner, deliveryPartner, deliveryPartnersIn } from '../records/deliveryPartner';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isFinished } from '../services/shopping/isFinished';

const WITH_A_PARTNER = ['RIDER_ASSIGNED', 'PICKED_UP', 'OUT_FOR_DELIVERY', 'PARTIALLY_FULFILLED'];

/** Who has brought this customer something, or is about to. */
function partnersOf(world: World, { customerId }: Shopper): DeliveryPartner[] {
  const wasServed = ordersIn(world).some(
    (order) =>
      order.customerId === customerId &&
      order.fulfilment === 'DELIVERY' &&
      (isFinished(order) || WITH_A_PARTNER.includes(order.state)),
  );
  if (!wasServed) return [];
  const two = ['Musa Lubega', 'Prossy Nakimera Ssempijja'].map((name) => deliveryPartner({ name }));
  const known = deliveryPartnersIn(world).get(customerId) ?? two;
  deliveryPartnersIn(world).set(customerId, known);
  return known;
}

const partnerList = (world: World, customer: Shopper) =>
  partnersOf(world, customer).map(({ id, name, preference }) => ({ rider_id: id, name, preference }));

export const family: Family = {
  base: '/consumer/riders',
  signedIn: customerRoutes({
    'GET /': ({ world }, customer) => partnerList(world, customer),
    'PUT /:rider': ({ world, params, body }, customer) => {
      const { preference = null } = body;
      const partner = partnersOf(world, customer).find(({ id }) => id === params.rider);
      if (!partner) throw new Refusal(404, 'This delivery partner has not served you.');
      if (preference !== null && preference !== 'FAVORITE' && preference !== 'BLOCKED') {
        throw new Refusal(400, 'Choose "FAVORITE", "BLOCKED" or nothing.');
      }
      partner.preference = preference;
      return partnerList(world, customer);
    },
  }),
};
