import { act, screen } from '@testing-library/react-native';
import { OrderWork, orderWork } from '../../cart/placed/OrderWork';
import { CLOSED, paymentSummary } from '../../payments/testing/paymentSummary';
import { type Answers, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { CartWithOrders } from './CartScreen';
import { useOrdersOfGoneCart } from './useOrdersOfGoneCart';

const CART = 'GET /consumer/cart';
const ORDERS = 'GET /consumer/orders';

const SUGAR = {
  cart_item_id: 'a',
  merchant_product_id: 's',
  productName: 'Sugar',
  quantity: 1,
  price_at_add: '4800',
};

const paid = (order_id: string): Answers => ({
  [`GET /consumer/orders/${order_id}/payment`]: paymentSummary({ order_id, paid: true, can_pay: false }),
});

function CartPage() {
  useOrdersOfGoneCart();
  return <CartWithOrders openOrders={jest.fn()} />;
}

it('leads to an order that was paid while the phone had ended the app', async () => {
  const { container } = await openScreen('Checkout', undefined, { [CART]: { items: [] }, ...paid('before') });
  act(() => new OrderWork('customer-1').showPayment({ orderId: 'before' }));
  act(() => container.navigate('Cart'));
  await settle();
  await settle();
  screen.getByText('Open it to see its PIN or status.');
});

it.each([
  ['before the app was ended', true],
  ['only after that', false],
])('leads to one that was seen unpaid %s, once it is paid', async (_, isSeen) => {
  const first = new OrderWork('customer-1');
  first.follow({ orderId: 'phone' });
  first.note('phone', { isSeen });
  const work = new OrderWork('customer-1');
  await work.restore();
  expect(work.getView().orders).toMatchObject([{ orderId: 'phone', isSeen }]);
  work.ordersSeen();
  work.note('phone', { isSettled: true });
  expect(work.getView().orders).toMatchObject([{ orderId: 'phone', isSeen: false }]);
  work.note('phone', { isSeen: true });
  const last = new OrderWork('customer-1');
  await last.restore();
  expect(last.getView().orders).toEqual([]);
});

it('leads to a meal until its page was open after the payment', async () => {
  const order = { order_id: 'pilau', state: 'NEW', created_at: '2026-03-02T09:05:00Z' };
  const answers: Answers = {
    [CART]: { items: [] },
    [ORDERS]: [order],
    'GET /consumer/orders/pilau': { order, lines: [], is_restaurant_order: true, payment: { state: 'PENDING' } },
    'GET /consumer/orders/pilau/payment': paymentSummary({ order_id: 'pilau' }),
  };
  const work = orderWork('customer-1');
  work.ordersSeen();
  work.follow({ orderId: 'pilau', isFood: true });
  const { container, queries } = await openScreen('OrderDetail', { orderId: 'pilau' }, answers);
  const openCart = async () => {
    act(() => container.navigate('Cart'));
    for (let turn = 0; turn < 3; turn++) await settle();
  };
  await openCart();
  screen.getByText('It is not paid yet. Open it to pay.');
  Object.assign(answers, paid('pilau'));
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('Open it to see its PIN or status.');
  await press('See my order');
  await openCart();
  expect(screen.queryByText(/was placed/)).toBeNull();
});

it.each([
  ['which the cart learns', 'learnt', false],
  ['which its checkout learns', 'paying', true],
  ['which only the list of orders can tell', 'listed', false],
])('announces no meal as placed that was cancelled before anybody paid, %s', async (_, id, isInCheckout) => {
  const order = { order_id: id, state: 'NEW', created_at: '2026-03-02T09:05:00Z' };
  const PAYMENT = `GET /consumer/orders/${id}/payment`;
  const answers: Answers = {
    [CART]: { cart: { cart_id: 'next', version: 1, status: 'OPEN' }, items: [SUGAR] },
    [ORDERS]: () => [order],
    [`GET /consumer/orders/${id}`]: () => ({ order, lines: [], is_restaurant_order: true, payment: null }),
    [PAYMENT]: paymentSummary({ order_id: id }),
  };
  const work = orderWork('customer-1');
  work.ordersSeen();
  work.follow({ orderId: id, isFood: true });
  const { container, queries } = await openScreen('Cart', undefined, answers);
  await settle();
  screen.getByText(/^Open it to pay/);
  if (isInCheckout) {
    act(() => work.showPayment({ orderId: id, isFood: true }));
    act(() => container.navigate('Checkout'));
    await settle();
  }
  order.state = 'CANCELLED';
  answers[PAYMENT] = id === 'listed' ? refusal(503, 'Busy') : paymentSummary({ ...CLOSED, order_id: id });
  await act(() => queries.invalidateQueries());
  await settle();
  if (isInCheckout) act(() => container.goBack());
  await settle();
  screen.getByText('Sugar');
  expect(screen.queryByText(/was placed/)).toBeNull();
});

it.each([
  ['before the cart is opened', 'refunded', false],
  ['while the cart calls it unpaid', 'refundedLater', true],
])('leads to an order that was paid, and then cancelled by its shop, %s', async (_, order_id, isOpen) => {
  const order = { order_id, state: 'NEW', created_at: '2026-03-02T09:05:00Z' };
  const PAYMENT = `GET /consumer/orders/${order_id}/payment`;
  const answers: Answers = { [CART]: { items: [] }, [ORDERS]: () => [order], [PAYMENT]: paymentSummary({ order_id }) };
  // The list of orders is here first.
  let arrive = () => {};
  const cancel = () => {
    order.state = 'CANCELLED';
    const payment = paymentSummary({ order_id, paid: true, can_pay: false });
    answers[PAYMENT] = () => new Promise((resolve) => (arrive = () => resolve(payment)));
  };
  const work = orderWork('customer-1');
  work.ordersSeen();
  work.follow({ orderId: order_id });
  if (!isOpen) cancel();
  const { queries } = await openScreen('Cart', undefined, answers);
  if (isOpen) {
    await settle();
    screen.getByText(/^Open it to pay/);
    cancel();
    act(() => void queries.invalidateQueries());
    await settle();
  }
  await act(async () => arrive());
  await settle();
  screen.getByText('Open it to see its PIN or status.');
  act(work.ordersSeen);
});

it('leads to an order that is over, although its payment could not be read', async () => {
  const work = orderWork('customer-1');
  work.ordersSeen();
  work.follow({ orderId: 'airtime' });
  await openScreen('Cart', undefined, {
    [CART]: { items: [] },
    [ORDERS]: [{ order_id: 'airtime', state: 'COMPLETE', created_at: '2026-03-02T09:05:00Z' }],
    'GET /consumer/orders/airtime/payment': refusal(503, 'Busy'),
  });
  await settle();
  await settle();
  screen.getByText('Open it to see its PIN or status.');
  act(work.ordersSeen);
});

it('leads first to the newest order', async () => {
  const work = orderWork('customer-1');
  work.ordersSeen();
  work.follow({ orderId: 'hers', isFromElsewhere: true });
  work.follow({ orderId: 'own' });
  await openPart(<CartPage />, { [CART]: { items: [] }, ...paid('hers'), ...paid('own') });
  await settle();
  const told = screen.getAllByText(/^(Open it to see|It was ordered)/).map(({ props }) => props.children);
  expect(told).toEqual(['Open it to see its PIN or status.', 'It was ordered on another phone.']);
  act(work.ordersSeen);
});

it('leaves the goods of the next cart in sight: only the newest order stands above them', async () => {
  const work = orderWork('customer-1');
  for (const orderId of ['seeds', 'cement', 'lunch']) work.follow({ orderId });
  const next = { cart: { cart_id: 'next', version: 1, status: 'OPEN' }, items: [SUGAR] };
  await openPart(<CartPage />, { [CART]: next, ...paid('seeds'), ...paid('cement'), ...paid('lunch') });
  await settle();
  const shown = screen.getAllByText(/^(Order .* was placed\.|Sugar)$/).map(({ props }) => String(props.children));
  expect(shown).toEqual(['Order #LUNCH was placed.', 'Sugar', 'Order #CEMENT was placed.', 'Order #SEEDS was placed.']);
  act(work.ordersSeen);
});

it('remembers unseen orders for half a day after the app was ended, beside the cart that was lost', async () => {
  const clock = jest.spyOn(Date, 'now');
  const restart = async () => {
    const work = new OrderWork('customer-2');
    await work.restore();
    const { orders, lostCartId } = work.getView();
    const told = orders.map(({ orderId, isFromElsewhere }) =>
      isFromElsewhere ? `${orderId} of another phone` : orderId,
    );
    return { work, kept: [lostCartId, ...told] };
  };
  const first = await restart();
  first.work.set({ unclear: { cartId: 'c1', canBeFound: true } });
  first.work.showPayment({ orderId: 'o1', whereTo: 'Okello' });
  const second = await restart();
  expect(second.kept).toEqual(['c1', 'o1']);
  second.work.follow({ orderId: 'o2', isFromElsewhere: true });
  second.work.follow({ orderId: 'o3' });
  second.work.note('o1', { isSeen: true, isSettled: true });
  expect((await restart()).kept).toEqual(['c1', 'o2 of another phone', 'o3']);
  clock.mockReturnValue(Date.now() + 13 * 60 * 60_000);
  expect((await restart()).kept).toEqual(['c1']);
  clock.mockRestore();
});

describe('a cart that goes', () => {
  /** An order is made of the cart, which this phone learns once it reads again. */
  async function orderCart(id: string, date = '2026-03-02') {
    const listed = (order_id: string, day = '2026-03-02') => ({
      order_id,
      state: 'NEW',
      created_at: `${day}T09:05:00Z`,
    });
    const answers: Answers = {
      [CART]: { cart: { cart_id: id, version: 1, status: 'OPEN' }, items: [SUGAR] },
      [ORDERS]: [listed('old')],
      ...paid('old'),
      ...paid(id),
    };
    const { queries } = await openPart(<CartPage />, answers);
    await settle();
    answers[CART] = { items: [] };
    answers[ORDERS] = [listed('old'), listed(id, date)];
    const readAgain = async (queryKey: 'cart' | 'orders') => {
      await act(() => queries.invalidateQueries({ queryKey: [queryKey] }));
      await settle();
    };
    return { answers, readAgain };
  }

  it.each([['cart'], ['orders', 'cart']] as const)(
    'was ordered on another phone, and says so (read: %s)',
    async (...keys) => {
      const { readAgain } = await orderCart(`hers-${keys[0]}`);
      for (const key of keys) await readAgain(key);
      screen.getByText('Your cart is empty.');
      screen.getByText('It was ordered on another phone.');
      act(orderWork('customer-1').ordersSeen);
    },
  );

  it('was not ordered elsewhere only because a list that is cut to the newest names an old order again', async () => {
    const { readAgain } = await orderCart('long-ago', '2026-03-01');
    await readAgain('cart');
    screen.getByText('Your cart is empty.');
    expect(screen.queryByText(/another phone/)).toBeNull();
  });

  it.each([
    ['its order is found', 'found'],
    ['the next goods are there', 'refilled'],
  ])('leaves its user in doubt only until %s', async (_, id) => {
    const { answers, readAgain } = await orderCart(id);
    const work = orderWork('customer-1');
    act(() => work.set({ notice: { about: 'lost', text: 'The cart is empty now.' } }));
    if (id === 'refilled') {
      answers[ORDERS] = () => refusal(503, 'Busy');
      await readAgain('cart');
      screen.getByText(/^Your last order may have gone through/);
      answers[CART] = { cart: { cart_id: 'next', version: 1, status: 'OPEN' }, items: [SUGAR] };
    }
    await readAgain('cart');
    expect(screen.queryByText(/may have gone through/)).toBeNull();
    act(work.ordersSeen);
  });

  it('was ordered on another phone while the shop was closed', async () => {
    const { answers } = await orderCart('closed');
    screen.unmount();
    await openPart(<CartPage />, answers);
    await settle();
    screen.getByText('It was ordered on another phone.');
    act(orderWork('customer-1').ordersSeen);
  });

  it('may have been ordered here, although its answer was lost: nobody calls that another phone', async () => {
    const { answers, readAgain } = await orderCart('own');
    const work = orderWork('customer-1');
    act(() => work.set({ unclear: { cartId: 'own', canBeFound: false } }));
    const list = answers[ORDERS];
    let arrive = () => {};
    answers[ORDERS] = () => new Promise((resolve) => (arrive = () => resolve(list)));
    await readAgain('cart');
    // The user has seen the list of orders meanwhile.
    act(work.ordersSeen);
    await act(async () => arrive());
    await settle();
    expect(screen.queryByText(/another phone/)).toBeNull();
  });

  it.each([
    ['got no answer', 'looked', null],
    ['was refused', 'refused', 'It was ordered on another phone.'],
  ])('was sent from here, which %s, and its user has looked before it is gone', async (_, id, told) => {
    const { readAgain } = await orderCart(id);
    const work = orderWork('customer-1');
    await act(() =>
      work.run('order', async () => {
        work.set({ unclear: { cartId: id, canBeFound: false } });
        if (told) work.set({ unclear: undefined });
      }),
    );
    act(work.ordersSeen);
    await readAgain('cart');
    screen.getByText('Your cart is empty.');
    expect(screen.queryByText(/another phone/)?.props.children ?? null).toBe(told);
    act(work.ordersSeen);
  });

  it('is no reason to call the next one, which is being ordered here, one of another phone', async () => {
    const { answers, readAgain } = await orderCart('next');
    const list = answers[ORDERS];
    let arrive = () => {};
    answers[ORDERS] = () => new Promise((resolve) => (arrive = () => resolve(list)));
    await readAgain('cart');
    const work = orderWork('customer-1');
    let answer = () => {};
    act(() => void work.run('order', () => new Promise<void>((resolve) => (answer = resolve))));
    await act(async () => arrive());
    await settle();
    screen.getByText(/^Your order is being placed/);
    expect(screen.queryByText(/another phone/)).toBeNull();
    await act(async () => answer());
  });
});
