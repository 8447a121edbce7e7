import { QueryClient } from '@tanstack/react-query';
import { setBaseUrl } from '../session/apiAddress';
import { orderLine, recentOrdersQuery } from './recentOrdersQuery';

it('asks for the orders of the very context, whatever signs its id holds', async () => {
  setBaseUrl('https://api.test');
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('[]'));
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  expect(await queries.fetchQuery(recentOrdersQuery('KLA/7?'))).toEqual([]);
  expect(fetch).toHaveBeenCalledWith('https://api.test/agents/assistance/KLA%2F7%3F/orders', expect.anything());
});

it.each([
  [['FAILED', 'PAID'], 'Paid'],
  [['PAID', 'FAILED'], 'Paid'],
  [['EXPIRED', 'PROVIDER_REQUEST_SENT'], 'Waiting for approval'],
  [['FAILED', 'EXPIRED'], 'Payment failed'],
])('tells of the payments %j the one that counts', (states, text) => {
  const order = { order_id: 'o1', order_number: 'MRV-1', state: 'PREPARING' };
  expect(orderLine({ ...order, paymentIntents: states.map((state) => ({ state })) })).toBe(
    `MRV-1 · Being prepared · ${text}`,
  );
});

it.each([
  ['CUSTOMER_CANCELLED', 'Cancelled by the customer · Paid: see refund'],
  ['RETURNED_TO_MERCHANT', 'Returned to the merchant · Paid: see refund'],
  ['ITEM_UNAVAILABLE', 'Item unavailable · Paid'],
])('leads to the refund of a paid order only if nothing comes of it any more: %s', (state, text) => {
  const order = { order_id: 'o1', order_number: 'MRV-1', state, paymentIntents: [{ state: 'PAID' }] };
  expect(orderLine(order)).toBe(`MRV-1 · ${text}`);
});
