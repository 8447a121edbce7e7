import { orderLine } from './recentOrdersQuery';

it.each([
  [['FAILED', 'PAID'], 'Paid'],
  [['PAID', 'FAILED'], 'Paid'],
  [['EXPIRED', 'PROVIDER_REQUEST_SENT'], 'provider request sent'],
  [['FAILED', 'EXPIRED'], 'failed'],
])('tells of the payments %j the one that counts', (states, text) => {
  const order = { order_id: 'o1', order_number: 'MRV-1', state: 'PREPARING' };
  expect(orderLine({ ...order, paymentIntents: states.map((state) => ({ state })) })).toBe(
    `MRV-1 · preparing · ${text}`,
  );
});
