import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('an agent finds goods in the shop, and goes back to the categories', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-SHOP').click();
  await page.getByPlaceholder('Search for rice, soap, cooking oil…').fill('rice');
  await world.answerLate({ path: '/consumer/search', ms: 1000 });
  await page.getByTestId('browse-search').click();
  await expect(page.getByText('Searching…')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Results for "rice"' })).toBeVisible();
  await expect(page.getByText('2 products')).toBeVisible();
  const rice = page.getByTestId('product-super-rice-5-kg');
  await expect(rice.getByText('UGX 24,000')).toBeVisible();
  await expect(rice.getByText('Campaign: Harvest prices')).toBeVisible();

  await page.getByTestId('browse-clear-search').click();
  await expect(page.getByText('Shop by category')).toBeVisible();
});

test('the listings open in place of the results, and hand their search back', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-SHOP').click();
  await page.getByPlaceholder('Search for rice, soap, cooking oil…').fill('rice');
  await page.keyboard.press('Enter');
  await page.getByTestId('filter-sort').click();
  await expect(page.getByText('4 results')).toBeVisible();
  await page.getByTestId('listings-search').fill('sugar');
  await page.getByTestId('listings-search-submit').click();
  await expect(page.getByText('3 results')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Results for "sugar"' })).toBeVisible();
  await expect(page.getByText('2 products')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByTestId('home-screen')).toBeVisible();
});
