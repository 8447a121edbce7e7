import { secureStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { answerCalls, refusal } from '@marevo/ui/testing';
import { forgetSignIn } from '@marevo/ui/writes';
import type { CartItem } from '../api/calls/cart';
import { beginAssistedCommerce } from '../api/clientSession';
import { addOffer } from '../cart/changes/addOffer';
import { cartChoices, followCart } from './CartChoices';
import { type CheckoutAction, NEW_PLACE } from './model/checkoutChoices';
import { NO_RECEIVER } from './more/receiverForm';

let closeSession = () => {};

function visit({ agent = 'm1', customer = 'amina' } = {}) {
  closeSession();
  closeSession = beginAssistedCommerce('token', { assistanceId: 'a', account: `agent:${agent}:${customer}` });
}

/** Opens the checkout of a cart, for this agent and customer. */
async function openCheckout({ cart = 'c1', ...who }: { agent?: string; customer?: string; cart?: string } = {}) {
  visit(who);
  const checkout = cartChoices(cart);
  await checkout.restore();
  return checkout;
}

/** Waits until the phone has done all that it was asked so far. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

const delay = <Answer>(ms: number, answer: Answer) =>
  new Promise<Answer>((resolve) => setTimeout(() => resolve(answer), ms));

/** Android ends the app: only what the phone keeps is left. */
async function endApp() {
  await settle();
  forgetSignIn();
}

const CHOSEN: CheckoutAction[] = [
  { type: 'place', placeId: 'work' },
  { type: 'set', change: { timing: 'SCHEDULED' } },
  { type: 'day', day: '2026-03-02' },
  { type: 'slot', start: '2026-03-02T18:00' },
];

async function choose(which?: Parameters<typeof openCheckout>[0]) {
  const checkout = await openCheckout(which);
  CHOSEN.forEach(checkout.choose);
  checkout.changeReceiver({ recipientName: 'Sister Agnes' });
  return checkout;
}

beforeEach(() => {
  resetDevice();
  forgetSignIn();
});

it('goes on with what was chosen, and for whom, after the app was ended', async () => {
  const before = (await choose()).getView();
  await endApp();
  expect((await openCheckout()).getView()).toEqual(before);
});

it.each([
  ['another customer', { customer: 'charles' }],
  ['another cart', { cart: 'c2' }],
  ['another agent', { agent: 'm2' }],
])('begins anew for %s', async (_, other) => {
  await choose();
  await endApp();
  const { choices, receiver } = (await openCheckout(other)).getView();
  expect([choices.placeId, choices.timing, receiver]).toEqual([undefined, 'ASAP', NO_RECEIVER]);
});

it('keeps it beside that of the next customer, until another agent shops on this phone', async () => {
  await choose();
  await choose({ customer: 'charles', cart: 'c2' });
  await endApp();
  expect((await openCheckout()).getView().receiver.recipientName).toBe('Sister Agnes');
  await endApp();
  await openCheckout({ agent: 'm2' });
  await endApp();
  expect(answers.secureItems.size).toBe(0);
  expect((await openCheckout()).getView().receiver).toEqual(NO_RECEIVER);
});

const cartOf = (...goods: string[]) => ({
  cart: { cart_id: 'c1', version: 1 },
  items: goods.map((cart_item_id) => ({ cart_item_id }) as CartItem),
});

describe.each([
  ['of this run', settle],
  ['after the app was ended', endApp],
])('at the next visit %s', (_, endVisit) => {
  it.each([
    ['goes on with the order for which something was exchanged', 'size 40', 'Sister Agnes'],
    ['begins anew where none of its goods is left', 'rice', ''],
  ])('%s', async (_, found, recipientName) => {
    const checkout = await choose();
    await checkout.follow(cartOf('size 38').items);
    // The goods are exchanged while the checkout is closed.
    for (const goods of [[], ['size 40']]) followCart(cartOf(...goods));
    await endVisit();
    visit({ customer: 'charles' });
    visit();
    followCart(cartOf(found));
    await settle();
    expect(cartChoices('c1').getView().receiver.recipientName).toBe(recipientName);
  });

  it('asks where to deliver if the agent was still looked for', async () => {
    const checkout = await choose();
    await checkout.follow(cartOf('rice').items);
    checkout.choose({ type: 'search', search: {} });
    await endVisit();
    visit();
    followCart(cartOf('rice'));
    await settle();
    expect(cartChoices('c1').getView().choices.placeId).toBeNull();
  });

  const add = (goods: string) => addOffer(assistedQueries(), { merchant_product_id: goods, quantity: 1 });

  it.each([
    ['goes on with what was exchanged right before it was left', 'last', 'Sister Agnes'],
    ['goes on with what was still on its way when it was left', 'late', 'Sister Agnes'],
    ['begins anew with what is added before the cart is read', 'next', ''],
  ])('%s', async (_, which, recipientName) => {
    answerCalls({
      'GET /consumer/cart': () => refusal(503, 'Busy'),
      'POST /consumer/cart/items': () => (which === 'late' ? new Promise(() => undefined) : null),
    });
    const checkout = await choose();
    await checkout.follow(cartOf('size 38').items);
    followCart(cartOf());
    if (which === 'last') await add('size 40');
    if (which === 'late') add('size 40').catch(() => undefined);
    await endVisit();
    visit();
    if (which === 'next') await add('size 40');
    followCart(cartOf('size 40'));
    await settle();
    expect(cartChoices('c1').getView().receiver.recipientName).toBe(recipientName);
  });
});

it('brings a meal that has taken the place of goods to the same place and person, in the usual way', async () => {
  const meal = { ...cartOf().cart, items: [{ cart_item_id: 'rolex', isRestaurant: true } as CartItem] };
  const checkout = await choose();
  await checkout.follow(cartOf('rice').items);
  checkout.choose({ type: 'mode', mode: 'MERCHANT' });
  await checkout.follow(meal.items);
  expect(checkout.getView()).toMatchObject({
    choices: { mode: 'DOOR', placeId: 'work' },
    receiver: { recipientName: 'Sister Agnes' },
  });
});

it('brings nothing back that a slow phone tells once it was ordered', async () => {
  await choose();
  await endApp();
  visit();
  const checkout = cartChoices('c1');
  const restored = checkout.restore();
  checkout.noteOrdered();
  await restored;
  expect(checkout.getView().receiver).toEqual(NO_RECEIVER);
});

it('brings nothing back once it was ordered, whatever comes late', async () => {
  const checkout = await choose();
  const search = {};
  checkout.choose({ type: 'search', search });
  checkout.noteOrdered();
  checkout.choose({ type: 'here', search, point: { lat: 0.3, lng: 32.6 } });
  await endApp();
  expect(answers.secureItems.size).toBe(0);
  expect((await openCheckout()).getView().choices.placeId).toBeUndefined();
});

it('keeps the way to a new place, and asks where to deliver once the position has grown old', async () => {
  const checkout = await openCheckout();
  checkout.choose({ type: 'search', search: {} });
  checkout.choose({
    type: 'here',
    search: checkout.getView().choices.search as object,
    point: { lat: 0.3, lng: 32.6 },
  });
  checkout.choose({ type: 'savesPlace', wanted: true, label: 'Home' });
  checkout.choose({ type: 'newPlace', change: { type: 'details', details: { deliveryInstructions: 'Blue gate' } } });
  await endApp();
  const { choices } = (await openCheckout()).getView();
  expect(choices).toMatchObject({
    placeId: NEW_PLACE,
    newPlace: { point: { lat: 0.3, lng: 32.6 }, label: 'Home', details: { deliveryInstructions: 'Blue gate' } },
    savesPlace: true,
  });
  await endApp();
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 70 * 60_000);
  expect((await openCheckout()).getView().choices.placeId).toBeNull();
  now.mockRestore();
});

it.each([
  ['goes on with what a slow phone tells', 'Sister Agnes', (kept: string | null) => delay(3000, kept)],
  ['holds up no order where the phone does not answer', '', () => new Promise<never>(() => undefined)],
])('%s', async (_, recipientName, answer) => {
  await choose();
  await endApp();
  const [kept] = answers.secureItems.values();
  jest.useFakeTimers();
  jest.mocked(secureStore.get).mockReturnValueOnce(answer(kept?.value ?? null));
  const opened = openCheckout();
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect((await opened).getView()).toMatchObject({ isRestored: true, receiver: { recipientName } });
});
