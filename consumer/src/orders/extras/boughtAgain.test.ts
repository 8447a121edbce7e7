import { settle } from '../../testing/openScreen';
import { BoughtAgain } from './boughtAgain';

const SUGAR = { name: 'Sugar', price: '12000' };
const cartOf = (...items: object[]) => ({ cart: { cart_id: 'c1', status: 'OPEN' }, items }) as never;

it('knows after the app was ended what was bought again, unless it was taken out of the cart', async () => {
  const isBought = async () => {
    const order = new BoughtAgain('o1');
    await settle();
    return order.getView().isBought;
  };
  const order = new BoughtAgain('o1');
  order.note([SUGAR]);
  await settle();
  expect(await isBought()).toBe(true);
  order.follow(cartOf({ productName: 'Sugar', price_at_add: '12000', quantity: 1 }));
  order.follow(cartOf());
  await settle();
  expect(await isBought()).toBe(false);
});
