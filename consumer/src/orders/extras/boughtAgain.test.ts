import { accountVault } from '../../session/accountVault';
import { settle } from '../../testing/openScreen';
import { BoughtAgain } from './boughtAgain';

const SUGAR = { name: 'Sugar', price: '12000' };
const IN_CART = { productName: 'Sugar', price_at_add: '12000', quantity: 1 };
const cartOf = (cart_id: string, ...items: object[]) => ({ cart: { cart_id, status: 'OPEN' }, items }) as never;

/** As after a start of the app. */
async function restored(orderId: string) {
  const order = new BoughtAgain(orderId);
  await settle();
  return order;
}

const isBought = async (orderId: string) => (await restored(orderId)).getView().isBought;

it.each([
  ['was taken out of the cart', 'c1', false],
  ['was ordered, which left a new cart', 'c2', true],
])('knows after the app was ended whether what was bought again %s', async (_, cartId, expected) => {
  const order = await restored(cartId);
  order.note([SUGAR]);
  order.follow(cartOf('c1', IN_CART));
  await settle();
  const next = await restored(cartId);
  expect(next.getView().isBought).toBe(true);
  next.follow(cartOf(cartId));
  await settle();
  expect(await isBought(cartId)).toBe(expected);
});

it('knows of the second order also when the same is taken out of the next cart', async () => {
  const order = await restored('two carts');
  order.note([SUGAR]);
  for (const cart of [cartOf('c1', IN_CART), cartOf('c2'), cartOf('c2', IN_CART), cartOf('c2')]) order.follow(cart);
  expect(order.getView().isBought).toBe(true);
});

it('knows after the app was ended that its cart was ordered, unless that was in doubt', async () => {
  const order = await restored('ordered');
  order.note([SUGAR]);
  order.follow(cartOf('c1', IN_CART), 'c1');
  order.follow(undefined, 'c1');
  expect(order.getView().isOrdered).toBeFalsy();
  order.follow({ cart: null, items: [] }, 'c1');
  await settle();
  expect((await restored('ordered')).getView()).toMatchObject({ isBought: true, isOrdered: true });
});

it('finds in the cart after the app was ended what got no answer before', async () => {
  (await restored('unanswered')).noteSending([SUGAR]);
  await settle();
  const next = await restored('unanswered');
  expect(next.getView().isBought).toBe(false);
  next.follow(cartOf('c1', IN_CART));
  expect(next.getView().isBought).toBe(true);
});

it('keeps what older versions have kept, and forty orders in all', async () => {
  const vault = accountVault('marevo_bought_again_v1_', 'orders');
  await vault.set('old1 old2');
  expect(await isBought('old2')).toBe(true);
  for (let number = 1; number <= 39; number++) new BoughtAgain(`o${number}`).note([SUGAR]);
  await settle();
  expect(await isBought('old1')).toBe(false);
  expect(await isBought('old2')).toBe(true);
  expect(await isBought('o39')).toBe(true);
  // Older versions kept an empty text if there were no orders.
  await vault.set('');
  new BoughtAgain('o1').note([SUGAR]);
  await settle();
  expect(await isBought('o1')).toBe(true);
});
