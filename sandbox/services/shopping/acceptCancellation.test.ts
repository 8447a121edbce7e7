import { order } from '../../records/order';
import { refund, refundsIn } from '../../records/refund';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { acceptCancellation } from './acceptCancellation';
import { shopParts } from './orderView';

test.each([
  ['PAID', [9_600, 0, 88_000, 5_000]],
  ['AWAITING_PAYMENT', [0, 0, 0]],
])('a cancelled order that is %s gives back what was paid for it, once', (payment, amounts) => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'steam-iron--phone-centre': 1 });
  const placed = order({ payment, items });
  const [sugar, iron] = shopParts(placed);
  for (const part of [sugar, sugar, iron]) {
    const asked = refund({ orderId: placed.id, lineId: part?.lineId, amount: 100_000 });
    refundsIn(world).push(asked);
    acceptCancellation(world, placed, asked);
  }
  expect(refundsIn(world).map(({ amount }) => amount)).toEqual(amounts);
  expect(placed.state).toBe('CUSTOMER_CANCELLED');
});
