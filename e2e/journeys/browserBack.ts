import { passGoogle } from '../support/passGoogle';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'agent with one customer' });

test("the browser's Back goes through the app as a phone's does, and leaves it when pressed twice at Home", async ({
  page,
  openApp,
}) => {
  test.slow();
  await openApp();
  const app = await passGoogle(page, 'Grace Nakato');
  const home = app.getByText('What do you want to do?');
  await expect(home).toBeVisible();
  const address = app.url();
  await shopFor(app, 'Amina Nansubuga');
  await app.getByTestId('home-search').fill('steam iron');
  await app.getByTestId('home-search-submit').click();
  await app.getByText('Steam iron', { exact: true }).click();
  await expect(app.getByRole('button', { name: 'Add to cart' }).first()).toBeVisible();
  await app.goBack();
  await expect(app.getByText('Steam iron', { exact: true })).toBeVisible();
  await app.goBack();
  await expect(app.getByTestId('home-search')).toBeVisible();
  await app.goBack();
  await expect(app.getByRole('button', { name: 'Shop for customer' })).toBeVisible();
  await app.goBack();
  await app.goBack();
  await expect(home).toBeVisible();
  await app.goBack();
  await expect(home).toBeVisible();
  expect(app.url()).toBe(address);
  await app.goBack();
  await expect(app.getByRole('link', { name: 'Grace Nakato' })).toBeVisible();
});

test('Back closes an open list first, and then leaves its page', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('button', { name: 'Account' }).click();
  await page.getByRole('button', { name: 'Master Agent application' }).click();
  const city = page.getByRole('button', { name: 'City' });
  await city.click();
  await expect(page.getByRole('menu')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('menu')).toBeHidden();
  await expect(city).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
});

test('Back does so, too, for who has pressed only keys', async ({ page, openSignedIn }) => {
  await openSignedIn();
  const home = page.getByRole('tab', { name: 'Home' });
  await page.getByRole('tab', { name: 'Customers' }).press('Enter');
  await expect(home).toHaveAttribute('aria-selected', 'false');
  await page.goBack();
  await expect(home).toHaveAttribute('aria-selected', 'true');
});

test('Back does so, too, in a page that the browser has kept while its user was elsewhere', async ({
  page,
  openSignedIn,
}) => {
  // A browser brings such a page back at its first step without telling it: here, the event for that step is held back.
  await page.addInitScript(() =>
    window.addEventListener('popstate', (event) => !window.history.state && event.stopImmediatePropagation()),
  );
  await openSignedIn();
  const home = page.getByRole('tab', { name: 'Home' });
  const customers = page.getByRole('tab', { name: 'Customers' });
  for (let rounds = 0; rounds < 10; rounds++) {
    await customers.click();
    await home.click();
  }
  await page.evaluate(() => window.history.go(-window.history.state.step));
  await page.waitForFunction(() => !window.history.state);
  await customers.click();
  await page.goBack();
  await expect(home).toHaveAttribute('aria-selected', 'true');
});
