/*
 * Checks that a cancellation of a whole order takes all that still comes of it, or nothing. The
 * tables build a world with one order, call `cancelWhole` and compare its words with the state and
 * the refunds that it leaves. Later tests cover opened codes, parcels sent on, used things and
 * unusual payments, for which they change the records before the call.
 */
import { type Order, order, ordersIn } from '../../records/order';
import { orderPaymentsIn, paymentAttempt } from '../../records/orderPayment';
import { travelOf } from '../../records/orderTravel';
import { refundsIn } from '../../records/refund';
import { type Goods, ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { soldItem } from '../secondHand/buy';
import { listingForBuyers } from '../secondHand/personalListings';
import { cancelWhole } from './cancelWhole';
import { paymentSummary } from './orderPayment';
import { shopParts } from './orderView';

const SUGAR = { 'sugar-1-kg--kasozi': 2 };
const TWO_SHOPS = { ...SUGAR, 'steam-iron--phone-centre': 1 };
const AIRTIME = { 'airtime-ugx-10-000--phone-clinic': 1 };
const MEAL = { rolex: 1 };

const given = (goods: Goods, fields: Partial<Order>) => {
  const world = new World('test');
  // `fields` come last, so a row can replace what `order` fills in. The same object is stored and
  // returned, so tests see the new state on `placed`.
  const placed = order({ items: ordered(world, goods), ...fields });
  ordersIn(world).push(placed);
  return { world, placed };
};
const backIn = (world: World) => refundsIn(world).reduce((sum, { amount }) => sum + amount, 0);

/**
 * A meal in "PREPARING" can be cancelled while more than an hour is left: 0.9 hours are 54
 * minutes, which is too late.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

// The numbers are the refunds in shillings. Without the sugar, the order of two shops gives back
// 93,000 instead of 102,600, so the sugar makes 9,600. Sugar alone gives 14,600, thus 5,000 more
// than its goods, and a discount of 600 lowers that to 14,000.
test.each<[string, Goods, Partial<Order>, number, string]>([
  ['goods of two shops', TWO_SHOPS, {}, 102_600, 'UGX 102,600 goes back to you'],
  ['goods that a code made cheaper', SUGAR, { discount: 600 }, 14_000, 'UGX 14,000 goes back to you'],
  ['what is left of an order', TWO_SHOPS, { partStates: { kasozi: 'CUSTOMER_CANCELLED' } }, 93_000, 'goes back to you'],
  ['airtime that nobody has loaded', AIRTIME, { state: 'MERCHANT_ACCEPTED', deliveryFee: 0 }, 10_000, 'goes back'],
  ['a meal for later', MEAL, { deliverAt: inHours(2) }, 10_000, 'goes back to you'],
  ['a parcel that waits', SUGAR, { state: 'READY_FOR_PICKUP', collectable: true }, 14_600, 'goes back to you'],
  ['what nobody has paid', TWO_SHOPS, { payment: 'AWAITING_PAYMENT' }, 0, 'it costs you nothing.'],
])('%s: cancelled', (_, goods, fields, back, said) => {
  const { world, placed } = given(goods, fields);
  expect(cancelWhole(world, placed)).toContain(said);
  expect([placed.state, backIn(world)]).toEqual(['CUSTOMER_CANCELLED', back]);
  // A second call finds no part that still comes, so it must neither refund again nor change the
  // sum.
  expect(cancelWhole(world, placed)).toBe('Your order was cancelled before. Nothing of it comes.');
  expect(backIn(world)).toBe(back);
});

const ON_ITS_WAY = 'It is too late to cancel: it is on its way.';
const RECEIVED = 'It is too late to cancel: you have it already.';
const COOKED = 'It is too late to cancel: the restaurant has begun with your food.';

// If all parts are too late, a reason other than receipt wins, as for the order received in part.
// If one part could still be cancelled, the answer points to the button instead.
test.each<[string, Goods, Partial<Order>, string]>([
  ['goods on their way', SUGAR, { state: 'OUT_FOR_DELIVERY' }, ON_ITS_WAY],
  [
    'goods of which a part was received',
    TWO_SHOPS,
    { state: 'PICKED_UP', partStates: { kasozi: 'COMPLETE' } },
    ON_ITS_WAY,
  ],
  ['goods that were received', SUGAR, { state: 'SETTLEMENT_ELIGIBLE' }, RECEIVED],
  ['a meal in the kitchen', MEAL, { state: 'PREPARING' }, COOKED],
  ['a meal for soon', MEAL, { state: 'PREPARING', deliverAt: inHours(0.9) }, COOKED],
  [
    'goods of which one shop has sent its part',
    TWO_SHOPS,
    { partStates: { kasozi: 'PICKED_UP' } },
    '"Cancel this item"',
  ],
])('%s: not cancelled', (_, goods, fields, said) => {
  const { world, placed } = given(goods, fields);
  // Read before the call, because a cancellation changes this same object.
  const { state } = placed;
  expect(cancelWhole(world, placed)).toContain(said);
  expect([placed.state, refundsIn(world)]).toEqual([state, []]);
});

test('a code that was opened, and a parcel that was sent on to the door, are not cancelled', () => {
  const { world, placed } = given(AIRTIME, { state: 'MERCHANT_ACCEPTED' });
  placed.openedItems.push(`${placed.id}-${placed.items[0]?.offerId}`);
  expect(cancelWhole(world, placed)).toContain(RECEIVED);
  const parcel = given(SUGAR, { state: 'READY_FOR_PICKUP', collectable: true });
  const [part] = shopParts(parcel.placed);
  // The state stays "READY_FOR_PICKUP", with which a waiting parcel is cancelled above. The new
  // destination alone makes it too late.
  travelOf(parcel.world, parcel.placed.id).destinations[part?.groupId ?? ''] = 'DOOR';
  expect(cancelWhole(parcel.world, parcel.placed)).toContain(ON_ITS_WAY);
});

test('used things have no button to which their buyers could be sent', () => {
  const world = new World('test');
  const items = ['used-phone', 'used-sofa'].map((id) => soldItem(world, listingForBuyers(world, id)));
  const placed = order({ state: 'NEW', isSecondHand: true, items });
  // One of two shops has sent its part, so the order is neither wholly late nor wholly
  // cancellable.
  placed.partStates = { [items[0]?.shop.id ?? '']: 'OUT_FOR_DELIVERY' };
  expect(cancelWhole(world, placed)).toBe(
    'Some of your order can no longer be cancelled, so nothing was cancelled. Once you have it, you can return it on the page of your order within 14 days.',
  );
});

test.each([
  [{ isBySomebodyElse: true }, 'PAID', 'goes back to the account that paid.'],
  [{ status: 'STILL_BEING_CONFIRMED' as const }, 'AWAITING_PAYMENT', 'If a payment still arrives, it goes back.'],
])('after a payment with %j, the support says where the money goes', (fields, payment, said) => {
  const { world, placed } = given(SUGAR, { payment });
  // `fields` can replace the status "SUCCEEDED". `cancelWhole` looks at the first attempt to name
  // the payer or to mention a payment that may still arrive.
  orderPaymentsIn(world).set(placed.id, { attempts: [paymentAttempt({ status: 'SUCCEEDED', ...fields })] });
  expect(cancelWhole(world, placed)).toContain(said);
  // Nobody pays for it once more.
  expect(paymentSummary(world, placed)).toMatchObject({ can_pay: false, can_change_method: false });
});
