/*
 * Fills a world with orders in trouble for one customer, from a meal that still waits for a rider
 * to goods sent back to the merchant. Orders enter through the function that `addOrders` returns,
 * and the steps that need an order's id or record, such as a refund or a hold, run after it.
 * Details beyond the order itself go into other stores of the same world: refunds, travel details
 * and further fields registered for a path. Last, the customer gets a list of delivery partners.
 */
import { deliveryPartner, deliveryPartnersIn } from '../records/deliveryPartner';
import type { Order } from '../records/order';
import { travelOf } from '../records/orderTravel';
import { refund, refundsIn } from '../records/refund';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { refundOrder } from '../services/shopping/refundOrder';
import { addOrders } from './addOrders';
import { ordered } from './customerShopping';

const AT_PICKUP_POINT = { fulfilment: 'PICKUP', stationId: 'pudo-wandegeya' } as const;
/**
 * Spread into two orders below. The `as const` above keeps `fulfilment` typed as the literal
 * 'PICKUP' even after this spread, while `state` widens to a plain string.
 */
const READY = { state: 'READY_FOR_PICKUP', collectable: true, ...AT_PICKUP_POINT };

/**
 * Built once when the module loads, so these records are shared by every world and must be copied
 * before they are handed out.
 */
const DELIVERY_PARTNERS = [
  'Musa Lubega',
  'Prossy Nakimera Ssempijja',
  'Ibrahim Walusimbi',
  'Joyce Auma',
  'Denis Okello',
  'Sharon Kemigisha',
  'Ronald Mugerwa',
  'Hadija Nakabugo',
  'Emmanuel Opolot',
  'Stella Birungi',
  'Yusuf Ssemanda',
  'Patience Akampurira',
].map((name) => deliveryPartner({ name, preference: name === 'Hadija Nakabugo' ? 'FAVORITE' : null }));

/** The restaurant cooks an order without its last dish. */
function sellOutDish(world: World, { id, changedAt, items }: Order): void {
  // An order without items gives undefined here, and then neither a refund nor a cancellation is
  // added.
  const dish = items.at(-1);
  if (!dish) return;
  // The whole line is paid back: a dish at 5,000 ordered twice gives 10,000. The refund is made
  // first because its id, amount and status go into the cancellation below.
  const back = refund({ orderId: id, lineId: undefined, amount: dish.price * dish.quantity, status: 'APPROVED' });
  refundsIn(world).push(back);
  furtherFieldsIn(world).push({
    path: `/consumer/orders/${id}/merchant-cancellations`,
    where: { cancellations: [] },
    fields: {
      cancellations: [
        {
          merchant_cancellation_id: `cancelled-${back.id}`,
          reason: `${dish.name} is sold out today`,
          effective_at: changedAt,
          refunds: [{ amount: String(back.amount), status: back.status }],
          refund_note: 'The money goes to the account that paid.',
          alternatives: [],
        },
      ],
    },
  });
}

/** Orders of which something goes wrong or takes long, of food and of goods; and a customer whom many have served. */
export function addOrderTroubles(world: World, customerId: string): void {
  const add = addOrders(world, customerId);

  // `timeIn` takes seconds from the world's present, so this window runs from 10 to 25 minutes
  // ahead.
  const estimate = { earliest: world.timeIn(10 * 60), latest: world.timeIn(25 * 60) };
  const waits = { state: 'AWAITING_RIDER_ASSIGNMENT', estimate };
  add('MRV-104409', 0.005, { ...waits, items: ordered(world, { pilau: 2, samosas: 1 }) });
  sellOutDish(world, add('MRV-104408', 0.01, { estimate, items: ordered(world, { rolex: 2, kikomando: 1 }) }));
  add('MRV-104407', 0.03, { state: 'RIDER_ASSIGNED', estimate, items: ordered(world, { 'fried-chicken': 1 }) });
  // This meal was kept for two hours, which are over.
  add('MRV-104406', 0.3, { ...READY, items: ordered(world, { pilau: 1 }) });

  // The pharmacy wants a photo of the prescription.
  add('MRV-104405', 0.4, { items: ordered(world, { 'amoxicillin-15-capsules--wandegeya-pharmacy': 1 }) });
  add('MRV-104404', 0.5, {
    state: 'PARTIALLY_FULFILLED',
    partStates: { kasozi: 'COMPLETE', 'phone-centre': 'SUBSTITUTION_OFFERED', 'nakasero-fresh': 'DELIVERY_FAILED' },
    deliveryStates: ['DELIVERED', 'DELIVERY_FAILED'],
    items: ordered(world, {
      'maize-flour-2-kg--kasozi': 2,
      'steam-iron--phone-centre': 1,
      'tray-of-30-eggs--nakasero-fresh': 1,
    }),
  });
  const { id } = add('MRV-104403', 1, {
    ...READY,
    partStates: { owino: 'READY' },
    items: ordered(world, { 'fast-charger-with-cable--phone-centre': 1, 'umbrella--owino': 2 }),
  });
  // The reason is keyed by shop, with the same key as in `partStates` above, so it concerns the
  // umbrellas and not the charger from the other shop.
  travelOf(world, id).held = { owino: 'The label of the parcel can’t be read.' };
  furtherFieldsIn(world).push({
    path: `/consumer/orders/${id}/packages`,
    where: { status: 'HELD_AT_STATION' },
    fields: { hold: { your_action: 'Show the staff the message with the number of your order.' } },
  });
  const wentBack = add('MRV-104402', 6, {
    state: 'RETURNED_TO_MERCHANT',
    refundStates: ['PROCESSING'],
    items: ordered(world, { 'cooking-oil-2-litres--owino': 1 }),
  });
  refundOrder(world, wentBack, 'POSTED');

  // Shallow copies keep a changed preference of one customer from reaching the shared list and,
  // through it, other worlds.
  deliveryPartnersIn(world).set(
    customerId,
    DELIVERY_PARTNERS.map((one) => ({ ...one })),
  );
}
