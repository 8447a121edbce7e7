import { order } from '../../records/order';
import { refund, refundsIn } from '../../records/refund';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { acceptCancellation } from './acceptCancellation';
import { beginPayment, paymentOf, paymentSummary } from './orderPayment';
import { orderTotal } from './orderTotal';
import { shopParts } from './orderView';

/** An order from two shops. `cancel` accepts that one part of it is cancelled: 0 is the sugar, 1 the iron. */
function bought(payment: string, discount = 0) {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'steam-iron--phone-centre': 1 });
  const placed = order({ payment, items, discount });
  const cancel = (index: number) => {
    const asked = refund({ orderId: placed.id, lineId: shopParts(placed)[index]?.lineId, amount: 100_000 });
    refundsIn(world).push(asked);
    acceptCancellation(world, placed, asked);
  };
  return { world, placed, cancel, back: () => refundsIn(world).map(({ amount }) => amount) };
}

test.each([
  ['PAID', [9_600, 0, 88_000, 5_000]],
  ['AWAITING_PAYMENT', [0, 0, 0]],
])('a cancelled order that is %s gives back what was paid for it, once', (payment, amounts) => {
  const { placed, cancel, back } = bought(payment);
  for (const part of [0, 0, 1]) cancel(part);
  expect(back()).toEqual(amounts);
  expect(placed.state).toBe('CUSTOMER_CANCELLED');
});

test.each([
  ['before its payment is neither paid nor paid back', ['cancel', 'pay'], 13_640, 0],
  ['while its payment is under way comes back', ['pay', 'cancel'], 92_840, 79_200],
  ['while a payment fails is left out of the next one', ['fail', 'cancel', 'pay'], 13_640, 0],
])('what is cancelled %s', (_, steps, paid, returned) => {
  // The discount is a tenth: 960 off the sugar, 8,800 off the iron.
  const { world, placed, cancel, back } = bought('AWAITING_PAYMENT', 9_760);
  for (const step of steps) {
    if (step === 'cancel') {
      const { amount_due, can_pay } = paymentSummary(world, placed);
      cancel(1);
      // The sum of a payment that is under way must stay: the customer is about to approve it.
      if (!can_pay) expect(paymentSummary(world, placed)).toMatchObject({ amount_due });
      continue;
    }
    world.skip(5);
    if (step === 'fail') paymentOf(world, placed).refusal = 'Not enough money.';
    beginPayment(world, placed, { decidedAt: world.timeIn(4) });
  }
  world.skip(5);
  const { attempts, order_total } = paymentSummary(world, placed);
  expect([placed.payment, attempts[0]?.amount, order_total]).toEqual(['PAID', `${paid}.00`, `${paid}.00`]);
  cancel(1);
  expect(back()).toEqual([returned, 0]);
});

test('nobody pays for the delivery of goods that were cancelled before the payment', () => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'airtime-ugx-10-000--phone-clinic': 1 });
  const placed = order({ payment: 'AWAITING_PAYMENT', items });
  const asked = refund({ orderId: placed.id, lineId: shopParts(placed)[0]?.lineId, amount: 10_000 });
  acceptCancellation(world, placed, asked);
  expect(orderTotal(placed)).toBe(items[1]?.price);
});
