import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'agent with customers and orders' });

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Draws the screen once nothing on it changes any more. */
async function draw(page: Page, name: string) {
  const path = join(String(process.env.PICTURES), `${name}.png`);
  // Left at the last tap, the mouse would still colour what lies there now.
  await page.mouse.move(0, 0);
  await expect(async () => {
    const before = await page.screenshot();
    await page.waitForTimeout(1000);
    expect(before.equals(await page.screenshot({ path }))).toBe(true);
  }).toPass();
}

test('the main road of an agent', async ({ page, openSignedIn, world }) => {
  await page.clock.setFixedTime(String(process.env.FIXED_TIME));
  await openSignedIn();
  await expect(page.getByText(/MRV-104231/)).toBeVisible();
  await draw(page, 'home');

  await shopFor(page, 'Amina Nansubuga');
  await draw(page, 'shop');

  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await expect(page.getByText(/^Fastest · UGX/)).toBeVisible();
  await draw(page, 'checkout');

  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await expect(page.getByText('Waiting for payment')).toBeVisible();
  await world.skipTime(10);
  await expect(page.getByRole('heading', { name: 'Paid', exact: true })).toBeVisible();
  for (const _ of ['the shop was told', 'accepts', 'packs']) await world.advanceOrder();
  await tap(page, 'See my order');
  await expect(page.getByRole('heading', { name: 'Confirmation PIN' })).toBeVisible();
  await draw(page, 'order');
});
