import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

/** How long until the app checks its connection again: until then, it takes a lost answer for a lost connection. */
const NEXT_PROBE_MS = 15_000;

const showPage = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((next) => {
    Object.defineProperty(document, 'visibilityState', { value: next, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

test('a thing gets a picture, and then permission to be sold', async ({ page, world, openGallery }) => {
  await page.clock.install();
  const params = JSON.stringify({ businessId: 'nansubuga-catering' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'BusinessWorkspace', params });
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await tap('Things we own');
  await tap('Add something we own');
  await page.getByLabel('What is it?').fill('Chest freezer');
  await tap('Confirm this is owned by the business');
  await world.loseAnswer({ method: 'POST', path: '/consumer/businesses/*/assets' });
  await tap('Save item');
  await expect(page.getByText('Connect to the internet to open your business safely.')).toBeVisible();
  await page.clock.fastForward(NEXT_PROBE_MS);
  // The form waits with all that was typed, and the same request is made again.
  await tap('Save item');
  await expect(page.getByText('Chest freezer · Other durable things')).toBeVisible();

  await tap('Ask to sell this item');
  await expect(page.getByText('Add a picture under Pictures and documents first.')).toBeVisible();
  await page.getByLabel('Selling price (UGX)').fill('450000');
  await page.getByLabel('Why are we selling it?').fill('We bought a larger one.');
  await tap('Add picture or document');
  const chooser = page.waitForEvent('filechooser');
  await tap('Choose picture');
  // A phone shows its pictures in another app; the page waits behind a cover.
  await showPage(page, 'hidden');
  await expect(page.getByText('Checking your business…')).toBeVisible();
  await (await chooser).setFiles('sandbox/pictures/receipt.jpg');
  await showPage(page, 'visible');
  await expect(page.getByText('Picture · Picture')).toBeInViewport();

  await tap('Ask to sell this item');
  await expect(page.getByLabel('Selling price (UGX)')).toHaveValue('450000');
  await tap('Confirm the business owns it and can sell it');
  await page.getByRole('button', { name: 'Send request' }).dblclick();
  await expect(page.getByText('Waiting for permission').first()).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/consumer/businesses/*/disposal' })).toHaveLength(1);
  await page.getByRole('link', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'See item: Chest freezer' })).toHaveCount(1);
});
