import { expect, test } from '../support/test';

test.use({ situation: 'master agent of two businesses' });

test('a master agent sees the agents and areas of each business', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('button', { name: 'My agents' }).click();
  await expect(page.getByText('10 active · 1 suspended')).toBeVisible();
  await page.getByRole('button', { name: 'Next page' }).click();
  await expect(page.getByRole('button', { name: 'Chat with Kevin Odoch' })).toBeVisible();
  await page.getByRole('button', { name: 'First page' }).click();
  await expect(page.getByRole('button', { name: 'Chat with Allan Kirabo' })).toBeVisible();

  await page.getByRole('button', { name: 'Account' }).click();
  await page.getByRole('button', { name: 'Jinja Lakeside Traders Ltd' }).click();
  await expect(page.getByRole('heading', { name: 'Jinja Lakeside Traders Ltd' })).toBeVisible();
  await page.getByRole('button', { name: 'My areas' }).click();
  await expect(page.getByText('1 of 2 areas have a collection point.')).toBeVisible();
  await expect(page.getByText('No collection point · 1 active agent')).toBeVisible();
});
