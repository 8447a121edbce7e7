/*
 * Checks where a tap on an order in the news leads: to its shop, to a message below the order, or
 * to the list of customers. `serve` resets the state the tests share and sets the server's
 * answers, `open` also draws Home and waits for it, and `tapNews` taps Amina's order. The tests
 * then look at the screen, the calls sent and the two mocks.
 */
import { answerCalls, noAnswer, press, refusal, type SentCall, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';
import { noteSaved } from './justSaved';
import { OrdersOnHome } from './OrdersOnHome';

const newsOf = (order_id: string, customer_name: string, phone: string) => ({
  ...{ order_id, order_number: `MRV-${order_id}`, customer_name, phone },
  ...{ payment: 'PAID', state: 'PREPARING', delivery_states: [], refund_states: [] },
});
const named = (reference: string, display_name: string, contact_phone: string) => ({
  reference,
  customer: { display_name },
  contact_phone,
});
const PHONE = '+256772345678';
/**
 * The number of `PHONE` written the local way: both end in 772345678, so comparing the strings as
 * they stand would miss the match.
 */
const AMINA = named('r1', 'Amina', '0772 345 678');
const NAMESAKE = named('r2', 'Amina', '+256701556201');
const PUT = 'PUT /agents/assistance';

const onShop = jest.fn();
const onCustomers = jest.fn();
const home = () => (
  <QueryClientProvider client={queryCache}>
    <OrdersOnHome visible onShop={onShop} onCustomers={onCustomers} />
  </QueryClientProvider>
);

/**
 * `more` is spread last, so a test can replace a default answer as well as add one. The cache is
 * emptied because all tests use the same one.
 */
function serve(customers: object[], more = {}) {
  jest.clearAllMocks();
  queryCache.clear();
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  const answers = {
    'GET /agents/order-updates': [newsOf('1', 'Amina', PHONE), newsOf('2', 'Hassan', '+256754880312')],
    'GET /agents/customers': { customers },
    [PUT]: { id: 'c1' },
    ...more,
  };
  // Hands out the `answers` object itself, so that a test can change an answer after Home is
  // drawn.
  return { answers, ...answerCalls(answers, /\/[0-9a-f-]{36}/) };
}

async function open(customers: object[], more = {}) {
  const server = serve(customers, more);
  const { unmount } = render(home());
  await settle();
  return { ...server, unmount };
}

const tapNews = () => press(/^Amina · MRV-1/, 'link');

// Each row breaks the match with the news in one way: another number, another name, or two
// customers that fit equally well.
it.each([
  ['whose number was corrected', [named('r1', 'Amina', '+256789111222')]],
  ['who was renamed', [named('r1', 'Amina Nansubuga', PHONE)]],
  ['who is listed twice', [AMINA, { ...AMINA, reference: 'r3' }]],
])('opens no shop for a customer %s', async (_, customers) => {
  const { calls } = await open(customers);
  await tapNews();
  expect(calls(PUT)).toEqual([]);
  expect(onCustomers).toHaveBeenCalledTimes(1);
});

// The save gets no answer, so the old number, which the list still gives and which fits the news,
// may no longer be Amina's.
it('opens no shop under a number that may be corrected already', async () => {
  serve([AMINA], { 'PATCH /agents/customers/r1': noAnswer, 'GET /agents/assistance/c1/orders': [] });
  render(
    <QueryClientProvider client={queryCache}>
      <Directory visible askedAgain={0} onShop={onShop} />
    </QueryClientProvider>,
  );
  await settle();
  await press(/^Amina/);
  await settle();
  await press('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0789111222');
  await press('Save customer');
  await settle();
  screen.rerender(home());
  await settle();
  await tapNews();
  expect(onShop).not.toHaveBeenCalled();
  expect(onCustomers).toHaveBeenCalledTimes(1);
});

// Only a search for the last nine digits finds her; any other query gets the namesake and a
// further page.
it('finds the customer by the number where others of that name fill a page', async () => {
  await open([], {
    'GET /agents/customers': ({ query }: SentCall) =>
      query === 'q=772345678' ? { customers: [AMINA] } : { customers: [NAMESAKE], next: 'r2' },
  });
  await tapNews();
  expect(onShop).toHaveBeenCalledWith(expect.objectContaining({ name: 'Amina (…678)', orderId: '1' }));
});

it('says why an order did not open, and that its shop has closed', async () => {
  const { answers } = await open([AMINA, NAMESAKE], { [PUT]: noAnswer });
  await tapNews();
  screen.getByText(/connection/i);
  answers[PUT] = { id: 'c1' };
  await tapNews();
  expect(screen.queryByText(/connection/i)).toBeNull();
  expect(onShop).toHaveBeenCalledWith(expect.objectContaining({ name: 'Amina (…678)', orderId: '1' }));
  act(() => onShop.mock.lastCall?.[0].onTimeOver());
  screen.getByText(/^The shop closed at its time limit/);
});

// The first search never ends, so the shop can open only if the customers are read again after
// `noteSaved`.
it('opens an order although somebody else is saved while the customer is looked for', async () => {
  const { answers } = await open([], { 'GET /agents/customers': () => new Promise(() => undefined) });
  await tapNews();
  answers['GET /agents/customers'] = { customers: [AMINA] };
  act(() => noteSaved(queryCache, named('r4', 'Rose', '+256701556201')));
  await settle();
  expect(onShop).toHaveBeenCalledTimes(1);
});

// Even after a 504 the server may have opened the context, so both rows expect one DELETE.
it.each([
  ['', { id: 'c1' }],
  [', also if its answer was lost', refusal(504, 'Out of time.')],
])('opens nothing once Home is left, and ends the right to act for the customer%s', async (_, opened) => {
  let answer: (context: object) => void = jest.fn();
  const waits = new Promise((resolve) => {
    answer = resolve;
  });
  // The PUT is held open until Home is gone; answered earlier, it would open the shop.
  const { calls, unmount } = await open([AMINA], { [PUT]: () => waits });
  await tapNews();
  screen.getByText('Opening the order…');
  expect(screen.getByRole('link', { name: /^Hassan/ })).toBeDisabled();
  unmount();
  answer(opened);
  await settle();
  expect(onShop).not.toHaveBeenCalled();
  expect(calls('DELETE /agents/assistance')).toHaveLength(1);
});
