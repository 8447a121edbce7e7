/*
 * Checks how paid orders move on when they are read, and which ones stay put. Each test places an
 * unpaid order whose payment is decided four seconds later, then skips the world's clock forward
 * and reads the orders again and again. No timer runs, so the reads themselves bring about the
 * payment and each later state.
 */
import { type Order, order, ordersIn } from '../../records/order';
import { paymentAttempt } from '../../records/orderPayment';
import { refund, refundsIn } from '../../records/refund';
import { type Goods, ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { DEMO } from '../../server/Worlds';
import { paymentOf } from './orderPayment';
import { ordersToday } from './ordersToday';
import { shopParts } from './orderView';

function placed(world: World, goods: Goods, fields: Partial<Order> = {}): Order {
  const one = order({ state: 'NEW', payment: 'AWAITING_PAYMENT', items: ordered(world, goods), ...fields });
  // This call stores an empty payment record for the unpaid order, so the attempt added here is
  // the one that later reads find and decide.
  paymentOf(world, one).attempts.unshift(paymentAttempt({ decidedAt: world.timeIn(4) }));
  ordersIn(world).unshift(one);
  return one;
}

/** The states that somebody sees who looks every five seconds for three minutes. */
function seen(world: World): string[] {
  // The clock skips as far as an ordinary state lasts, so no state is passed over between two
  // reads. Sugar for the door is paid at second 4, goes out at 44, is delivered at 74 after the
  // longer handover and ends at 84, well within the 180 seconds.
  const states = Array.from({ length: 36 }, () => {
    world.skip(5);
    return ordersToday(world)[0]?.state ?? '';
  });
  return [...new Set(states)];
}

const SUGAR = { 'sugar-1-kg--kasozi': 1 };
const AIRTIME = { 'airtime-ugx-10-000--phone-clinic': 1 };
const COLLECTED = ['READY_FOR_PICKUP', 'CUSTOMER_COLLECTED', 'SETTLEMENT_ELIGIBLE'];

test.each<[string, Goods, Partial<Order>, string[]]>([
  ['food', { rolex: 2 }, {}, ['READY', 'OUT_FOR_DELIVERY', 'MARKED_DELIVERED', 'SETTLEMENT_ELIGIBLE']],
  ['goods at the door', SUGAR, {}, ['MARKED_DELIVERED', 'CUSTOMER_CONFIRMED', 'SETTLEMENT_ELIGIBLE']],
  ['goods at the shop', SUGAR, { fulfilment: 'PICKUP' }, ['READY', ...COLLECTED]],
  [
    'goods at a pickup point',
    SUGAR,
    { fulfilment: 'PICKUP', stationId: 'pudo-wandegeya' },
    ['OUT_FOR_DELIVERY', ...COLLECTED],
  ],
  ['airtime', AIRTIME, { fulfilment: 'PICKUP' }, ['MERCHANT_ACCEPTED', 'COMPLETE']],
  ['a repair', { 'phone-screen-repair--phone-clinic': 1 }, { fulfilment: 'PICKUP' }, ['MERCHANT_ACCEPTED']],
  ['a later day', SUGAR, { deliverAt: new Date(Date.now() + 86_400_000).toISOString() }, ['PREPARING']],
  ['a thing of a person', SUGAR, { isSecondHand: true }, ['NEW']],
])('what was paid in the world of the app moves on alone: %s', (_, goods, fields, last) => {
  const world = new World(DEMO);
  placed(world, goods, fields);
  // Only the end of the list is compared. A row with a single state thus says where the order
  // stops, such as a repair that waits at MERCHANT_ACCEPTED.
  expect(seen(world).slice(-last.length)).toEqual(last);
});

test('airtime stays with its shop while the sugar of the same order is brought', () => {
  const world = new World(DEMO);
  const one = placed(world, { ...SUGAR, ...AIRTIME });
  const states = Array.from({ length: 36 }, () => {
    world.skip(5);
    ordersToday(world);
    return shopParts(one)[1]?.order.state;
  });
  // The airtime's part shows MERCHANT_ACCEPTED from PREPARING until CUSTOMER_CONFIRMED, then
  // follows the whole order again.
  expect([...new Set(states)]).toEqual(['NEW', 'MERCHANT_NOTIFIED', 'MERCHANT_ACCEPTED', 'SETTLEMENT_ELIGIBLE']);
});

test('samples, cancelled orders and the worlds of tests stand still', () => {
  const shown = new World(DEMO);
  const sample = order({ state: 'PREPARING', placedAt: shown.timeIn(-600), items: ordered(shown, SUGAR) });
  ordersIn(shown).unshift(sample);
  expect(seen(shown)).toEqual(['PREPARING']);

  const cancelled = placed(shown, SUGAR);
  // A refund for each part makes the whole order given up; with one part left out, it would move
  // on.
  refundsIn(shown).push(...shopParts(cancelled).map(({ lineId }) => refund({ orderId: cancelled.id, lineId })));
  expect(seen(shown)).toEqual(['NEW']);

  const tested = new World('ab12');
  placed(tested, SUGAR);
  expect(seen(tested)).toEqual(['NEW']);
  // The payment is still decided in this world; only the journey after it is held back.
  expect(ordersToday(tested)[0]?.payment).toBe('PAID');
});
