import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('the cart counts quick taps at once, sends them as one change, and ends empty', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Charles Okot');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByTestId('cart-total')).toHaveText('UGX 25,000');
  const more = page.getByRole('button', { name: 'Increase quantity' });
  await more.click();
  await more.click();
  await expect(page.getByTestId('cart-total')).toHaveText('UGX 75,000');
  await expect(page.getByTestId('cart-checkout')).toBeEnabled();
  const changes = await world.requests({ method: 'PUT', path: '/consumer/cart/items' });
  expect(changes.map(({ body }) => body)).toMatchObject([{ quantity: 3 }]);

  await page.getByTestId(/^cart-remove-/).click();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
});
