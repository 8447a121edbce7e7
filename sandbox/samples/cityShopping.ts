/*
 * Prepares the world for deliveries in a large city. It adds pickup points and further fields,
 * gives one customer a new set of places, and places an order whose payment is still being
 * confirmed. The order and its payment attempt are stored apart and belong together through the
 * order's id.
 */
import { idOf } from '../records/idOf';
import { order, ordersIn } from '../records/order';
import { orderPaymentsIn, paymentAttempt } from '../records/orderPayment';
import { type SavedPlace, savedPlace } from '../records/shopper';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { orderTotal } from '../services/shopping/orderTotal';
import { pickupPointsIn } from '../services/shopping/pickupPoints';
import { toldFactorsIn } from '../services/shopping/priceFactors';
import { shopperOf } from '../services/shopping/shopperOf';
import { CITY_PICKUP_POINTS } from './cityPickupPoints';
import { ordered } from './customerShopping';
import { TOLD_OF_GOODS } from './toldOfGoods';

const PLACES: Partial<SavedPlace>[] = [
  { label: 'Home', reverse_geocoded_text: 'Bombo Road, Wandegeya', ward_id: idOf('wandegeya') },
  {
    label: 'Work',
    latitude: 0.3163,
    longitude: 32.5822,
    ward_id: idOf('nakasero'),
    building: 'Mabirizi Complex',
    unit: 'Shop 14, second floor',
    entrance: 'the gate on Market Street',
    landmarks: 'opposite the mosque',
  },
  { label: 'Mother’s house', latitude: 0.3541, longitude: 32.6119, ward_id: idOf('ntinda') },
  { label: 'School of the children', latitude: 0.3529, longitude: 32.5968, ward_id: idOf('bukoto') },
  // The point of this place was guessed from the address.
  {
    label: 'Church',
    latitude: 0.2981,
    longitude: 32.5991,
    ward_id: idOf('kabalagala'),
    confidence: { level: 'NEEDS_REVIEW' },
  },
];

/** Deliveries of a large city: many pickup points, and a customer with many places. */
export function addCityShopping(world: World, customerId: string): void {
  pickupPointsIn(world).push(...CITY_PICKUP_POINTS);
  furtherFieldsIn(world).push(...TOLD_OF_GOODS);
  toldFactorsIn(world).isTold = true;
  const places = PLACES.map(savedPlace);
  // Replaces the customer's whole list of places, where addShopping appends to it. The delivery
  // place has to change in the same step, as it could otherwise refer to a place that is gone; the
  // first one, Home, takes over.
  Object.assign(shopperOf(world, customerId), { places, deliverTo: places[0]?.saved_location_id });

  // The payment provider never says what became of this order's payment.
  const placedAt = world.timeIn(-3600);
  const unclear = order({
    customerId,
    state: 'NEW',
    payment: 'AWAITING_PAYMENT',
    placedAt,
    items: ordered(world, { 'school-bag--owino': 1 }),
  });
  ordersIn(world).unshift(unclear);
  // The amount is computed from the order, so the order must exist first. Both share placedAt, so
  // the attempt starts at the moment of the order, an hour before the world's time.
  const attempt = { status: 'STILL_BEING_CONFIRMED', amount: orderTotal(unclear), startedAt: placedAt } as const;
  orderPaymentsIn(world).set(unclear.id, { attempts: [paymentAttempt(attempt)] });
}
