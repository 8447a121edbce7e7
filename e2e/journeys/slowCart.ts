import type { Page } from '@playwright/test';
import { sendLate } from '../support/sendLate';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const CHANGES = { method: 'PUT', path: '/consumer/cart/items' };

const tap = (page: Page, name: string) => page.getByRole('button', { name }).click();
const openCart = (page: Page) => page.getByRole('tab', { name: 'Cart' }).click();
/** Taps whether or not the button takes it, as people do. */
const tapMore = (page: Page) => page.getByRole('button', { name: 'Increase quantity' }).click({ force: true });
const total = (page: Page) => page.getByTestId('cart-total');

test.beforeEach(async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Charles Okot');
  await openCart(page);
  await expect(total(page)).toHaveText('UGX 25,000');
  // Waits until the page takes taps: one that has just opened takes none.
  await page.getByRole('button', { name: 'Increase quantity' }).click({ trial: true });
});

test('five unhurried taps add five pieces', async ({ page, world }) => {
  await world.answerLate({ ...CHANGES, ms: 2000, times: 9 });
  for (let taps = 0; taps < 5; taps++) {
    await tapMore(page);
    await page.waitForTimeout(700);
  }
  await expect(total(page)).toHaveText('UGX 150,000');
  await expect(page.getByTestId('cart-checkout')).toBeDisabled();
  await expect(page.getByTestId('cart-checkout')).toBeEnabled({ timeout: 10_000 });
  await expect(total(page)).toHaveText('UGX 150,000');
  expect((await world.requests(CHANGES)).at(-1)).toMatchObject({ status: 200, body: { quantity: 6 } });
});

test('a cart that is opened again shows what is on its way, and goes on from there', async ({ page, world }) => {
  await world.answerLate({ ...CHANGES, ms: 4000 });
  await tapMore(page);
  await page.getByRole('tab', { name: 'Home' }).click();
  await openCart(page);
  await expect(total(page)).toHaveText('UGX 50,000');
  await expect(page.getByTestId('cart-checkout')).toBeDisabled();
  await tapMore(page);
  await expect(page.getByTestId('cart-checkout')).toBeEnabled({ timeout: 10_000 });
  await expect(total(page)).toHaveText('UGX 75,000');
  expect((await world.requests(CHANGES)).map(({ body }) => body)).toMatchObject([{ quantity: 2 }, { quantity: 3 }]);
});

test('the last tap counts also when the agent leaves while an earlier one is on its way', async ({ page, world }) => {
  await world.answerLate({ ...CHANGES, ms: 1500, times: 2 });
  await tapMore(page);
  await expect.poll(() => world.requests(CHANGES)).toHaveLength(1);
  await tapMore(page);
  await tap(page, 'Back to Agent');
  await expect(page.getByRole('button', { name: 'Shop for customer' })).toBeVisible();
  await expect.poll(() => world.requests({ method: 'DELETE', path: '/agents/assistance/*' })).toHaveLength(1);
  expect((await world.requests(CHANGES)).map(({ status, body }) => [status, body])).toMatchObject([
    [200, { quantity: 2 }],
    [200, { quantity: 3 }],
  ]);
});

test('a refusal that comes while the agent leaves the cart is told there once', async ({ page, world }) => {
  const refusal = page.getByText('Only 1 of these is left.');
  await world.refuse({ ...CHANGES, status: 409, body: { error: 'Only 1 of these is left.' } });
  await tapMore(page);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect.poll(() => world.requests(CHANGES)).toHaveLength(1);
  await openCart(page);
  await expect(refusal).toBeVisible();
  await expect(total(page)).toHaveText('UGX 25,000');
  // The agent has time to read the refusal.
  await page.waitForTimeout(2000);
  await page.getByRole('tab', { name: 'Home' }).click();
  await openCart(page);
  await expect(total(page)).toHaveText('UGX 25,000');
  await expect(refusal).toBeHidden();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  const ADDITIONS = { method: 'POST', path: '/consumer/cart/items' };
  const checkout = (page: Page) => page.getByTestId('cart-checkout');

  async function addIron(page: Page) {
    await page.getByRole('tab', { name: 'Home' }).click();
    await page.getByTestId('home-search').fill('steam iron');
    await page.getByTestId('home-search-submit').click();
    await page.getByText('Steam iron', { exact: true }).click();
    await page.getByRole('button', { name: 'Add to cart' }).first().click();
  }

  test('an order waits for what is on its way into the cart', async ({ page, world }) => {
    await world.answerLate({ ...ADDITIONS, ms: 4000 });
    await addIron(page);
    await openCart(page);
    await expect(page.getByText('Adding to your cart…')).toBeVisible();
    await expect(checkout(page)).toBeDisabled();
    await expect(checkout(page)).toBeEnabled({ timeout: 10_000 });
    await expect(total(page)).toHaveText('UGX 110,000');
    await expect(page.getByText('Adding to your cart…')).toBeHidden();
  });

  test.describe('the cart says what did not get in', () => {
    const refusal = (page: Page) => page.getByRole('alert').getByText('The last one was just sold.');

    test.beforeEach(async ({ page, world }) => {
      await sendLate(page, { ...ADDITIONS, ms: 2500 });
      await world.refuse({ ...ADDITIONS, status: 409, body: { error: 'The last one was just sold.' } });
      await addIron(page);
    });

    test('once its page was left', async ({ page }) => {
      await openCart(page);
      await expect(refusal(page)).toBeInViewport();
      await expect(page.getByText('Problem with Steam iron')).toBeVisible();
      await expect(checkout(page)).toBeEnabled();
      // The agent has time to read the refusal.
      await page.waitForTimeout(2000);
      await page.getByRole('tab', { name: 'Home' }).click();
      await openCart(page);
      await expect(total(page)).toHaveText('UGX 25,000');
      await expect(refusal(page)).toBeHidden();
    });

    test('once the shop was left', async ({ page }) => {
      await tap(page, 'Back to Agent');
      await tap(page, 'Shop for customer');
      await openCart(page);
      await expect(refusal(page)).toBeInViewport();
    });
  });
});
