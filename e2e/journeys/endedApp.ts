import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers', viewport: { width: 360, height: 640 } });

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Opens the order as an agent does after the phone has ended the app. */
async function openOrder(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await tap(page, 'Open Orders');
  await page.getByRole('link', { name: /104170/ }).click();
}

const cases = { method: 'POST', path: '/consumer/support/cases' };

test('a half-typed call for help outlives the app, and one on its way is named by its order', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await openSignedIn();
  await openOrder(page);
  await tap(page, 'Get help with this order');
  await tap(page, 'My items are damaged');
  const details = page.getByLabel('More details (optional)');
  await details.fill('The milk was warm.');
  await page.reload();

  await openOrder(page);
  await expect(details).toHaveValue('The milk was warm.');
  await world.answerLate({ ...cases, ms: 5000 });
  await tap(page, 'Send to Marevo Support');
  await expect.poll(() => world.requests(cases)).toHaveLength(1);
  await page.reload();

  await openOrder(page);
  const asked = page.getByText(/“My items are damaged. The milk was warm.”/);
  await expect(asked).toBeVisible();
  await tap(page, 'Get help with this order');
  await expect(asked).toBeInViewport();
  expect(await world.requests(cases)).toHaveLength(1);
});

test('a half-typed customer outlives the app', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('tab', { name: 'Customers' }).click();
  await tap(page, 'Add a customer');
  await page.getByRole('textbox', { name: 'Phone number' }).fill('0772 111 222');
  await page.reload();
  await page.getByRole('tab', { name: 'Customers' }).click();
  await expect(page.getByText('0772 111 222 may not be saved yet')).toBeVisible();
  await tap(page, 'See why');
  await expect(page.getByText('You have not saved this yet.')).toBeVisible();
  await tap(page, 'Go on with 0772 111 222');
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toHaveValue('0772 111 222');
});
