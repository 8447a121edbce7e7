import { setOnline } from '@marevo/ui';
import { paymentWork } from '@marevo/ui/writes';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { paymentSummary } from '../../payments/testing/paymentSummary';
import { type Answers, noAnswer, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { OrderExtrasSection } from './OrderExtrasSection';

const AT = '/consumer/orders/order-1';
const item = (key: string, more: object = {}) => ({
  key,
  can_add: true,
  price_changed: false,
  previous: { quantity: 2, name: `Rice ${key}`, merchant: 'Kasozi', unit_price: '4000' },
  current: { unit_price: '4500' },
  ...more,
});
const PREVIEW = {
  message: '2 of 3 items are available.',
  summary: { available: 2 },
  items: [
    item('a', { price_changed: true }),
    item('b', { can_add: false }),
    item('c', { current: { unit_price: '5000' } }),
  ],
};
const onOpenCart = jest.fn();

const openSection = (answers: Answers) =>
  openPart(<OrderExtrasSection orderId="order-1" onOpenCart={onOpenCart} />, {
    [`GET ${AT}/reorder`]: PREVIEW,
    ...answers,
  });

afterEach(() => setOnline(true));

it('puts what is still sold into the cart, once', async () => {
  const { calls } = await openSection({
    [`POST ${AT}/reorder`]: { message: 'Added.', next: 'Check out.', skipped: [{ key: 'c', name: 'Rice c' }] },
  });
  expect(calls(`GET ${AT}/reorder`)).toHaveLength(0);
  await press('Buy again');
  expect(screen.getByText('Kasozi: UGX 4,500 (was UGX 4,000)')).toBeVisible();
  expect(screen.getByText('Not available now.')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Add 2 to cart' }));
  fireEvent.press(screen.getByRole('button', { name: 'Add 2 to cart' }));
  await settle();
  expect(calls(`POST ${AT}/reorder`).map(({ body }) => body)).toEqual([{ itemKeys: ['a', 'c'] }]);
  expect(screen.getByText('Added. Check out.')).toBeVisible();
  expect(screen.getByText('Rice c: Not available now.')).toBeVisible();
  expect(screen.queryByText('Add 2 to cart')).toBeNull();
});

it.each([
  ['is processed', true, { status: 'PROCESSING' }],
  ['waits for its payer', true, { status: 'REQUIRES_ACTION' }],
  ['is unknown', true, { status: 'STILL_BEING_CONFIRMED' }],
  ['waits, and a later one has failed', true, { status: 'FAILED', blocked_reason: 'PAYMENT_PENDING' }],
  ['has failed', false, { status: 'FAILED' }],
  ['got no answer', true, {}, true],
  ['got no answer, but has paid the order', false, { paid: true }, true],
])(
  'knows whether people might pay twice who buy again while a payment %s',
  async (_, isWarned, payment, isLost = false) => {
    const work = paymentWork('order-1');
    if (isLost) work.noteSent();
    const { queries } = await openSection({});
    queries.setQueryData(['order-payment', 'order-1'], paymentSummary(payment));
    await press('Buy again');
    expect(screen.queryAllByText(/^An earlier payment may still go through\./)).toHaveLength(Number(isWarned));
    act(() => work.noteChecked());
  },
);

it('offers the items again once all of them have left the cart', async () => {
  const { queries } = await openSection({ [`POST ${AT}/reorder`]: { message: 'Added.', next: 'Check out.' } });
  const readCart = async (...prices: string[]) => {
    queries.setQueryData(['cart'], { items: prices.map((price_at_add) => ({ price_at_add, quantity: 1 })) });
    await settle();
  };
  await press('Buy again');
  for (const _ of ['first', 'second']) {
    await readCart('900');
    await press('Add 2 to cart');
    for (const prices of [['900'], ['900', '4500.00', '5000'], ['900', '5000']]) {
      await readCart(...prices);
      screen.getByText('Added. Check out.');
    }
    await readCart('900');
    expect(screen.queryByText('Added. Check out.')).toBeNull();
  }
  expect(screen.getByRole('button', { name: 'Add 2 to cart' })).toBeEnabled();
});

it('says how many of the same goods the cart has already', async () => {
  const { queries } = await openSection({});
  await press('Buy again');
  const inCart = (productName: string) => ({ productName, price_at_add: '4500.00', quantity: 3 });
  for (const [name, text] of [
    ['Soap', null],
    ['Rice a', 'Your cart has 3 already. This adds 4 more.'],
  ] as const) {
    queries.setQueryData(['cart'], { items: [inCart(name)] });
    await settle();
    expect(screen.queryByText(/^Your cart has/)?.props.children ?? null).toBe(text);
  }
});

it('says how many pieces it adds, where its button counts kinds of goods', async () => {
  const milk = item('milk', {
    previous: { quantity: 3, name: 'Milk 1 litre', merchant: 'Kasozi', unit_price: '3200' },
  });
  await openSection({ [`GET ${AT}/reorder`]: { message: '', summary: { available: 1 }, items: [milk] } });
  await press('Buy again');
  screen.getByText('This adds 1 product: 3 pieces.');
  screen.getByRole('button', { name: 'Add 1 to cart' });
});

it('lets a refused addition be tried again; after a lost answer the cart is looked at first', async () => {
  await openSection({ [`POST ${AT}/reorder`]: refusal(409, 'The shop is closed.') });
  await press('Buy again');
  await press('Add 2 to cart');
  expect(screen.getByText('The shop is closed.')).toBeVisible();
  await openSection({ [`POST ${AT}/reorder`]: noAnswer });
  await press('Buy again');
  await press('Add 2 to cart');
  act(() => setOnline(true));
  expect(screen.getByText('We could not confirm the addition. Check your cart before adding more.')).toBeVisible();
  expect(screen.queryByText('Add 2 to cart')).toBeNull();
  await press('Open cart');
  expect(onOpenCart).toHaveBeenCalled();
  expect(screen.getByText('Add 2 to cart')).toBeVisible();
});

it('tells whoever has gone on to the cart that the goods did not get in', async () => {
  let answer = (_: unknown) => {};
  const { container } = await openScreen(
    'OrderDetail',
    { orderId: 'order-1' },
    {
      [`GET ${AT}`]: { order: { order_id: 'order-1', state: 'COMPLETE' }, lines: [], payment: { state: 'PAID' } },
      [`GET ${AT}/reorder`]: PREVIEW,
      [`POST ${AT}/reorder`]: () =>
        new Promise((resolve) => {
          answer = resolve;
        }),
      'GET /consumer/cart': { items: [] },
    },
  );
  await settle();
  await press('Buy again');
  await press('Add 2 to cart');
  act(() => container.navigate('Cart'));
  await settle();
  await act(async () => answer(refusal(409, 'Sold out.')));
  await settle();
  screen.getByText('Problem with Rice a, Rice c');
});

it('shows number, gift and points of an order, and leaves out what it has not', async () => {
  await openSection({
    [`GET ${AT}/gift`]: { order_number: 'MRV-1', gift: { recipient_phone: '0772 1', sender_name: 'Amina' } },
    [`GET ${AT}/rewards`]: {
      status: 'EARNED',
      message: 'You earned points.',
      entries: [
        { points: 12, type: 'EARNED' },
        { points: -5, type: 'USED', description: 'Used at checkout' },
      ],
    },
  });
  for (const title of ['Order number', 'Points']) await press(`${title}, expand`);
  for (const text of [
    'MRV-1',
    'Delivering to: Gift recipient (0772 1). Paid by: the customer.',
    'From: Amina',
    '+12 EARNED',
    '-5 Used at checkout',
  ])
    expect(screen.getByText(text)).toBeVisible();
  await openSection({ [`GET ${AT}/rewards`]: { status: 'NO_PROGRAMME', message: 'None.' } });
  for (const text of ['Order number', 'Gift order', 'Points']) expect(screen.queryByText(text)).toBeNull();
});
