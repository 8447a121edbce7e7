/*
 * Checks that each customer has one kept food order, which blocks another cart and is forgotten
 * only by its own cart id.
 */
import { resetDevice } from '@marevo/device/testing';
import { forgetFoodCheckout, readFoodCheckout, rememberFoodCheckout } from './foodCheckoutVault';

it('holds one order of food for each customer until that one is forgotten', async () => {
  resetDevice();
  await Promise.all([rememberFoodCheckout('a', 'c1'), rememberFoodCheckout('b', 'c2')]);
  await rememberFoodCheckout('a', 'c1');
  await expect(rememberFoodCheckout('a', 'c3')).rejects.toThrow('Check your earlier food order first.');
  await expect(rememberFoodCheckout('a', 'c/3')).rejects.toThrow('Check your food cart.');
  await forgetFoodCheckout('a', 'c3');
  expect(await readFoodCheckout('a')).toBe('c1');

  // Both calls take turns under one key, so `c1` is gone before `c3` is checked against it.
  await Promise.all([forgetFoodCheckout('a', 'c1'), rememberFoodCheckout('a', 'c3')]);
  expect([await readFoodCheckout('a'), await readFoodCheckout('b')]).toEqual(['c3', 'c2']);
});
