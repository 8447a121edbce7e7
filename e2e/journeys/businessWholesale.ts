import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const ASK = { method: 'POST', path: '/consumer/businesses/nansubuga-catering/wholesale/rfqs' };
const AGREE = { method: 'POST', path: `${ASK.path}/*/accept` };

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

test.beforeEach(async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ businessId: 'nansubuga-catering' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'BusinessWorkspace', params });
  await button(page, 'Buy wholesale').click();
});

test('a business asks for a price once, although the answer is lost, and agrees to it', async ({ page, world }) => {
  // The test waits until the app checks its connection again.
  test.slow();
  await page.getByRole('textbox', { name: 'What do you need?' }).fill('cooking oil');
  await button(page, 'Find').click();
  await button(page, 'See goods: Cooking oil 2 litres, Kasozi General Store').click();
  const units = page.getByRole('textbox', { name: 'How many selling units?' });
  await units.fill('15');
  await expect(page.getByText('Choose groups of 2.')).toBeVisible();
  await units.fill('16');
  await expect(button(page, 'Ask for a price')).toBeDisabled();
  await button(page, 'Check price').click();
  await expect(page.getByText('Total for goods: UGX 1,372,800')).toBeVisible();

  await world.loseAnswer(ASK);
  await button(page, 'Ask for a price').dblclick();
  // In view even if the page was covered meanwhile: it comes back at the same place.
  await expect(page.getByText(/^We could not confirm your price request/)).toBeInViewport({ timeout: 20_000 });
  // The app takes the lost answer for a lost connection until it has checked again.
  const ask = button(page, 'Ask for a price');
  await expect(async () => {
    if (await ask.isVisible()) await ask.click({ timeout: 1500 });
    await expect(page.getByText('Price request sent.')).toBeVisible({ timeout: 1500 });
  }).toPass({ timeout: 20_000 });
  await expect(page.getByText('Waiting for prices · 1 product')).toHaveCount(2); // one was there before

  await world.quotePrice(80_000);
  await tab(page, 'Prices asked for').click();
  await button(page, 'Open: Kasozi General Store, Cooking oil 2 litres').first().click();
  await expect(page.getByText('UGX 1,280,000 for goods')).toBeVisible();
  await button(page, 'Agree to this price').click();
  await button(page, 'Yes, continue').dblclick();
  await expect(page.getByText('Price agreed', { exact: true })).toBeVisible();
  expect(await world.requests(AGREE)).toHaveLength(1);
});

test('goods are kept in a list, and their prices asked for together', async ({ page, world }) => {
  await tab(page, 'My lists').click();
  await page.getByRole('textbox', { name: 'New list name' }).fill('For weddings');
  await button(page, 'Create list').dblclick();
  await expect(page.getByText('Saved.', { exact: true })).toBeVisible();
  await tab(page, 'Find wholesalers').click();
  await button(page, 'See goods: Owino Traders').click();
  await button(page, 'See goods: Maize flour 2 kg, Owino Traders').click();
  await button(page, '10').click();
  await expect(page.getByText('Total for goods: UGX 588,000')).toBeVisible();
  await button(page, 'Save to a list').click();
  await page.getByRole('menuitem', { name: 'For weddings' }).click();
  await button(page, 'Save quantity').click();
  await expect(page.getByText('Saved.')).toBeVisible();

  await page.getByRole('link', { name: 'Back to goods' }).click();
  await tab(page, 'My lists').click();
  await expect(page.getByText('Maize flour 2 kg · 10 bale')).toBeVisible();
  await button(page, 'Ask prices for this list: For weddings').click();
  await expect(page.getByText('Price request sent.')).toBeVisible();
  const [asked] = await world.requests(ASK);
  expect(asked?.body).toMatchObject({
    lines: [{ wholesale_offer_id: 'bulk-maize-flour-2-kg--owino', quantity: 10 }],
  });
});
