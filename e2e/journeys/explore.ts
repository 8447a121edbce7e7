import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const PHOTO = {
  name: 'bucket.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
};

async function choosePhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose a photo' }).click();
  await (await chooser).setFiles(PHOTO);
}

async function searchFor(page: Page, words: string) {
  await page.getByTestId('explore-search').fill(words);
  await page.getByTestId('explore-search-submit').click();
}

/** Opens Amina's shop and searches from Home. */
async function searchFromHome(page: Page, words: string) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('home-search').fill(words);
  await page.getByTestId('home-search-submit').click();
  await expect(page.getByText(`Results for "${words}"`)).toBeVisible();
}

test('a search shows what each marketplace has, and opens a product', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await searchFromHome(page, 'rice');
  const shop = page.getByTestId('explore-group-SHOP');
  await expect(shop.getByText('Marevo Shop', { exact: true })).toBeVisible();
  const rice = shop.getByTestId('shop-card-super-rice-5-kg');
  await expect(rice).toContainText('UGX 24,000');
  await expect(rice).toContainText('Owino Traders + 1 more offer');
  await expect(page.getByTestId('explore-group-EATS')).toContainText('Rice with beef stew');
  await rice.click();
  await expect(page.getByTestId('explore-results')).toBeHidden();
});

test('an unclear search asks what it means', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await searchFromHome(page, 'oil');
  const question = page.getByTestId('clarification');
  await expect(question).toContainText('Which of these did you mean?');
  await question.getByRole('button', { name: 'cooking oil' }).click();
  await expect(page.getByText('Results for "cooking oil"')).toBeVisible();
  await expect(page.getByTestId('shop-card-cooking-oil-2-litres')).toBeVisible();
  await expect(question).toBeHidden();
});

test('a search that finds nothing says so, and one that fails in part keeps the rest', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await searchFromHome(page, 'zzxq');
  await expect(page.getByText('Nothing on Marevo matched "zzxq"')).toBeVisible();
  await expect(page.getByText('Try another word.')).toBeVisible();

  await world.refuse({ path: '/consumer/restaurants', status: 503 });
  await searchFor(page, 'rice');
  await page.getByTestId('explore-search-all').click();
  await expect(page.getByTestId('explore-load-error')).toBeVisible();
  await expect(page.getByTestId('shop-card-super-rice-5-kg')).toBeVisible();
  await page.getByTestId('explore-retry').click();
  await expect(page.getByTestId('explore-group-EATS')).toBeVisible();
  await expect(page.getByTestId('explore-load-error')).toBeHidden();
});

test('another town changes what is found', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await searchFromHome(page, 'rice');
  await expect(page.getByTestId('shop-card-super-rice-5-kg')).toBeVisible();
  const town = page.getByTestId('shopping-area');
  await expect(town).toHaveText('Near me');
  await town.click();
  await page.getByRole('button', { name: 'See all towns (12)' }).click();
  await page.getByRole('button', { name: 'Gulu, Uganda' }).click();
  await expect(town).toHaveText('Gulu');
  await expect(page.getByTestId('explore-group-SHOP')).toContainText('Pece Traders');
  await expect(page.getByTestId('shop-card-super-rice-5-kg')).toBeHidden();
});

test('a search without a connection goes on when it is back', async ({ page, openSignedIn, context }) => {
  await openSignedIn();
  await searchFromHome(page, 'rice');
  await expect(page.getByTestId('shop-card-super-rice-5-kg')).toBeVisible();
  await context.setOffline(true);
  await searchFor(page, 'sugar');
  await expect(page.getByTestId('explore-waiting')).toBeVisible();
  await expect(page.getByTestId('explore-load-error')).toBeHidden();
  await context.setOffline(false);
  await expect(page.getByTestId('shop-card-sugar-1-kg')).toBeVisible();
  await expect(page.getByTestId('explore-waiting')).toBeHidden();
});

test('a photo names what to search for, also while an earlier one still waits', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await world.keepSilent({ path: '/consumer/assistant/visual-search' });
  await page.getByTestId('home-photo-search').click();
  await choosePhoto(page);
  await expect(page.getByText('Looking at your photo…')).toBeVisible();
  // Waits for the call that gets no answer: otherwise the next one might be it.
  await expect.poll(() => world.requests({ path: '/consumer/assistant/visual-search' })).toHaveLength(1);
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await page.getByTestId('home-photo-search').click();
  await choosePhoto(page);
  await expect(page.getByText('Is this what you want? red bucket')).toBeVisible();
  await page.getByRole('button', { name: 'Find this item' }).click();
  await expect(page.getByText('Results for "red bucket"')).toBeVisible();
});
