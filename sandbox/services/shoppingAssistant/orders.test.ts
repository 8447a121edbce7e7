/*
 * Checks which order a customer's question is about, and what the assistant answers. The tests
 * fill a new world with orders, let orderMeant choose one, and in part hand it on to aboutOrder to
 * look at the type of the block. The order of the pushes matters: what is pushed first counts as
 * the newest. The shopper is a bare customerId, as orderMeant reads nothing else of it.
 */
import { order, ordersIn } from '../../records/order';
import { refund, refundsIn } from '../../records/refund';
import type { Shopper } from '../../records/shopper';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { aboutOrder, orderMeant } from './orders';

// The newest order was received; an older one is still to come.
test.each([
  ['My PIN', 'coming'],
  ['Where is my order?', 'coming'],
  ['The order is broken', 'received'],
  ['When do I get the refund?', 'received'],
])('%s', (question, meant) => {
  const world = new World('test');
  // No refund belongs to either order, so the refund question falls back to the newest. "Broken"
  // skips the orders still to come, since a problem is about something received.
  ordersIn(world).push(order({ id: 'received', state: 'COMPLETE' }), order({ id: 'coming' }));
  expect(orderMeant(world, { customerId: 'customer' } as Shopper, question)?.id).toBe(meant);
});

test.each([
  ['PIN of my order', 'sugar'],
  ['When will my phone arrive?', 'phone'],
])('%s: of what is brought, the newest or the one that was named', (question, meant) => {
  const world = new World('test');
  // The keys become the ids of the orders, from newest to oldest. Airtime is the newest, but
  // nobody carries it, so a question about the PIN must pass over it to the sugar.
  const goods = {
    airtime: 'airtime-ugx-10-000--phone-clinic',
    sugar: 'sugar-1-kg--kasozi',
    phone: 'kirabo-plus-128-gb--phone-centre',
  };
  for (const [id, offer] of Object.entries(goods)) {
    ordersIn(world).push(order({ id, state: 'MERCHANT_ACCEPTED', items: ordered(world, { [offer]: 1 }) }));
  }
  expect(orderMeant(world, { customerId: 'customer' } as Shopper, question)?.id).toBe(meant);
});

test.each([
  ['Where is the money for the milk I cancelled?', 'refund_status'],
  ['When does my money come?', 'refund_status'],
  ['Cancel my order, I have no money', 'cancel_proposal'],
  ['Where do I pay with mobile money?', 'order_status'],
  ['Where is my order? I paid the money', 'order_status'],
  ["Don't cancel my sugar", 'order_status'],
  ['please do not cancel the sugar', 'order_status'],
  ['I do not need it, cancel my order', 'cancel_proposal'],
  ['I changed my mind about the sugar', 'cancel_proposal'],
  ['I changed my mind about cancelling', 'order_status'],
  ['Was my order cancelled?', 'order_status'],
  ['The rider is late, I want my order cancelled', 'cancel_proposal'],
  // Neither is in an order, which must not be cancelled in their place.
  ['Cancel the sofa', 'order_status'],
  ['I changed my mind about the fridge', 'order_status'],
  // A proposal cancels one shop's part alone.
  ['Cancel everything', 'notice'],
])('%s: %s', (question, type) => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 1 });
  // Both orders hold the same sugar, so only the refund and the state can tell them apart.
  ordersIn(world).push(order({ id: 'coming', items }), order({ id: 'cancelled', state: 'CANCELLED', items }));
  refundsIn(world).push(refund({ orderId: 'cancelled' }));
  const meant = orderMeant(world, { customerId: 'customer' } as Shopper, question);
  // If no order was found, undefined fails the match. The list must hold exactly one block, of
  // which only the type is compared.
  expect(meant && aboutOrder(world, meant, question).blocks).toMatchObject([{ type }]);
});

test('"Cancel the eggs" leaves the rice beside them, and a newer order', () => {
  const world = new World('test');
  const items = ordered(world, { 'super-rice-5-kg--owino': 1, 'tray-of-30-eggs--nakasero-fresh': 1 });
  // The unpaid order is not on its way yet, but it is open, and that is enough for a cancellation.
  // Being older, it can only be chosen because it holds the eggs.
  ordersIn(world).push(
    order({ id: 'newer', items: ordered(world, { 'sugar-1-kg--kasozi': 1 }) }),
    order({ id: 'eggs', payment: 'AWAITING_PAYMENT', items }),
  );
  const question = 'Cancel the eggs';
  const meant = orderMeant(world, { customerId: 'customer' } as Shopper, question);
  // Eggs and rice come from different shops, so the proposal names the part of the egg shop, with
  // its amount alone.
  expect(meant && aboutOrder(world, meant, question).blocks).toMatchObject([
    { type: 'cancel_proposal', order_line_id: 'eggs-nakasero-fresh', amount: '14000' },
  ]);
});

test('"Cancel the rolex" leaves a newer order of sugar', () => {
  const world = new World('test');
  const items = [...ordered(world, { 'sugar-1-kg--kasozi': 1 }), ...ordered(world, { rolex: 1 })];
  // Each item gets an order of its own with its name as the id, so the expected id below is the
  // name of the dish. The sugar goes in first and is thus the newer order.
  for (const item of items) ordersIn(world).push(order({ id: item.name, items: [item] }));
  expect(orderMeant(world, { customerId: 'customer' } as Shopper, 'Cancel the rolex')?.id).toBe('Rolex with two eggs');
});

test('the question about a cancellation names the money that comes back, less a promo code', () => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'super-rice-5-kg--owino': 1 });
  // The question names no goods, so the proposal takes the first shop's part. The order goes
  // straight to aboutOrder and need not be in the world.
  const { blocks } = aboutOrder(world, order({ items, discount: 3_360 }), 'Cancel my order');
  expect(blocks).toMatchObject([{ type: 'cancel_proposal', amount: '8640' }]);
});
