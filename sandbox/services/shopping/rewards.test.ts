import { type ItemReturn, itemReturn, itemReturnsIn } from '../../records/itemReturn';
import { order, ordersIn } from '../../records/order';
import { refund, refundsIn } from '../../records/refund';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { type BoughtItem, boughtItems } from '../returns/boughtItem';
import { rewardsOf } from './rewards';
import { shopperOf } from './shopperOf';

// Two bags for 47,000 and 100 points, and 5,000 for the delivery.
test.each<[string, Pick<ItemReturn, 'state'> | undefined, number, number, number]>([
  ['keep all', undefined, 0, 52, 100],
  ['ask whether one may go back', { state: 'AWAITING_MERCHANT_DECISION' }, 0, 52, 100],
  ['bring one back', { state: 'REFUND_COMPLETED' }, 0, 28, 50],
  ['get the money for one, and keep it', undefined, 23_500, 28, 100],
  ['get all the money, as nothing came', undefined, 47_000, 5, 0],
])('customers who %s have the points for what they keep and pay', (_, back, amount, earned, used) => {
  const world = new World('w1');
  const items = ordered(world, { 'super-rice-5-kg--owino': 2 });
  const bought = order({ customerId: 'amina', state: 'COMPLETE', items, pointsUsed: 100, discount: 1_000 });
  ordersIn(world).push(bought);
  const [{ id: itemId, part }] = boughtItems(bought) as [BoughtItem];
  if (back) itemReturnsIn(world).push(itemReturn({ ...back, orderId: bought.id, itemId, refund: 23_500 }));
  refundsIn(world).push(refund({ orderId: bought.id, lineId: part.lineId, amount, status: 'POSTED' }));
  const { earned_points, redeemed_points } = rewardsOf(world, shopperOf(world, 'amina'));
  expect([earned_points - 300, redeemed_points]).toEqual([earned, used]);
});

test('customers who have spent more points than they still have owe none', () => {
  const world = new World('w1');
  ordersIn(world).push(
    order({ customerId: 'amina', items: ordered(world, { 'steam-iron--kasozi': 1 }), pointsUsed: 400 }),
  );
  expect(rewardsOf(world, shopperOf(world, 'amina')).available_points).toBe(0);
});

test('a delivery that became cheaper after the payment takes no points for it twice', () => {
  const world = new World('w1');
  const items = ordered(world, { 'steam-iron--kasozi': 1 });
  const bought = order({ customerId: 'amina', state: 'COMPLETE', items, deliveryFee: 2_000 });
  ordersIn(world).push(bought);
  const earned = () => rewardsOf(world, shopperOf(world, 'amina')).earned_points;
  const before = earned();
  // The fee holds only what the delivery costs by now.
  refundsIn(world).push(refund({ orderId: bought.id, lineId: undefined, amount: 3_000, status: 'POSTED' }));
  expect(earned()).toBe(before);
});
