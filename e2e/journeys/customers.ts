import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test.use({ situation: 'agent with customers and orders' });

test.beforeEach(async ({ page, openSignedIn }) => {
  await page.clock.install();
  await openSignedIn();
  await page.getByRole('tab', { name: 'Customers' }).click();
  await expect(button(page, /^Amina Nansubuga/)).toBeVisible();
});

test('a name is searched once, after the pause', async ({ page, world }) => {
  const search = page.getByRole('textbox', { name: 'Search by name or phone number' });
  await search.pressSequentially('amina', { delay: 50 });
  await expect(button(page, /^Agnes/)).toBeHidden();
  await expect(button(page, /^Amina Nansubuga/)).toBeVisible();
  expect(await world.requests({ path: '/agents/customers?q=*' })).toHaveLength(2);
});

test('a new customer is saved once although the answer is lost, and the page opens', async ({ page, world }) => {
  await world.loseAnswer({ method: 'POST', path: '/agents/customers' });
  await button(page, 'Add a customer').click();
  await page.getByRole('textbox', { name: 'Phone number' }).fill('0772 111 222');
  await page.getByRole('textbox', { name: 'Customer name' }).fill('Zainab Nakku');
  await button(page, 'Save customer').dblclick();
  await expect(page.getByRole('heading', { name: 'Zainab Nakku' })).toBeVisible();
  await expect(button(page, 'Shop for customer')).toBeVisible();
  await expect(page.getByText('No orders yet.')).toBeVisible();
  const { customers } = await world.holds<{ customers: object[] }>('/agents/customers?q=Zainab');
  expect(customers).toHaveLength(1);
});

test('payments show for 30 seconds, and a lost connection leaves the check usable', async ({ page, world }) => {
  await button(page, /^Amina Nansubuga/).click();
  const check = button(page, 'Check Pay bit by bit');
  await check.click();
  await expect(page.getByText('Left to pay: UGX 50,000.50')).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.getByText(/^Left to pay/)).toHaveCount(0);

  await world.answerLate({ path: '*/instalments', ms: 500 });
  await check.click();
  await expect(page.getByText('Checking payments…')).toBeVisible();
  await page.context().setOffline(true);
  await expect(page.getByText('Connect to the internet, then check again.')).toBeVisible();
  await expect(check).toBeDisabled();
  await page.context().setOffline(false);
  await check.click();
  await expect(page.getByText('Left to pay: UGX 50,000.50')).toBeVisible();
});

test('whoever works through a list goes on where they were after each customer', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const placeOf = async (part: Locator) => Math.round((await part.boundingBox())?.y ?? 0);
  const patrick = button(page, /^Patrick Byaruhanga/);
  await patrick.scrollIntoViewIfNeeded();
  const left = await placeOf(patrick);
  for (const back of ['Back to customers', 'another tab']) {
    await patrick.click();
    await expect(button(page, 'Shop for customer')).toBeInViewport();
    if (back === 'another tab') {
      await tab('Home');
      await tab('Customers');
    } else await button(page, back).click();
    await expect.poll(() => placeOf(patrick)).toBe(left);
  }
  await button(page, 'Next page').click();
  await expect(button(page, 'Add a customer')).toBeInViewport();

  await tab('Home');
  await expect(page.getByText('Order updates')).toBeVisible();
  const update = page.getByText('Hassan Kiggundu · MRV-104203');
  await page.mouse.move(180, 300);
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(update).toBeInViewport({ timeout: 300 });
  }).toPass();
  await page.clock.runFor(1000);
  const seen = await placeOf(update);
  await tab('Customers');
  await tab('Home');
  await expect.poll(() => placeOf(update)).toBe(seen);
});
