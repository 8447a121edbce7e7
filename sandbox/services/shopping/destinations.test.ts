/*
 * Checks what happens to parcels that lie at a pickup point: which of them may move, who pays for
 * the way to the door, and which state is shown afterwards. Each test builds its own world and
 * order. destinationGroups supplies the group id, and chooseDestination takes it together with the
 * price difference that the customer saw.
 */
import { agentCustomer, agentCustomersIn } from '../../records/agentCustomer';
import { commerceAgent } from '../../records/commerceAgent';
import { order, ordersIn } from '../../records/order';
import { paymentAttempt } from '../../records/orderPayment';
import { shopper, shoppersIn } from '../../records/shopper';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { ordersOfAgent } from '../agentOrders';
import { asSent, chooseDestination, destinationGroups } from './destinations';
import { paymentOf } from './orderPayment';

test('whoever paid through a link doesn’t pay for the way to the door, too', () => {
  const world = new World('test');
  const amina = shopper({ customerId: 'amina', phone: '+256772345678' });
  shoppersIn(world).set(amina.customerId, amina);
  const waits = order({
    customerId: amina.customerId,
    collectable: true,
    stationId: 'pudo-ntinda',
    items: ordered(world, { 'sugar-1-kg--kasozi': 2 }),
  });
  // settle puts its new attempt at the front of the list that paymentOf gives for this order, so
  // the list held here shows both payments after the choice.
  const { attempts } = paymentOf(world, waits);
  attempts[0] = paymentAttempt({ status: 'SUCCEEDED', payingNumber: '+256701556201', isBySomebodyElse: true });
  const groupId = destinationGroups(world, waits)[0]?.fulfillment_group_id;
  // `seen` must equal the difference as text with two decimals, or the choice is refused with a
  // 409.
  chooseDestination(world, waits, { groupId, option: 'DOOR', stationId: '', seen: '3000.00' });
  expect(attempts).toMatchObject([
    { amount: 3_000, payingNumber: '+256772345678', isBySomebodyElse: false },
    { payingNumber: '+256701556201', isBySomebodyElse: true },
  ]);
});

test('what waits at a pickup point can be sent on, and what waits at its shop cannot', () => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2 });
  const groupsOf = (stationId?: string) =>
    destinationGroups(world, order({ collectable: true, fulfilment: 'PICKUP', stationId, items }));
  // Both orders are collectable and hold the same sugar, so the station alone makes the
  // difference.
  expect([groupsOf('pudo-ntinda'), groupsOf()]).toMatchObject([
    [{ at_destination_pudo: true }],
    [{ at_destination_pudo: false }],
  ]);
});

test('sugar that is sent on to the door waits for no airtime of the same order', () => {
  const world = new World('test');
  const items = ordered(world, { 'sugar-1-kg--kasozi': 2, 'airtime-ugx-10-000--phone-clinic': 1 });
  const waits = order({ state: 'READY_FOR_PICKUP', collectable: true, stationId: 'pudo-ntinda', items });
  const groups = destinationGroups(world, waits);
  // Whether the order may move is decided once for both groups. The airtime is false because its
  // own part isn't collectable.
  expect(groups.map((one) => one.at_destination_pudo)).toEqual([true, false]);
  const groupId = groups[0]?.fulfillment_group_id;
  chooseDestination(world, waits, { groupId, option: 'DOOR', stationId: '', seen: '3000.00' });
  // asSent passes over parts in which nothing is carried, so the airtime can't hold the sugar
  // back. It returns a copy: `waits` itself stays READY_FOR_PICKUP.
  expect(asSent(world, waits).state).toBe('OUT_FOR_DELIVERY');

  // Their agent must not send the customer to the pickup point.
  const agent = commerceAgent();
  // The stored order still has its old state, so ordersOfAgent has to work out by itself that it
  // was sent on.
  ordersIn(world).push(waits);
  agentCustomersIn(world).push(agentCustomer({ agentId: agent.id, customerId: waits.customerId }));
  expect(ordersOfAgent(world, agent)).toMatchObject([{ order: { state: 'OUT_FOR_DELIVERY' } }]);
});
