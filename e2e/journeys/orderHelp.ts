import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('another shop steps in, and help is asked for once', async ({ page, world, openGallery }) => {
  const params = '{"orderId":"order-00104224"}';
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await world.loseAnswer({ method: 'POST', path: '/consumer/alternative-offers/*' });
  await page.getByRole('button', { name: 'Accept', exact: true }).dblclick();
  await expect(page.getByText('Accepted. The item is in your cart.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cart, 6 items' })).toBeVisible();

  await page.getByRole('button', { name: 'More order details' }).click();
  await page.getByRole('button', { name: 'Leave at Office reception' }).click();
  await expect(page.getByText('Leave parcel at: Office reception')).toBeVisible();

  await page.getByRole('button', { name: 'Ask for help with this delivery' }).click();
  await page.getByLabel('What do you need help with?').fill('The gate is blue');
  await page.getByRole('button', { name: 'Send request' }).dblclick();
  await expect(page.getByText('The gate is blue')).toBeVisible();
  await expect(page.getByText('in progress')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/consumer/orders/*/delivery-assistance' })).toHaveLength(1);
});
