import { type Order, ordersIn } from '../records/order';
import { type OrderTravel, travelOf } from '../records/orderTravel';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { deliveryPrice } from '../services/shopping/deliveryPrices';
import { chooseDestination, destinationGroups } from '../services/shopping/destinations';
import { isFinished } from '../services/shopping/isFinished';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { arrivalOf } from '../services/shopping/parcels';
import { pickupPointById } from '../services/shopping/pickupPoints';
import { deliveryLeft, refundDelivery } from '../services/shopping/refundOrder';

const caseId = ({ id }: Order) => `reroute-${id}`;

/** The parts of a split delivery, of which the first has arrived. */
const legsOf = (order: Order, { receipts }: OrderTravel) =>
  order.items.map(({ name, quantity }, index) => {
    const id = `leg-${order.id}-${index + 1}`;
    const hasArrived = index === 0 || isFinished(order);
    return {
      leg_id: id,
      status: receipts[id] ? 'COMPLETED' : hasArrived && receipts[id] !== false ? 'ARRIVED' : 'ON_THE_WAY',
      parallel_index: index,
      items: [{ quantity, name }],
    };
  });

/** The proposal of another pickup point, or what became of it. */
function rerouteUpdate(order: Order, { message, stationId, accepted }: NonNullable<OrderTravel['reroute']>) {
  const { name } = pickupPointById(stationId);
  const answered = accepted ? `Your goods go to ${name}.` : 'The rider tries to reach your street again.';
  return {
    case_id: caseId(order),
    message: accepted === undefined ? message : answered,
    pickup_point: accepted === undefined ? name : null,
    can_respond: accepted === undefined,
  };
}

function logisticsOf(world: World, order: Order) {
  const travel = travelOf(world, order.id);
  const { reroute, isSplit, fromCity } = travel;
  const [part] = shopParts(order);
  return {
    updates: reroute ? [rerouteUpdate(order, reroute)] : [],
    split_deliveries: isSplit
      ? [{ fulfillment_group_id: part?.groupId, split: true, legs: legsOf(order, travel) }]
      : [],
    intercity:
      fromCity && !order.collectable && !isFinished(order)
        ? [{ fulfillment_group_id: part?.groupId, status: 'MOVING', estimated_arrival: arrivalOf(order, travel) }]
        : [],
  };
}

function find(world: World, { customerId }: Shopper, isIt: (order: Order, travel: OrderTravel) => boolean) {
  const order = ordersIn(world).find((one) => one.customerId === customerId && isIt(one, travelOf(world, one.id)));
  if (!order) throw new Refusal(404, 'This delivery does not exist.');
  return { order, travel: travelOf(world, order.id) };
}

/** Takes an order to a pickup point in place of its door. What the door costs more goes back. */
function takeToPoint(world: World, order: Order, stationId: string): void {
  const before = deliveryLeft(order);
  const saved = order.deliveryFee - deliveryPrice({ fulfillmentMode: 'PUDO_PICKUP' });
  Object.assign(order, { fulfilment: 'PICKUP', stationId, savedWithout: () => saved });
  refundDelivery(world, order, { before, status: 'APPROVED' });
}

/** What the customer decides while an order is on its way. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/logistics': (call, customer) => logisticsOf(call.world, orderOf(call, customer)),
    'POST /logistics/cases/:case/reroute-response': ({ world, params, body }, customer) => {
      const isOfCase = (order: Order, travel: OrderTravel) => !!travel.reroute && caseId(order) === params.case;
      const {
        order,
        travel: { reroute },
      } = find(world, customer, isOfCase);
      if (!reroute || reroute.accepted !== undefined) throw new Refusal(409, 'This was answered already.');
      reroute.accepted = body.accept === true;
      if (reroute.accepted) takeToPoint(world, order, reroute.stationId);
    },
    'POST /logistics/split-legs/:leg/receipt': ({ world, params, body }, customer) => {
      const isOfLeg = (order: Order, travel: OrderTravel) =>
        Boolean(travel.isSplit) && legsOf(order, travel).some(({ leg_id }) => leg_id === params.leg);
      find(world, customer, isOfLeg).travel.receipts[String(params.leg)] = body.received === true;
    },
    'GET /orders/:order/destination-options': (call, customer) =>
      destinationGroups(call.world, orderOf(call, customer), call.query.stationId),
    'POST /orders/:order/groups/:group/destination': (call, customer) =>
      chooseDestination(call.world, orderOf(call, customer), {
        groupId: call.params.group,
        option: text(call.body.option),
        stationId: text(call.body.stationId),
        seen: text(call.body.expectedDifference),
      }),
  }),
};
