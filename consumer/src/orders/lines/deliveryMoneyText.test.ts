import { record } from '../../testing/openOrder';
import { deliveryMoneyText } from './deliveryMoneyText';

const way = (type: string) => ({ fulfillmentGroup: { type } });

it.each([
  ['goods that come to a door', way('DELIVERY'), '32500', 'PAID', true],
  ['goods that come to a pickup point', way('PICKUP'), '2000', 'PAID', true],
  ['goods that are collected at their shop', way('PICKUP'), undefined, 'PAID', false],
  ['goods that are brought for free', way('DELIVERY'), '0', 'PAID', false],
  ['a code beside goods that are brought', { fulfillmentGroup: null }, '32500', 'PAID', false],
  ['what nobody has paid', way('DELIVERY'), '32500', 'UNPAID', false],
])('tells of money for the delivery of %s', (_, more, total, state, tells) => {
  const lines = record().lines.map((line) => ({ ...line, line_state: 'NEW', ...more }));
  const order = record({ lines, delivery: total ? { total } : null, payment: { state } });
  expect(deliveryMoneyText(order, 'l1') !== '').toBe(tells);
});
