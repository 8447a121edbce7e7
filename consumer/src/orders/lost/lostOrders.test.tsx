import { secureStore } from '@marevo/device';
import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { readFoodCheckout, rememberFoodCheckout } from '../../cart/food/foodCheckoutVault';
import { OrderWork, orderWork } from '../../cart/placed/OrderWork';
import { UsedPurchaseWork, usedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { getDeliveryPin, saveDeliveryPin, setDeliveryPinAccount } from '../../session/savedDeliveryPins';
import { type Answers, lateAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { findLostOrders } from './findLostOrders';
import { orderOfFood } from './orderOfCart';

const BASKET = 'GET /consumer/c2c/basket';
const BUY = 'POST /consumer/c2c/checkout';
const LISTING = 'GET /consumer/c2c/listings/lamp';
const FIND_FOOD = 'GET /consumer/food-checkout/c1';
const FIND_GOODS = 'GET /consumer/build-checkout/c2';

const AGENT = 'agent:m1:customer-1';

const order = (order_id: string) => ({ order_id, state: 'PREPARING', created_at: '2026-03-02T09:05:00Z' });
const request = {
  deliveryMethod: 'PUDO' as const,
  destinationStationId: 's1',
  listingIds: ['lamp'],
  expectedTotal: '22000',
  clientRequestId: 'r1',
};

/** An agent in the cart, after a second-hand purchase without an answer. */
async function afterLostPurchase(more: Answers = {}) {
  const answers: Answers = {
    [BUY]: lateAnswer,
    [BASKET]: { items: [] },
    'GET /consumer/orders': [order('used')],
    'GET /consumer/orders/used': { order: order('used'), lines: [] },
    ...more,
  };
  const shop = await openScreen('Cart', undefined, answers);
  setDeliveryPinAccount(AGENT);
  await act(() => usedPurchaseWork().send({ request, titles: ['Lamp'] }, () => true));
  answers[BUY] = { order_id: 'used', deliveryPin: '1234' };
  return { ...shop, answers, purchases: () => shop.calls(BUY).map(({ body }) => body) };
}

/** Whether the order was seen: if so, neither the cart nor the basket leads to it as new. */
const isSeen = (id: string) =>
  orderWork('customer-1')
    .getView()
    .orders.find(({ orderId }) => orderId === id)?.isSeen;

afterEach(() => usedPurchaseWork().letGo());

it.each([
  ['Home', undefined],
  ['Orders', undefined],
  ['OrderDetail', { orderId: 'used' }],
] as const)('%s finds the orders whose answer was lost, with their PINs', async (route, params) => {
  const { container, purchases, calls } = await afterLostPurchase({
    [FIND_FOOD]: { order_id: 'food', deliveryPin: '5678' },
  });
  await rememberFoodCheckout('customer-1', 'c1');
  act(() => container.dispatch(CommonActions.navigate(route, params)));
  await settle();
  await settle();
  expect(await Promise.all(['used', 'food'].map(getDeliveryPin))).toEqual(['1234', '5678']);
  if (route === 'OrderDetail') {
    screen.getByText('1234');
    expect(isSeen('used')).toBe(true);
  }
  // The purchase was sent again only once, with exactly the same content.
  act(() => container.navigate('Cart'));
  act(() => container.navigate('Orders'));
  await settle();
  expect(purchases()).toEqual([request, request]);
  expect(calls(FIND_FOOD)).toHaveLength(1);
  // A user who has seen the list needs no other way to these orders.
  expect(isSeen('used')).toBe(true);
});

it.each([
  ['is still in the basket', { [BASKET]: { items: [{ listing_id: 'lamp' }] } }],
  ['was taken out of it on another phone', { [LISTING]: { available: true } }],
])('sends no purchase again that %s', async (_, changes) => {
  const { container, purchases } = await afterLostPurchase(changes);
  act(() => container.navigate('Orders'));
  await settle();
  expect(purchases()).toHaveLength(1);
});

it('sends no purchase again that somebody else has made', async () => {
  const { answers } = await afterLostPurchase();
  const { calls } = await openScreen('Orders', undefined, answers, { assisted: false });
  await settle();
  expect(calls(BUY)).toEqual([]);
});

/** Looks for the purchase as a newly started app does. */
const lookAfterRestart = (account = AGENT) => new UsedPurchaseWork(account).findOrder(() => true);

it('sends the same purchase again after the app was ended, until its PIN is kept', async () => {
  const { purchases, answers } = await afterLostPurchase({ [LISTING]: { available: false } });
  answers[BUY] = refusal(403, 'The time limit is over. Open the shop again.');
  await lookAfterRestart();
  answers[BUY] = { order_id: 'used', deliveryPin: '1234' };
  expect(await lookAfterRestart()).toBe('used');
  expect(await getDeliveryPin('used')).toBe('1234');
  expect(await lookAfterRestart()).toBe('none');
  expect(purchases()).toEqual([request, request, request]);
});

it.each<[string, { account?: string; isGivenUp?: boolean; changes?: Answers }]>([
  ['another agent serves the customer', { account: 'agent:m2:customer-1' }],
  ['the agent serves somebody else', { account: 'agent:m1:customer-2' }],
  ['its user has given it up', { isGivenUp: true }],
  ['its things lie in the basket', { changes: { [BASKET]: { items: [{ listing_id: 'lamp' }] } } }],
  ['they were taken out of it on another phone', { changes: { [LISTING]: { available: true } } }],
])('sends no purchase again after the app was ended when %s', async (_, { account, isGivenUp, changes }) => {
  const { purchases, answers } = await afterLostPurchase({ [LISTING]: { available: false } });
  Object.assign(answers, changes);
  if (isGivenUp) await act(() => usedPurchaseWork().letGo());
  expect(await lookAfterRestart(account)).toBe('none');
  expect(purchases()).toHaveLength(1);
});

it('forgets a purchase that was refused, and buys on a full phone', async () => {
  const { purchases, answers } = await afterLostPurchase();
  answers[BUY] = refusal(409, 'The price has changed.');
  await act(() => usedPurchaseWork().send({ request, titles: ['Lamp'] }, () => true));
  expect(await lookAfterRestart()).toBe('none');
  jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('No space left on device'));
  answers[BUY] = { order_id: 'used' };
  expect(await act(() => usedPurchaseWork().send({ request, titles: ['Lamp'] }, () => true))).toBe('used');
  expect(purchases()).toHaveLength(3);
});

it('announces orders in the cart that turned up in "My orders", until they were opened and paid', async () => {
  const food = { order: order('food'), lines: [], payment: { state: 'PAID' } };
  const { container } = await afterLostPurchase({
    [FIND_FOOD]: { order_id: 'food' },
    'GET /consumer/orders/food': food,
  });
  await rememberFoodCheckout('customer-1', 'c1');
  const go = async (route: 'Orders' | 'OrderDetail' | 'Cart', params?: object) => {
    act(() => container.dispatch(CommonActions.navigate(route, params)));
    await settle();
    await settle();
  };
  await go('Orders');
  act(() => container.goBack());
  screen.getByText('Order #FOOD was placed.');
  screen.getByText('Order #USED was placed.');
  await go('OrderDetail', { orderId: 'food' });
  await go('Cart');
  await press('See my order');
  screen.getByText('Order #USED');
});

it('goes on looking for the order of a reviewed cart after "My orders" was seen', async () => {
  const { container, answers } = await afterLostPurchase({ [FIND_GOODS]: () => refusal(503, 'Busy') });
  act(() => orderWork('customer-1').set({ unclear: { cartId: 'c2', canBeFound: true } }));
  act(() => container.navigate('Orders'));
  await settle();
  expect(orderWork('customer-1').getView().unclear).toBeUndefined();
  answers[FIND_GOODS] = { order_id: 'tiles', deliveryPin: '9012' };
  answers['GET /consumer/orders/tiles'] = { order: order('tiles'), lines: [] };
  act(() => container.navigate('OrderDetail', { orderId: 'tiles' }));
  await settle();
  screen.getByText('9012');
});

it('finds the order of a reviewed cart after the app was ended, until its PIN is kept', async () => {
  const { calls, queries } = await openScreen('Cart', undefined, {
    [FIND_GOODS]: { order_id: 'tiles', deliveryPin: '9012' },
  });
  setDeliveryPinAccount(AGENT);
  const lookAfterRestart = async (customerId = 'customer-1') => {
    await act(() => findLostOrders({ customerId, work: new OrderWork(customerId), queries }));
    return calls(FIND_GOODS).length;
  };
  const work = new OrderWork('customer-1');
  const send = (cartId: string) => act(() => work.set({ unclear: { cartId, canBeFound: true } }));
  const answer = () => act(() => work.set({ unclear: undefined }));
  send('c1');
  answer();
  expect(await lookAfterRestart()).toBe(0);
  send('c2');
  act(work.ordersSeen);
  // The next order has its answer, which says nothing of the one before.
  send('c3');
  answer();
  expect(await lookAfterRestart('customer-2')).toBe(0);
  expect(await lookAfterRestart()).toBe(1);
  expect(await getDeliveryPin('tiles')).toBe('9012');
  expect(await lookAfterRestart()).toBe(1);
});

it('asks no longer for the order of a reviewed cart that never arrived', async () => {
  const { calls, queries } = await openScreen('Cart', undefined, { [FIND_GOODS]: null });
  const clock = jest.spyOn(Date, 'now');
  const looksAfter = async (minutes: number) => {
    clock.mockReturnValue(sentAt + minutes * 60_000);
    const work = new OrderWork('customer-1');
    await act(() => findLostOrders({ customerId: 'customer-1', work, queries }));
    return calls(FIND_GOODS).length;
  };
  const sentAt = Date.now();
  act(() => new OrderWork('customer-1').set({ unclear: { cartId: 'c2', canBeFound: true } }));
  expect([await looksAfter(5), await looksAfter(70), await looksAfter(80)]).toEqual([1, 2, 2]);
  clock.mockRestore();
});

it('keeps the PIN of food that is found as the agent goes back, before its cart is forgotten', async () => {
  await openScreen('Cart', undefined, { [FIND_FOOD]: { order_id: 'food', deliveryPin: '5678' } });
  setDeliveryPinAccount(AGENT);
  await rememberFoodCheckout('customer-1', 'c1');
  let goOn = () => {};
  jest.mocked(secureStore.get).mockReturnValueOnce(new Promise((resolve) => (goOn = () => resolve(null))));
  const earlier = getDeliveryPin('other');
  const found = orderOfFood({ customerId: 'customer-1', work: orderWork('customer-1') }, 'c1');
  await settle();
  expect(await readFoodCheckout('customer-1')).toBe('c1');
  setDeliveryPinAccount(null);
  await act(async () => {
    goOn();
    await Promise.all([earlier, found]);
  });
  expect(await readFoodCheckout('customer-1')).toBeUndefined();
  setDeliveryPinAccount(AGENT);
  expect(await getDeliveryPin('food')).toBe('5678');
});

it('waits for the answer of an order that was sent before its customer was opened again, and then shows the PIN', async () => {
  let arrive = () => {};
  const answer = new Promise<void>((resolve) => (arrive = resolve));
  void orderWork('customer-1').run('order', () => answer.then(() => void saveDeliveryPin('late', '3456')));
  await openScreen(
    'OrderDetail',
    { orderId: 'late' },
    { 'GET /consumer/orders/late': { order: order('late'), lines: [] } },
  );
  setDeliveryPinAccount(AGENT);
  screen.getByText('Order #LATE');
  expect(screen.queryByText(/The PIN is not on this device/)).toBeNull();
  await act(async () => arrive());
  await settle();
  screen.getByText('3456');
});
