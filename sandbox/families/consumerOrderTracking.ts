import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCollectedAtShop } from '../services/shopping/isCollectedAtShop';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { isCarried } from '../services/shopping/nonPhysicalItems';
import { orderOf } from '../services/shopping/orderOf';
import { paidAt } from '../services/shopping/orderPayment';
import { shopParts } from '../services/shopping/orderView';
import { arrivalOf } from '../services/shopping/parcels';

const ON_THE_WAY = ['RIDER_ASSIGNED', 'PICKED_UP', 'OUT_FOR_DELIVERY'];

function timelineOf(world: World, order: Order) {
  const { placedAt, changedAt, payment, state } = order;
  const events = [
    { at: placedAt, label: 'Order placed' },
    ...(payment === 'PAID' ? [{ at: paidAt(world, order), label: 'Payment confirmed' }] : []),
    ...(changedAt && ON_THE_WAY.includes(state) ? [{ at: changedAt, label: 'On the way to you' }] : []),
    ...(changedAt && isFinished({ state }) ? [{ at: changedAt, label: 'Received' }] : []),
  ];
  return events.map((event, index) => ({ sequence: index + 1, merchant: null, ...event }));
}

/** Where the parcels of an order are, and how the customer reaches who brings them. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /tracking': (call, customer) => {
      const order = orderOf(call, customer);
      const isBrought = !isCollectedAtShop(order) && !isCancelled(order);
      const parts = shopParts(order).filter(({ items }) => isBrought && items.some(isCarried));
      const isOnTheWay = ON_THE_WAY.includes(order.state);
      const arrival = arrivalOf(order, travelOf(call.world, order.id));
      return {
        order_id: order.id,
        arrives_separately: parts.length > 1,
        parcels: parts.map(({ shop, groupId }, index) => ({
          parcel_id: groupId,
          merchant: shop.name,
          label: `Parcel ${index + 1}`,
          service: 'STANDARD',
          estimate: isFinished(order) ? null : { ...arrival, status: 'ESTIMATED' },
          note: order.payment === 'PAID' ? null : 'The shop begins when the order is paid.',
          // Food that waits for its customer has arrived.
          late: !isFinished(order) && !order.collectable && Date.parse(arrival.latest) < call.world.now(),
          finished: isFinished(order),
          delivery_partner_assigned: isOnTheWay,
          live_location: { available: isOnTheWay, updated_at: order.changedAt ?? order.placedAt, message: null },
        })),
        timeline: timelineOf(call.world, order),
      };
    },
    'GET /delivery-contact': (call, customer) => ({
      how: 'Your Delivery Partner writes to you in the chat of this order.',
      phone_calls: { reason: 'Phone numbers are not shared.' },
      delivery_partner_can_contact_you: ON_THE_WAY.includes(orderOf(call, customer).state),
      attempts: [],
    }),
  }),
};
