/*
 * Checks when an order is expected to arrive and what is said of a shop's part. Orders are built
 * by hand, and the late ones are paid through `paymentOf` before `arrivalNow` reads them, because
 * a late payment moves the window.
 */
import { type Order, order } from '../../records/order';
import { paymentAttempt } from '../../records/orderPayment';
import { type Goods, ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { paymentOf } from './orderPayment';
import { shopParts } from './orderView';
import { arrivalNow, arrivalOf, partStatus } from './parcels';

/**
 * Without `fromCity` no order takes the long way between cities unless it says so itself, and
 * without `held` the status follows from the order's state.
 */
const NOTHING_SPECIAL = { receipts: {}, destinations: {}, inspections: [], reports: [] };

const AT_POINT = { stationId: 'pudo-wandegeya' };
const AT_SHOP = { fulfilment: 'PICKUP' } as const;

// With no estimate the window is 90 to 150 minutes after ordering, then moved into the day: 18:00
// gives 19:30 to 20:30, which becomes 08:00 to 09:00 the next morning.
test.each([
  ['in the morning', '10:00', AT_POINT, ['2026-05-05T08:30:00.000Z', '2026-05-05T09:30:00.000Z']],
  ['before it opens', '06:00', AT_POINT, ['2026-05-05T05:00:00.000Z', '2026-05-05T06:00:00.000Z']],
  ['in the evening', '18:00', AT_POINT, ['2026-05-06T05:00:00.000Z', '2026-05-06T06:00:00.000Z']],
  ['in the evening at a shop', '18:00', AT_SHOP, ['2026-05-06T05:00:00.000Z', '2026-05-06T06:00:00.000Z']],
  ['at night to the door', '23:30', {}, ['2026-05-06T05:00:00.000Z', '2026-05-06T06:00:00.000Z']],
])('a parcel is expected while it can be collected: ordered %s', (_, time, at, [earliest, latest]) => {
  const placed = order({ placedAt: `2026-05-05T${time}:00+03:00`, ...at });
  expect(arrivalOf(placed, NOTHING_SPECIAL)).toEqual({ earliest, latest });
});

// The payment comes 24 hours after the order. An estimate moves along by that day, so food stays
// 20 minutes away. A chosen time stands only if its window isn't over when the payment comes.
test.each([
  ['goods', {}, 1.5],
  ['food', { estimate: { earliest: '2026-05-05T10:20:00.000Z', latest: '2026-05-05T10:30:00.000Z' } }, 1 / 3],
  ['a time that is over', { deliverAt: '2026-05-05T13:00:00.000Z' }, 1.5],
  ['a time to come', { deliverAt: '2026-05-07T06:00:00.000Z' }, 20],
])('what is paid a day later comes later: %s', (_, fields, hours) => {
  // The attempt has to be in the list before the second `paymentOf`, as arrival is counted from
  // the moment of payment.
  const world = new World('ab12');
  const placed = order({ placedAt: '2026-05-05T10:00:00.000Z', payment: 'AWAITING_PAYMENT', ...fields });
  paymentOf(world, placed).attempts.unshift(paymentAttempt({ decidedAt: '2026-05-06T10:00:00.000Z' }));
  paymentOf(world, placed);
  const { earliest } = arrivalNow(world, placed, NOTHING_SPECIAL);
  expect(Date.parse(earliest) - Date.parse('2026-05-06T10:00:00.000Z')).toBeCloseTo(hours * 3_600_000, -1);
});

/** "5 22:00" is that time of the fifth of May in Kampala. */
const may = (time: string) => new Date(`2026-05-0${time.replace(' ', 'T')}:00+03:00`).toISOString();
const window = (earliest: string, latest: string) => ({ earliest: may(earliest), latest: may(latest) });

const EGGS = { 'tray-of-30-eggs--nakasero-fresh': 1 };
const MORNING = { estimate: window('6 08:00', '6 10:00') };
const WITH_RIDER = { ...MORNING, state: 'PICKED_UP' };

// Each payment comes over 30 minutes after the order, since a shorter wait would leave the first
// window as it was.
test.each<[string, Goods, Partial<Order>, string, [string, string]]>([
  ['goods, at night', EGGS, MORNING, '5 23:00', ['6 08:00', '6 10:00']],
  ['goods, by day', EGGS, MORNING, '6 09:00', ['6 11:00', '6 13:00']],
  ['goods in a hurry', EGGS, { ...MORNING, service: 'PRIORITY' }, '6 09:00', ['6 09:30', '6 10:00']],
  ['goods from another town', EGGS, { ...MORNING, isInterCity: true }, '6 09:00', ['7 11:00', '7 13:00']],
  ['food', { rolex: 1 }, { estimate: window('5 22:20', '5 22:30') }, '5 23:00', ['5 23:20', '5 23:30']],
  ['goods with a rider', EGGS, WITH_RIDER, '5 23:00', ['5 23:00', '6 00:00']],
  ['a chosen time', EGGS, { ...WITH_RIDER, deliverAt: may('6 08:00') }, '5 23:00', ['6 08:00', '6 10:00']],
])('what was ordered at 22:00 and paid later comes when it can: %s', (_, goods, fields, paid, expected) => {
  // The clock stands a minute after the payment: the rider's hour counts only while it isn't over.
  const world = new World('ab12');
  world.skip((Date.parse(may(paid)) - Date.now()) / 1000 + 60);
  const items = ordered(world, goods);
  const placed = order({ placedAt: may('5 22:00'), payment: 'AWAITING_PAYMENT', items, ...fields });
  paymentOf(world, placed).attempts.unshift(paymentAttempt({ decidedAt: may(paid) }));
  paymentOf(world, placed);
  expect(arrivalNow(world, placed, NOTHING_SPECIAL)).toEqual(window(...expected));
});

// PREPARING has no shop text of its own and falls back to that of its parcel status.
test.each([
  ['MERCHANT_NOTIFIED', 'Waiting for the shop'],
  ['MERCHANT_ACCEPTED', 'Accepted by the shop'],
  ['PREPARING', 'Being prepared'],
  ['READY', 'Packed'],
  ['AWAITING_RIDER_ASSIGNMENT', 'Packed'],
  ['PICKED_UP', 'On the way'],
])('a shop is said to do what it does: %s', (state, text) => {
  // Without goods that are carried, every state here would read "Paid".
  const [part] = shopParts(order({ state, items: ordered(new World('ab12'), EGGS) }));
  expect(part && partStatus(part, NOTHING_SPECIAL)).toBe(text);
});
