import { safePlace, safePlacesIn } from '../records/deliveryHelp';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { shopParts } from '../services/shopping/orderView';

const TYPES = [
  { type: 'RECEPTION', label: 'Reception' },
  { type: 'CONCIERGE', label: 'Concierge' },
  { type: 'SECURITY_DESK', label: 'Security desk' },
];

/** Everybody has one place that the office approved already. */
function placesOf(world: World, { customerId }: Shopper) {
  const known = safePlacesIn(world).get(customerId) ?? [safePlace()];
  safePlacesIn(world).set(customerId, known);
  return known;
}

function handoverOf({ world, params }: Call, { customerId }: Shopper) {
  const delivery = ordersIn(world)
    .filter((order) => order.customerId === customerId)
    .flatMap(shopParts)
    .find(({ groupId }) => groupId === params.delivery);
  if (!delivery) throw new Refusal(404, 'This delivery does not exist.');
  const { order } = delivery;
  const eligible = order.fulfilment === 'DELIVERY' && !isFinished(order) && !isCancelled(order);
  return { eligible, message: eligible ? null : 'This parcel can no longer be left with somebody else.' };
}

/** Receptions and desks where the customer's parcels may be left. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /deliveries/:delivery/secure-location': handoverOf,
    'POST /deliveries/:delivery/secure-location': (call, customer) => {
      const { eligible, message } = handoverOf(call, customer);
      if (!eligible) throw new Refusal(409, message ?? '');
      const place = placesOf(call.world, customer).find((one) => one.location_id === call.body.locationId);
      if (place?.status !== 'ACTIVE') throw new Refusal(409, 'This place is not approved yet.');
      return { secure_location: place.name };
    },

    'GET /secure-locations': ({ world }, customer) => ({
      locations: placesOf(world, customer),
      types: TYPES,
      note: 'Marevo checks a new place before parcels are left there.',
    }),
    'PUT /secure-locations': ({ world, body }, customer) => {
      const [name, type] = [text(body.name), text(body.type)];
      if (!name || !text(body.addressReference) || !text(body.authorizedPerson)) {
        throw new Refusal(400, 'Name the place, say where it is and who can take your parcel.');
      }
      if (!TYPES.some((one) => one.type === type)) throw new Refusal(400, 'Choose the kind of place.');
      const place = safePlace({ name, type, status: 'PENDING_APPROVAL' });
      placesOf(world, customer).push(place);
      return place;
    },
    'DELETE /secure-locations/:place': ({ world, params }, customer) => {
      const places = placesOf(world, customer);
      const index = places.findIndex((one) => one.location_id === params.place);
      if (index < 0) throw new Refusal(404, 'This place is no longer on your list.');
      places.splice(index, 1);
    },
  }),
};
