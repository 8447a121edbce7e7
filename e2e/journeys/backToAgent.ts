import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const CONTEXT = '/agents/assistance/*';
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test.use({ situation: 'agent with customers and orders' });

test.beforeEach(async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('tab', { name: 'Customers' }).click();
  await button(page, /^Amina Nansubuga/).click();
  await button(page, 'Shop for customer').click();
});

test('two taps end the session once, and the orders are read with a new context', async ({ page, world }) => {
  await button(page, 'Back to Agent').dblclick();
  await expect(page.getByLabel('MRV-104231 · Out for delivery · Paid')).toBeVisible();
  await expect.poll(() => world.requests({ method: 'PUT', path: CONTEXT })).toHaveLength(3);
  await expect(page.getByText('Could not load orders.')).toBeHidden();
  expect(await world.requests({ method: 'DELETE', path: CONTEXT })).toHaveLength(1);
});

test('a slow server does not keep the agent, nor end the next session', async ({ page, world }) => {
  await world.answerLate({ method: 'DELETE', path: CONTEXT, ms: 25_000 });
  await expect(button(page, 'Back to Agent')).toBeVisible();
  const started = Date.now();
  await button(page, 'Back to Agent').click();
  await button(page, 'Shop for customer').click();
  expect(Date.now() - started).toBeLessThan(20_000);

  await expect(button(page, 'Back to Agent')).toBeVisible();
  expect(Date.now() - started).toBeLessThan(20_000);
  // The old session ends late: at the same place, its end would take the new session with it.
  await expect.poll(() => world.requests({ method: 'DELETE', path: CONTEXT })).toHaveLength(1);
  const [ended] = await world.requests({ method: 'DELETE', path: CONTEXT });
  const opened = await world.requests({ method: 'PUT', path: CONTEXT });
  expect(opened.at(-1)?.path).not.toBe(ended?.path);
});

test('a shop that is opened while the orders are refused serves the customer', async ({ page, world }) => {
  await expect(button(page, 'Back to Agent')).toBeVisible();
  await world.answerLate({ method: 'GET', path: `${CONTEXT}/orders`, ms: 700 });
  await button(page, 'Back to Agent').click();
  await world.answerLate({ method: 'PUT', path: CONTEXT, ms: 2000 });
  await button(page, 'Shop for customer').click();
  await page.getByTestId('home-search').fill('steam iron');
  await page.getByTestId('home-search-submit').click();
  await page.getByTestId('shop-card-steam-iron').click();
  await button(page, 'Add to cart').first().click();
  await expect
    .poll(() => world.requests({ method: 'POST', path: '/consumer/cart/items' }))
    .toMatchObject([{ status: 200 }]);
});

/** Taps "Back to Agent" before a call has gone out, reads that it is still waiting, and stays. */
async function stayUntil(page: Page, sent: () => Promise<unknown[]>) {
  await button(page, 'Back to Agent').click();
  await expect(page.getByText(/^Your last tap is not sent yet/)).toBeVisible();
  expect(await sent()).toEqual([]);
  await expect(page.getByText(/^Nothing is waiting now/)).toBeVisible();
  await expect(page.getByText('Leave without saving?')).toBeHidden();
  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  await expect.poll(sent).toMatchObject([{ status: 200 }]);
}

test('whoever leaves before a payment has gone out is told so', async ({ page, world }) => {
  const sent = () => world.requests({ method: 'POST', path: '/consumer/orders/*/payment/attempts' });
  await button(page, 'Back to Agent').click();
  await button(page, 'Back to customers').click();
  await button(page, /^Esther Nabirye/).click();
  await button(page, 'Shop for customer').click();
  await page.getByRole('tab', { name: 'Cart' }).click();
  await button(page, 'See my order').click();
  const pay = button(page, 'Pay UGX 20,000 with MTN MoMo');
  await expect(pay).toBeVisible();
  await world.answerLate({ method: 'GET', path: '/consumer/orders/*/payment', ms: 3000 });
  await pay.click();
  await stayUntil(page, sent);
  await button(page, 'Back to Agent').click();
  await expect(button(page, 'Call customer')).toBeVisible();
});

test('whoever leaves before an order has gone out is told so', async ({ page, world }) => {
  const sent = () => world.requests({ method: 'POST', path: '/consumer/checkout' });
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await button(page, /^Collect from the store/).click();
  await expect(button(page, 'Continue to payment')).toBeEnabled();
  await world.answerLate({ method: 'GET', path: '/consumer/cart', ms: 3000 });
  await button(page, 'Continue to payment').click();
  await stayUntil(page, sent);
});

test('whoever leaves all the same is back at once, and is asked nothing about it later', async ({ page, world }) => {
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await button(page, /^Collect from the store/).click();
  await expect(button(page, 'Continue to payment')).toBeEnabled();
  await world.answerLate({ method: 'GET', path: '/consumer/cart', ms: 20_000 });
  await button(page, 'Continue to payment').click();
  await button(page, 'Back to Agent').click();
  await button(page, 'Leave').click();
  await expect(button(page, 'Shop for customer')).toBeVisible({ timeout: 2000 });
  await button(page, 'Shop for customer').click();
  await expect(page.getByTestId('home-search')).toBeVisible();
  await button(page, 'Back to Agent').click();
  await expect(button(page, 'Shop for customer')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/consumer/checkout' })).toEqual([]);
});
