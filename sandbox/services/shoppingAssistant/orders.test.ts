import { order, ordersIn } from '../../records/order';
import type { Shopper } from '../../records/shopper';
import { World } from '../../server/World';
import { orderMeant } from './orders';

// An older order is still to come.
test.each([
  ['My PIN', 'coming'],
  ['Where is my order?', 'coming'],
  ['The order is broken', 'received'],
  ['When do I get the refund?', 'received'],
])('%s', (question, meant) => {
  const world = new World('test');
  ordersIn(world).push(order({ id: 'received', state: 'COMPLETE' }), order({ id: 'coming' }));
  expect(orderMeant(world, { customerId: 'customer' } as Shopper, question)?.id).toBe(meant);
});
