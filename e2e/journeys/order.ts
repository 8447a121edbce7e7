import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const ORDERS = { method: 'POST', path: '/consumer/checkout' };
const PAYMENTS = { method: 'POST', path: '/consumer/orders/*/payment/attempts' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();
const pin = (page: Page) => page.getByRole('heading', { name: 'Confirmation PIN' });
const total = (page: Page) => page.getByTestId('checkout-total');

async function openCheckout(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
}

test('the cart becomes one order, which the customer pays at once', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openCheckout(page);
  await expect(total(page)).toHaveText('UGX 24,200');
  await page.getByRole('button', { name: 'Continue to payment' }).dblclick();
  await expect(page.getByText('Pay for your order').first()).toBeVisible();
  await tap(page, 'MTN Mobile Money');
  await tap(page, 'Pay UGX 24,200');
  await expect(page.getByText('Waiting for payment')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Paid', exact: true })).toBeVisible({ timeout: 12_000 });
  await tap(page, 'See my order');
  await expect(pin(page)).toBeVisible();
  expect([await world.requests(ORDERS), await world.requests(PAYMENTS)].map(({ length }) => length)).toEqual([1, 1]);
});

test('who waits in vain for one network pays with the other', async ({ page, openSignedIn, world }) => {
  test.slow();
  await openSignedIn();
  await openCheckout(page);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Pay for your order').first()).toBeVisible();
  await world.leavePaymentUnclear();
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await page.setViewportSize({ width: 360, height: 640 });
  await page.getByRole('button', { name: 'Change how I pay' }).click({ timeout: 12_000 });
  await expect(page.getByRole('button', { name: /^Pay UGX/ })).toBeInViewport({ ratio: 1 });
  await tap(page, 'Airtel Money');
  await tap(page, /^Pay UGX/);
  await expect(page.getByRole('button', { name: 'Change how I pay' })).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Paid', exact: true })).toBeVisible({ timeout: 12_000 });
  const providers = (await world.requests(PAYMENTS)).map(({ body }) => (body as { provider: string }).provider);
  expect(providers).toEqual(['MTN', 'AIRTEL']);
});

test('an order that the phone left unpaid when it ended the app is paid from the cart', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await openSignedIn();
  await openCheckout(page);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Pay for your order').first()).toBeVisible();

  await page.reload();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByText('Your order was placed.')).toBeInViewport();
  await tap(page, 'My orders');
  await page.getByRole('link', { name: /^Order .*Not paid yet/ }).click();
  await page.getByRole('tab', { name: 'Cart' }).click();
  await tap(page, 'See my order');
  await tap(page, /^Pay UGX\s/);
  await expect(page.getByText("Marevo has confirmed this order's payment.")).toBeVisible({ timeout: 12_000 });
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  await expect(page.getByText(/ was placed\.$/)).toBeHidden();
  expect([await world.requests(ORDERS), await world.requests(PAYMENTS)].map(({ length }) => length)).toEqual([1, 1]);
});

test('a price that changed is shown before the order goes out at it', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openCheckout(page);
  await expect(total(page)).toHaveText('UGX 24,200');
  await world.changePrice({ offer: 'sugar-1-kg--kasozi', price: 5000 });
  await tap(page, 'Continue to payment');
  await expect(page.getByText('A price changed', { exact: true })).toBeInViewport();
  await expect(total(page)).not.toHaveText('UGX 24,200');
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Pay for your order').first()).toBeVisible();
});

test('a second tap does not order what has changed under the finger', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openCheckout(page);
  await tap(page, /^Collect from the store/);
  await expect(total(page)).toHaveText('UGX 19,200');
  await world.fillCart({ 'sugar-1-kg--kasozi': 20 });
  await world.answerLate({ method: 'GET', path: '/consumer/cart', ms: 600 });
  const order = page.getByRole('button', { name: 'Continue to payment' });
  await order.scrollIntoViewIfNeeded();
  const { x = 0, y = 0 } = (await order.boundingBox()) ?? {};
  await order.click();
  await page.waitForFunction(() => document.querySelector('[data-testid=checkout-total]')?.textContent?.includes('96'));
  await page.mouse.click(x + 60, y + 20);
  await expect(page.getByText('Your cart changed. Check the new total before continuing.')).toBeInViewport();
  expect(await world.requests(ORDERS)).toEqual([]);
});

test('a food order whose answer was lost is found again, also after a restart', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await world.fillCart({ rolex: 2 });
  await openCheckout(page);
  await world.loseAnswer(ORDERS);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('We could not confirm whether your food order was created.')).toBeVisible();

  await page.reload();
  await world.fillCart({ rolex: 1 });
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByText('Your order was placed.')).toBeVisible();
  await tap(page, 'See my order');
  await expect(page.getByRole('heading', { name: 'Track your food' })).toBeVisible();
  expect(await world.requests(ORDERS)).toHaveLength(1);
});

test('goods whose order got lost can be ordered again only when the cart is still there', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await openCheckout(page);
  await world.refuse({ ...ORDERS, status: 502 });
  await tap(page, 'Continue to payment');
  await expect(page.getByText('No order was found. Check your cart and total before continuing.')).toBeInViewport();
  await world.loseAnswer(ORDERS);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Your order may have gone through: its cart is gone.')).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Continue to payment' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'Check My Orders' })).toBeVisible();
  expect(await world.requests(ORDERS)).toHaveLength(2);
});

test('the PIN of an order is kept when the agent leaves before the answer comes', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await openCheckout(page);
  await world.answerLate({ ...ORDERS, ms: 1500 });
  const answer = page.waitForResponse(/\/consumer\/checkout$/);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Placing order…')).toBeVisible();
  await tap(page, 'Back to Agent');
  await answer;
  await page.getByRole('button', { name: 'Shop for customer' }).click();
  await tap(page, 'Open Orders');
  await page
    .getByText(/^Order #/)
    .first()
    .click();
  await expect(pin(page)).toBeVisible();
});

test('who leaves the checkout before the answer comes learns in the cart what became of the order', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await openCheckout(page);
  await world.answerLate({ ...ORDERS, ms: 4000 });
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Placing order…')).toBeVisible();
  await page.getByRole('link', { name: 'Cart' }).click();
  await expect(page.getByText('Your order is being placed.')).toBeVisible();
  await expect(page.getByText('Your order was placed.')).toBeVisible();
  await tap(page, 'See my order');
  await expect(pin(page)).toBeVisible();
});

test('on a small phone, the way on after a payment without an answer is in view, and the way back to it', async ({
  page,
  openSignedIn,
  world,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await openCheckout(page);
  await tap(page, 'Continue to payment');
  await world.refuse({ method: 'POST', path: '/consumer/orders/*/payment/attempts', status: 503 });
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await expect(page.getByText(/^We could not confirm that action/)).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Check payment status' })).toBeInViewport({ ratio: 1 });
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByRole('button', { name: 'See my order' })).toBeInViewport();
});
