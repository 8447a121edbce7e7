import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const CREATE = { method: 'POST', path: '/consumer/businesses' };

test('a customer opens a business account once, although the answer is lost', async ({ page, world, openGallery }) => {
  // The test waits until the app checks its connection again.
  test.slow();
  await openGallery('consumer/AppStack', { world: world.url });
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Marevo Business' }).click();
  await page.getByRole('button', { name: 'Create a business account' }).click();
  await page.getByLabel('What is your business called?').fill('Amina Fresh Juice');
  const choose = async (label: RegExp, option: RegExp) => {
    await page.getByRole('button', { name: label }).click();
    await page.getByRole('menuitem', { name: option }).click();
  };
  await choose(/^What does your business do/, /^Restaurant or hotel/);
  await page.getByLabel('Business phone number').fill('0772 345 678');
  await choose(/^Where is your business/, /^Wandegeya/);
  await page.getByRole('button', { name: 'Confirm I own or can register this business' }).click();
  await world.loseAnswer(CREATE);
  await page.getByRole('button', { name: 'Create business account' }).dblclick();
  await expect(page.getByText(/^We could not confirm your last request/)).toBeVisible();
  await expect(page.getByLabel('Business phone number')).not.toBeEditable();
  // The app takes the lost answer for a lost connection until it has checked again.
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(async () => {
    if (await again.isVisible()) await again.click({ timeout: 1500 });
    await expect(page.getByText('You own this business account')).toBeVisible({ timeout: 1500 });
  }).toPass({ timeout: 25_000 });
  const keys = (await world.requests(CREATE)).map(({ body }) => (body as { registrationKey: string }).registrationKey);
  expect(new Set(keys).size).toBe(1);
  await page.getByRole('link', { name: 'Choose another business' }).click();
  await expect(page.getByRole('link', { name: /^Amina Fresh Juice/ })).toHaveCount(1);
});

test('who is invited joins a business, and sees only the pages for their duties', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'BusinessAccounts' });
  await page.getByRole('button', { name: 'Join business: Ntinda Primary School' }).click();
  await expect(page.getByText('You are a member of this business')).toBeVisible();
  const pages = page.getByRole('tablist', { name: 'Pages of the business' }).getByRole('tab');
  await expect(pages.filter({ hasText: 'Money and records' })).toHaveCount(0);
  await expect(pages.filter({ hasText: 'Business details' })).toHaveCount(1);
  await page.getByTestId('business-assistant-fab').click();
  await page.getByRole('button', { name: 'What needs my attention?' }).click();
  await expect(page.getByText('Find what you need')).toBeVisible();
});

test('business accounts stay closed while an agent shops', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'BusinessAccounts', assisted: '' });
  await page.getByRole('button', { name: 'Back to shopping' }).click();
  await expect(page.getByTestId('home-search-row')).toBeVisible();
  expect(await world.requests({ path: '/consumer/businesses*' })).toEqual([]);
});
