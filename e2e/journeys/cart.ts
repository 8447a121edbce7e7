import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const CART = { assisted: '', route: 'Cart', params: '{}' };
const CHANGES = { method: 'PUT', path: '/consumer/cart/items' };
const REMOVALS = { method: 'DELETE', path: '/consumer/cart/items' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

test('the cart counts quick taps at once, sends them as one change, and ends empty', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Charles Okot');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await expect(page.getByTestId('cart-total')).toHaveText('UGX 25,000');
  await page.getByRole('button', { name: 'Increase quantity' }).dblclick();
  await expect(page.getByTestId('cart-total')).toHaveText('UGX 75,000');
  await expect(page.getByTestId('cart-checkout')).toBeEnabled();
  const changes = await world.requests(CHANGES);
  expect(changes.map(({ body }) => body)).toMatchObject([{ quantity: 3 }]);

  await page.getByTestId(/^cart-remove-/).click();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
});

test('the total falls with each piece, and the last one leaves the cart empty', async ({
  page,
  openGallery,
  world,
}) => {
  await world.fillCart({ 'steam-iron--kasozi': 2 });
  await openGallery('consumer/AppStack', { world: world.url, ...CART });
  const total = page.getByTestId('cart-total');
  await expect(page.getByText('Items (2)')).toBeVisible();
  await expect(total).toHaveText('UGX 170,000');
  await tap(page, 'Decrease quantity');
  await expect(total).toHaveText('UGX 85,000');
  await tap(page, 'Remove Steam iron');
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  expect(await world.requests(REMOVALS)).toHaveLength(1);
});

test('after a lost answer a spare part waits until the cart was checked', async ({ page, openGallery, world }) => {
  await world.fillCart({ 'front-brake-pads-for-saloon-cars--motor-spares': 1 });
  await openGallery('consumer/AppStack', { world: world.url, ...CART });
  await world.loseAnswer(CHANGES);
  await tap(page, 'Increase quantity');
  await expect(page.getByText('We could not confirm this change. Check your cart before continuing.')).toBeVisible();
  await expect(page.getByTestId('cart-checkout')).toBeDisabled();
  await tap(page, 'Check my cart');
  await expect(page.getByText('Items (2)')).toBeVisible();
  await expect(page.getByTestId('cart-checkout')).toBeEnabled();
  expect(await world.requests(CHANGES)).toHaveLength(1);
});

test('bags of cement are counted by a typed number', async ({ page, openGallery, world }) => {
  await world.fillCart({ 'cement-50-kg--bukoto-hardware': 10 });
  await openGallery('consumer/AppStack', { world: world.url, ...CART });
  await page.setViewportSize({ width: 360, height: 640 });
  const change = page.getByRole('button', { name: '10 items · Change' });
  await change.evaluate((button) => button.scrollIntoView({ block: 'start' }));
  await page.waitForTimeout(600);
  await change.click();
  await expect(page.getByLabel('Number of items')).toBeInViewport({ ratio: 1 });
  await page.getByLabel('Number of items').click();
  await page.keyboard.type('25');
  await tap(page, 'Update quantity');
  await expect(page.getByText('Total contents: 1,250 kg')).toBeVisible();
  await expect(page.getByTestId('cart-total')).toHaveText('UGX 825,000');
});

test('a tap counts also when the agent leaves right after it', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Charles Okot');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await tap(page, 'Increase quantity');
  await tap(page, 'Back to Agent');
  await expect(page.getByRole('button', { name: 'Shop for customer' })).toBeVisible();
  await expect.poll(async () => (await world.requests(CHANGES)).map(({ status }) => status)).toEqual([200]);
});

test('an empty cart begins with the order that is not paid yet', async ({ page, openSignedIn }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Charles Okot');
  const openCart = () => page.getByRole('tab', { name: 'Cart' }).click();
  await openCart();
  await page.getByTestId('cart-checkout').click();
  await tap(page, 'Collect from the store');
  await tap(page, 'Continue to payment');
  await expect(page.getByText('MTN Mobile Money')).toBeVisible();
  await openCart();
  await tap(page, 'See my order');
  await expect(page.getByText('Not paid yet', { exact: true }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^Pay UGX/ }).last()).toBeInViewport({ ratio: 1 });
  await openCart();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  await expect(page.getByText('It is not paid yet. Open it to pay.')).toBeInViewport();
  await expect(page.getByRole('button', { name: 'See my order' })).toBeInViewport({ ratio: 1 });
});
