import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCarried } from '../services/shopping/isCarried';
import { isCollectedAtShop } from '../services/shopping/isCollectedAtShop';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { orderOf } from '../services/shopping/orderOf';
import { paidAt } from '../services/shopping/orderPayment';
import { shopParts } from '../services/shopping/orderView';
import { arrivalNow } from '../services/shopping/parcels';

const ON_THE_WAY = ['RIDER_ASSIGNED', 'PICKED_UP', 'OUT_FOR_DELIVERY'];
const NOT_MET = ['DELIVERY_FAILED', 'REDELIVERY_SCHEDULED'];

function timelineOf(world: World, order: Order) {
  const { placedAt, changedAt = placedAt, payment } = order;
  const parts = shopParts(order);
  const news = parts.flatMap(({ shop, order: { state } }) => {
    const label = ON_THE_WAY.includes(state) ? 'On the way to you' : isFinished({ state }) && 'Received';
    return label ? [{ at: changedAt, label, merchant: parts.length > 1 ? shop.name : null }] : [];
  });
  const events = [
    { at: placedAt, label: 'Order placed' },
    ...(payment === 'PAID' ? [{ at: paidAt(world, order), label: 'Payment confirmed' }] : []),
    ...news,
  ];
  return events.map((event, index) => ({ sequence: index + 1, merchant: null, ...event }));
}

/** Where the parcels of an order are, and how the customer reaches those who bring them. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /tracking': (call, customer) => {
      const order = orderOf(call, customer);
      const parts = shopParts(order).filter(
        (part) => !isCollectedAtShop(order) && !isCancelled(part.order) && part.items.some(isCarried),
      );
      return {
        order_id: order.id,
        arrives_separately: parts.length > 1,
        parcels: parts.map(({ shop, groupId, order: own }, index) => {
          const { state, collectable, payment, placedAt, changedAt } = own;
          const arrival = arrivalNow(call.world, own, travelOf(call.world, order.id));
          const [finished, isOnTheWay] = [isFinished({ state }), ON_THE_WAY.includes(state)];
          return {
            parcel_id: groupId,
            merchant: shop.name,
            label: `Parcel ${index + 1}`,
            service: order.service,
            estimate: finished ? null : { ...arrival, status: 'ESTIMATED' },
            note: payment === 'PAID' ? null : 'The shop begins when the order is paid.',
            // An order that waits for its customer has arrived, so it isn't late.
            late: payment === 'PAID' && !finished && !collectable && Date.parse(arrival.latest) < call.world.now(),
            finished,
            delivery_partner_assigned: isOnTheWay,
            live_location: { available: isOnTheWay, updated_at: changedAt ?? placedAt, message: null },
          };
        }),
        timeline: timelineOf(call.world, order),
      };
    },
    'GET /delivery-contact': (call, customer) => {
      const states = shopParts(orderOf(call, customer)).map(({ order }) => order.state);
      return {
        how: 'Your Delivery Partner writes to you in the chat of this order.',
        phone_calls: { reason: 'Phone numbers are not shared.' },
        delivery_partner_can_contact_you: states.some((state) => ON_THE_WAY.includes(state)),
        attempts: states.filter((state) => NOT_MET.includes(state)).map(() => ({ outcome: 'CUSTOMER_UNREACHABLE' })),
      };
    },
  }),
};
