import { type Answers, answerCalls, press, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';
import { OrdersOnHome } from './OrdersOnHome';

const ROSE = { reference: 'r1', customer: { display_name: 'Rose' }, contact_phone: '+256701556201', address: '' };
const EARLIER = { order_id: 'o1', order_number: 'MRV-1', state: 'OUT_FOR_DELIVERY' };
const ORDERS = 'GET /agents/assistance/c1/orders';

const onShop = jest.fn();
const page = (shown: ReactNode) => <QueryClientProvider client={queryCache}>{shown}</QueryClientProvider>;
const directory = (visible = true) => page(<Directory visible={visible} askedAgain={0} onShop={onShop} />);
const isAsked = () => screen.queryByText(/^Ask whether these orders are theirs/) !== null;

/** Adds Rose. Her orders are read only once the returned function is called. */
async function addRose(orders: object[]) {
  onShop.mockClear();
  queryCache.clear();
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  let tell = () => undefined as unknown;
  const answers: Answers = {
    'GET /agents/customers': { customers: [] },
    'POST /agents/customers': ROSE,
    'PUT /agents/assistance': { id: 'c1' },
    [ORDERS]: () =>
      new Promise((resolve) => {
        tell = () => resolve(orders);
      }),
  };
  answerCalls(answers, /\/[0-9a-f-]{36}/);
  render(directory());
  await settle();
  await press('Add a customer');
  fireEvent.changeText(screen.getByLabelText('Customer name'), 'Rose');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701556201');
  await press('Save customer');
  await settle();
  return { answers, tell: () => tell() };
}

it.each([
  ['asks whose the orders are that a new customer had', [EARLIER]],
  ['does not ask about the first order of a new customer', []],
])('%s, also if a shop was opened before they were read', async (_, held) => {
  const { answers, tell } = await addRose(held);
  await press('Shop for customer');
  screen.rerender(directory(false));
  tell();
  await settle();
  // An order was made in that shop.
  answers[ORDERS] = [{ ...EARLIER, order_id: 'o2', order_number: 'MRV-2' }, ...held];
  screen.rerender(directory());
  await queryCache.invalidateQueries();
  await settle();
  screen.getByText('MRV-2');
  expect(isAsked()).toBe(held.length > 0);
});

it('asks no more once a shop was opened below the question', async () => {
  const { tell } = await addRose([EARLIER]);
  tell();
  await settle();
  expect(isAsked()).toBe(true);
  await press('Shop for customer');
  expect(isAsked()).toBe(false);
});

it('asks whose the order of a new customer is before it opens from Home', async () => {
  const { answers } = await addRose([EARLIER]);
  const news = { ...EARLIER, customer_name: 'Rose', phone: ROSE.contact_phone, payment: 'PAID' };
  Object.assign(answers, {
    'GET /agents/customers': { customers: [ROSE] },
    'GET /agents/order-updates': [{ ...news, delivery_states: [], refund_states: [] }],
    'PUT /agents/assistance': { id: 'c2' },
    'GET /agents/assistance/c2/orders': [EARLIER],
  });
  screen.rerender(page(<OrdersOnHome visible onShop={onShop} onCustomers={jest.fn()} />));
  await settle();
  await press(/^Rose · MRV-1/, 'link');
  expect(onShop).not.toHaveBeenCalled();

  screen.rerender(directory());
  await settle();
  await press(/^Rose/);
  await settle();
  expect(isAsked()).toBe(true);
});
