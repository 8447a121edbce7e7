import { order } from '../../records/order';
import { refundsIn } from '../../records/refund';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { refundOrder } from './refundOrder';

test.each([
  ['the goods, while something may still be brought', 'PREPARING', [8_640, 21_600]],
  ['the delivery too, once nothing comes', 'CANCELLED', [8_640, 21_600, 5_000]],
])('what was paid with a promo code comes back, and no more: %s', (_, state, amounts) => {
  const world = new World('w1');
  const goods = { 'sugar-1-kg--kasozi': 2, 'super-rice-5-kg--owino': 1 };
  refundOrder(world, order({ state, items: ordered(world, goods), discount: 3_360 }), 'APPROVED');
  expect(refundsIn(world).map(({ amount }) => amount)).toEqual(amounts);
});

test('the tax comes back with the goods of the shop that has added it', () => {
  const world = new World('w1');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'wall-paint-4-litres--kabalagala-builders': 1 });
  refundOrder(world, order({ state: 'PREPARING', items, taxAdded: 12_240 }), 'APPROVED');
  expect(refundsIn(world).map(({ amount }) => amount)).toEqual([9_600, 80_240]);
});
