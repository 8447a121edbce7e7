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
  await expect(home).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();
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

test('a customer who shops alone is recommended offers, and each is counted once when it was seen', async ({
  page,
  openGallery,
  world,
}) => {
  await openGallery('consumer/AppStack', { world: world.url });
  const seen = async () =>
    (await world.requests({ method: 'POST', path: '/consumer/home/recommendations/event' })).map(
      ({ body }) => (body as { token: string }).token,
    );
  const shop = page.getByTestId('home-recommendations-SHOP');
  await expect(shop.getByText('Recommended for you')).toBeVisible();
  await page.waitForTimeout(1500); // the rail is cut by the lower edge: nobody has seen it whole
  expect(await seen()).toEqual([]);
  await shop
    .getByRole('link', { name: /^Open / })
    .first()
    .scrollIntoViewIfNeeded();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 300);
  await expect.poll(async () => (await seen()).length).toBeGreaterThan(1);
  await page.waitForTimeout(1500);
  const tokens = await seen();
  expect(new Set(tokens).size).toBe(tokens.length);

  await page.getByRole('link', { name: 'See all Marevo Shop' }).click();
  await expect(
    page.getByTestId('home-recommendation-list').getByRole('button', { name: 'Browse all Shop' }),
  ).toBeVisible();
});
