import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('a screen that is closed while shopping for a customer sends nothing and leads home', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'ChatHistory' });
  await expect(page.getByText('Not available in assisted shopping yet')).toBeVisible();
  await page.getByRole('button', { name: 'Back to shopping' }).click();
  await expect(page.getByTestId('tab-home')).toHaveAttribute('aria-selected', 'true');

  const ofHome = ['/consumer/cart', '/consumer/orders', '/consumer/delivery-location', '/consumer/selling/home'];
  const calls = await world.requests({ path: '/consumer/*' });
  expect(calls.map(({ path }) => path).filter((path) => !ofHome.includes(path))).toEqual([]);
});

test('a customer moves between screens, and back', async ({ page, world, openGallery }) => {
  const isOpen = (tab: string) => expect(page.getByTestId(`tab-${tab}`)).toHaveAttribute('aria-selected', 'true');
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params: '{"orderId":" "}' });
  await page.getByRole('button', { name: 'Open Orders' }).click();
  await expect(page.getByTestId('invalid-route')).toHaveCount(0);

  await page.getByRole('button', { name: /^Cart, \d items$/ }).click();
  await page.getByTestId('screen-back').click();
  await isOpen('orders');
  await page.getByTestId('tab-chats').click();
  await isOpen('chats');
  await page.getByRole('button', { name: 'Open Marevo AI' }).click();
  await page.getByTestId('assistant-back').click();
  await isOpen('chats');
});
