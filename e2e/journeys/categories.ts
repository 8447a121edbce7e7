import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('an agent walks from a category to its goods, and finds it unchanged without a connection', async ({
  page,
  context,
  openGallery,
  world,
}) => {
  const params = JSON.stringify({ nodeId: 'mobile-phones-accessories', channel: 'B2C' });
  await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'Category', params });
  await expect(page.getByRole('heading', { name: 'Phones & Tablets' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Smartphones' })).toBeVisible();
  await page.getByRole('button', { name: 'Shop all Phones & Tablets' }).click();
  await expect(page.getByTestId(/^listing-/).first()).toBeVisible();
  await page.getByRole('link', { name: 'Back', exact: true }).click();

  await context.setOffline(true);
  await expect(page.getByText("You're offline.")).toBeVisible();
  await expect(page.getByRole('link', { name: 'Smartphones' })).toBeVisible();
});

test('an agent walks through the built-in categories where none were read yet', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await expect(page.getByTestId('vertical-SHOP')).toBeVisible();
  await context.setOffline(true);
  await page.getByTestId('vertical-SHOP').click();
  await expect(page.getByText('Offline catalogue preview.')).toBeVisible();
  await page.getByRole('button', { name: 'Phones & Tablets' }).click();
  await page.getByRole('button', { name: 'Feature Phones' }).click();
  await expect(page.getByText('Connect to the internet to see items here.')).toBeVisible();
  await page.getByRole('button', { name: 'Back to Phones & Tablets' }).click();
  await page.getByRole('button', { name: 'Back to all categories' }).click();
  await expect(page.getByRole('button', { name: 'Food & Groceries' })).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('link', { name: 'Phones & Tablets' })).toBeVisible();
});

test('building supplies can be looked through offline, and are sold again with the connection', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-BUILD').click();
  // The second tap must not choose anything on the page that the first one opens.
  await page.getByTestId('build-category-build-cement-sand-bricks').dblclick();
  await expect(page.getByRole('button', { name: 'See all products' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();

  await context.setOffline(true);
  await page.getByTestId('vertical-BUILD').click();
  const tiles = page.getByTestId('build-category-grid').last().getByRole('button');
  await expect(tiles).toHaveCount(4);
  await expect(page.getByText('Connect to see products and prices.')).toBeVisible();
  await page.getByRole('button', { name: 'Cement, Sand & Bricks' }).click();
  await expect(tiles.filter({ hasText: 'Cement' })).toBeDisabled();

  await context.setOffline(false);
  await expect(page.getByText('Connect to see products and prices.')).toHaveCount(0);
  await tiles.filter({ hasText: 'Cement' }).click();
  await expect(page.getByTestId(/^listing-/).first()).toBeVisible();
});
