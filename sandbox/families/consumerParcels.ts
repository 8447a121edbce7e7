import { newId } from '../records/newId';
import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isKeptTooLong } from '../services/shopping/foodOrder';
import { isFinished } from '../services/shopping/isFinished';
import { ordersToday } from '../services/shopping/ordersToday';
import { parcelsOf, pickupPointOf } from '../services/shopping/parcels';
import { ALL_PICKUP_POINTS } from '../services/shopping/pickupPoints';
import { stationView } from '../services/shopping/stationView';

const ordersOf = (world: World, { customerId }: Shopper) =>
  ordersToday(world).filter((order) => order.customerId === customerId);

/** The customer's parcel that a path names, with the record of its way. */
function find({ world, params }: Call, customer: Shopper) {
  for (const order of ordersOf(world, customer)) {
    const parcel = parcelsOf(world, order).find(({ package_id }) => package_id === params.parcel);
    if (parcel) return { parcel, travel: travelOf(world, order.id) };
  }
  throw new Refusal(404, 'This parcel does not exist.');
}

/** All parcels that lie at pickup points or go there, without those that nobody fetched in time: they went back. */
function collections(world: World, orders: Order[]) {
  const waiting = orders.filter((order) => !isFinished(order) && pickupPointOf(order) && !isKeptTooLong(world, order));
  const parcels = waiting
    .flatMap((order) => parcelsOf(world, order).map((one) => ({ ...one, order_id: order.id })))
    .filter(({ status, collection }) => status !== 'DELIVERED' && (status !== 'READY_FOR_COLLECTION' || collection));
  const ready = parcels.filter(({ status }) => status === 'READY_FOR_COLLECTION');
  const held = parcels.filter(({ status }) => status === 'HELD_AT_STATION');
  const stations = ALL_PICKUP_POINTS.map((point) => {
    const isHere = ({ station }: (typeof parcels)[number]) => station?.station.id === point.id;
    const here = ready.filter(isHere);
    return {
      station: stationView(world, point),
      summary: `${here.length} ${here.length === 1 ? 'parcel waits' : 'parcels wait'} for you`,
      packages: here.map(({ package_id, order_id, merchant, tracking_number }) => ({
        package_id,
        order_id,
        merchant,
        tracking_number,
      })),
      held_here: held.filter(isHere).map(({ package_id }) => ({ package_id })),
      how: 'Bring your delivery PIN.',
    };
  });
  return {
    stations: stations.filter(({ packages, held_here }) => packages.length + held_here.length > 0),
    not_ready: parcels
      .filter((parcel) => !ready.includes(parcel) && !held.includes(parcel))
      .map(({ package_id }) => ({ package_id })),
  };
}

export const family: Family = {
  base: '/consumer/packages',
  signedIn: customerRoutes({
    'GET /collections': ({ world }, customer) => collections(world, ordersOf(world, customer)),
    'POST /:parcel/inspection': (call, customer) => {
      const { parcel, travel } = find(call, customer);
      if (parcel.status !== 'READY_FOR_COLLECTION') throw new Refusal(409, 'This parcel can’t be inspected now.');
      if (!travel.inspections.includes(parcel.package_id)) travel.inspections.push(parcel.package_id);
    },
    'POST /:parcel/tracking-issues': (call, customer) => {
      const { parcel, travel } = find(call, customer);
      const { issueType, description, clientRequestId } = call.body;
      if (!text(issueType) || text(description).length < 5) throw new Refusal(400, 'Say what looks wrong.');
      const requestId = text(clientRequestId);
      if (travel.reports.some((one) => one.requestId === requestId)) return;
      travel.reports.push({ id: newId('issue'), parcelId: parcel.package_id, kind: text(issueType), requestId });
    },
  }),
};
