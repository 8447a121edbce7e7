import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('Home tells what waits, where goods go, and leads into the marketplaces', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  const home = page.getByTestId('home-screen');
  await expect(home.getByText('1 order needs your attention')).toBeVisible();
  await expect(home.getByRole('link', { name: 'Deliver to: Home' })).toBeVisible();
  await expect(home.getByTestId(/^vertical-[A-Z]+$/)).toHaveText([
    'Shop',
    'Restaurant',
    'Second Hand',
    'Health',
    'Farm',
    'Build',
    'Motors',
    'Property',
  ]);
  // Nothing is recommended while an agent shops.
  expect(await world.requests({ path: '/consumer/home/recommendations' })).toEqual([]);

  await home.getByTestId('home-search').fill('rice');
  await home.getByTestId('home-search-submit').click();
  await expect(home).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();

  await home.getByRole('button', { name: 'Sell something' }).click();
  await page.getByRole('button', { name: 'Back to shopping' }).click();
  await home.getByRole('button', { name: 'Open Orders' }).click();
  await expect(home).toBeHidden();
});

test('Home offers all marketplaces while the customer’s records can’t be read', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await world.refuse({ path: '/consumer/orders', status: 503 });
  await world.refuse({ path: '/consumer/delivery-location', status: 503 });
  await shopFor(page, 'Amina Nansubuga');
  await expect(page.getByText('You can still shop.')).toBeVisible();
  await expect(page.getByTestId('vertical-SHOP')).toBeVisible();
  await page.getByTestId('home-retry').click();
  await expect(page.getByText('Deliver to: Home')).toBeVisible();
  await expect(page.getByText('1 order needs your attention')).toBeVisible();
  await expect(page.getByTestId('home-load-error')).toBeHidden();
});
