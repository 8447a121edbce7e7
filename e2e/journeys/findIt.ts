import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('a customer asks the shops for a product, and takes an offer into the cart', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'ProductRequests' });
  await page.getByLabel('Product name').fill('Rice');
  await page.getByRole('button', { name: 'Food & Groceries' }).click();
  await page.getByRole('button', { name: 'Send request' }).dblclick();
  await expect(page.getByText('No merchant has made an offer yet.')).toHaveCount(1);

  await world.skipTime(5);
  await page.reload();
  await page.getByRole('button', { name: 'Accept and go to cart' }).first().click();
  await expect(page.getByTestId('screen-back')).toBeVisible();
  const sent = await world.requests({ path: '/consumer/product-request*' });
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(2);
});
