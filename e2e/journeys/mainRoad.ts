import type { APIResponse, Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { tapLira } from '../support/tapLira';
import { expect, test } from '../support/test';
import { BUILT_IN_API, type World } from '../support/World';

// The whole way of an agent who shops for a customer beside them.

test.use({
  situation: 'agent with one customer',
  permissions: ['geolocation'],
  geolocation: { latitude: 0.3313, longitude: 32.5711 },
});

const ADD = { method: 'POST', path: '/consumer/cart/items' };
const ORDER = { method: 'POST', path: '/consumer/checkout' };
const PAY = { method: 'POST', path: '/consumer/orders/*/payment/attempts' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

async function expectOneOfEach(world: World) {
  const sent = await Promise.all([ADD, ORDER, PAY].map((write) => world.requests(write)));
  expect(sent.map(({ length }) => length)).toEqual([1, 1, 1]);
}

/** From the agent's customers to an order that is ready to go out. */
async function chooseIron(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('home-search').fill('steam iron');
  await page.getByTestId('home-search-submit').click();
  await page.getByText('Steam iron', { exact: true }).click();
  await tap(page, 'Add to cart');
  await tap(page, 'Go to cart');
  await page.getByTestId('cart-checkout').click();
  await tap(page, 'Deliver here');
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 90,000');
}

test('an agent finds, orders and has the customer pay', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await chooseIron(page);
  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await tap(page, 'Pay UGX 90,000');
  await page.getByRole('button', { name: 'See my order' }).click({ timeout: 12_000 });
  await expect(page.getByRole('heading', { name: 'Confirmation PIN' })).toBeVisible();
  await expectOneOfEach(world);
});

/** For a second after each write, the server answers with the cart and the orders as they were before it. */
async function readBehindWrites(page: Page, world: World) {
  const known = new Map<string, APIResponse>();
  let before = new Map(known);
  let isBehindUntil = 0;
  await page.route(/\/consumer\/(cart|orders|checkout)\b/, async (route) => {
    const request = route.request();
    const url = request.url().replace(BUILT_IN_API, world.url);
    const isRead = request.method() === 'GET';
    if (!isRead) before = new Map(known);
    const response = await route.fetch({ url });
    if (isRead) known.set(url, response);
    else isBehindUntil = Date.now() + 1000;
    if (!isRead || Date.now() > isBehindUntil) return route.fulfill({ response });
    const old = before.get(url);
    await route.fulfill(old ? { response: old } : { response, status: 404, json: { error: 'Not found.' } });
  });
}

test('an agent orders and pays once where the server shows each write a second later', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await openSignedIn();
  await readBehindWrites(page, world);
  await chooseIron(page);
  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await tap(page, 'Pay UGX 90,000');
  // An agent who sees no change taps again.
  await page
    .getByRole('button', { name: 'Pay UGX 90,000' })
    .click({ force: true, timeout: 500 })
    .catch(() => undefined);
  await page.getByRole('button', { name: 'See my order' }).click({ timeout: 12_000 });
  await expect(page.getByRole('heading', { name: 'Confirmation PIN' })).toBeVisible();
  await expectOneOfEach(world);
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
});

test('nothing is ordered or paid twice where each of these answers gets lost', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  for (const write of [ADD, ORDER, PAY]) await world.loseAnswer(write);
  await openSignedIn();
  await chooseIron(page);
  await tap(page, 'Continue to payment');
  await tap(page, 'My orders');
  await page
    .getByText(/^Order #/)
    .first()
    .click();
  await tap(page, /^Pay UGX\s90,000/);
  await expect(page.getByText("Marevo has confirmed this order's payment.")).toBeVisible({ timeout: 12_000 });
  await expectOneOfEach(world);
});

test('Back leads from a shop to the order that was open before it', async ({ page, openSignedIn }) => {
  const order = page.getByRole('heading', { name: /^Order #/ });
  const visitStore = page.getByRole('link', { name: /^Visit .+ store$/ });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('home-search').fill('steam iron');
  await page.getByTestId('home-search-submit').click();
  await page.getByText('Steam iron', { exact: true }).click();
  await visitStore.click();
  await page.getByRole('link', { name: /^Steam iron/ }).click();
  await tap(page, 'Add to cart');
  await tap(page, 'Go to cart');
  await page.getByTestId('cart-checkout').click();
  await tap(page, 'Deliver here');
  await tap(page, 'Continue to payment');
  await tap(page, 'Open my order');
  await visitStore.click();
  await expect(page.getByRole('textbox', { name: 'Search this store' })).toBeVisible();
  await page.getByRole('link', { name: 'Back', exact: true }).click();
  await expect(order).toBeVisible();
});

test('the same goods are ordered and paid a second time in one session, as an order of their own', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await chooseIron(page);
  const pay = async () => {
    await tap(page, 'Continue to payment');
    await tap(page, 'MTN Mobile Money');
    await tap(page, 'Pay UGX 90,000');
    await page.getByRole('button', { name: 'See my order' }).click({ timeout: 12_000 });
    await expect(page.getByRole('heading', { name: 'Confirmation PIN' })).toBeVisible();
  };
  await pay();
  await page.getByRole('tab', { name: 'Cart' }).click();
  await tap(page, 'My orders');
  await page.getByText(/^Order #/).click();
  await tap(page, 'More order details');
  await tap(page, 'Buy again');
  await tap(page, /^Add 1 .*to cart$/);
  await tap(page, 'Open cart');
  await page.getByTestId('cart-checkout').click();
  await expect(page.getByRole('button', { name: 'Continue to payment' })).toBeVisible();
  await tap(page, 'Deliver here');
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 90,000');
  await pay();
  expect(await world.requests(ORDER)).toHaveLength(2);
});

test('a small phone shows what each tap on the way to the payment has led to', async ({
  page,
  openSignedIn,
  world,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await world.fillCart({ 'sugar-1-kg--kasozi': 1 });
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await tap(page, 'Add a place');
  await expect(page.getByRole('button', { name: 'Choose on map' })).toBeInViewport({ ratio: 1 });
  await tap(page, 'Choose on map');
  await expect(page.getByTestId('location-use-map')).toBeInViewport({ ratio: 1 });
  const use = page.getByRole('button', { name: 'Use this place' });
  await tapLira(page.getByTestId('location-use-map'));
  await expect(async () => {
    await page.getByTestId('location-use-map').click();
    await expect(use).toBeEnabled({ timeout: 500 });
  }).toPass();
  await use.click();
  await expect(page.getByText('Adyel, Lira').first()).toBeInViewport();
  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await expect(page.getByRole('button', { name: /^Pay UGX/ })).toBeInViewport({ ratio: 1 });
});
