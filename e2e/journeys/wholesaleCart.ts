import type { Page } from '@playwright/test';
import { buyFor } from '../support/buyFor';
import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

const openCart = async (page: Page) => {
  await buyFor(page, 'Amina Nansubuga');
  await showCart(page);
};

const showCart = async (page: Page) => {
  await page.getByRole('button', { name: 'My cart' }).first().click();
  await expect(page.getByText('3 products · 2 shops')).toBeVisible();
};

const tapIn = (page: Page) => (name: string) => page.getByRole('button', { name, exact: true }).click();

test('the goods of two shops become two orders', async ({ page, world, openSignedIn }) => {
  const tap = tapIn(page);
  await openSignedIn();
  await openCart(page);

  // Quick taps go out as one change of what was on screen.
  const rice = page.getByTestId(/^stock-line-/).filter({ hasText: 'Super Rice 25 kg' });
  await rice.getByRole('button', { name: 'Increase quantity' }).dblclick();
  await expect(rice).toContainText('6 × sack');
  await expect(rice).toContainText('UGX 672,000');
  const changes = await world.requests({ method: 'PUT', path: '*/items' });
  expect(changes.map(({ body }) => body)).toEqual([expect.objectContaining({ quantity: 6, expected_quantity: 4 })]);

  await tap('Prepare all shop orders');
  await expect(page.getByText('Prepare 2 shop orders?')).toBeVisible();
  await page.getByRole('button', { name: 'Prepare orders' }).dblclick();
  await expect(page.getByText('Your shop orders')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Review shop order/ })).toHaveCount(2);
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/order' })).toHaveLength(1);

  await tap('Review shop order: Owino Traders');
  await expect(page.getByText('Check your goods')).toBeVisible();
});

test('after a lost answer the orders are there once', async ({ page, world, openSignedIn }) => {
  const tap = tapIn(page);
  await openSignedIn();
  await openCart(page);
  await tap('Prepare all shop orders');
  await world.loseAnswer({ method: 'POST', path: '*/order' });
  await tap('Prepare orders');
  await expect(page.getByText(/Check My orders for any order already prepared\./)).toBeVisible();
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Prepare orders' })).toHaveCount(0);
  await tap('My orders');
  await expect(page.getByText('Finish your order')).toHaveCount(2);
});

test('the last tap on a quantity counts also for those who leave while an earlier one is on its way', async ({
  page,
  world,
  openSignedIn,
}) => {
  const changes = () => world.requests({ method: 'PUT', path: '*/items' });
  await openSignedIn();
  await openCart(page);
  const rice = page.getByTestId(/^stock-line-/).filter({ hasText: 'Super Rice 25 kg' });
  const more = rice.getByRole('button', { name: 'Increase quantity' });
  await world.answerLate({ method: 'PUT', path: '*/items', ms: 1500, times: 2 });
  await more.click();
  await expect.poll(changes).toHaveLength(1);
  await more.click();
  await page.getByRole('button', { name: 'Back to Agent' }).click();
  await page.getByRole('button', { name: 'Buy wholesale' }).click();
  await showCart(page);
  await expect(rice).toContainText('6 × sack');
  expect(await changes()).toHaveLength(2);
});

test.describe('with less in stock than wanted', () => {
  test.use({ situation: 'a business with spending rules' });

  test('each tap meets the same button, also once a notice has gone', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await buyFor(page, 'Charles Okot');
    await page.getByRole('button', { name: 'My cart' }).first().click();
    const oil = page.getByTestId(/^stock-line-/).filter({ hasText: 'Cooking oil 2 litres' });
    await expect(oil).toContainText('Only 5 available now.');
    const less = oil.getByRole('button', { name: 'Decrease quantity' });
    await less.scrollIntoViewIfNeeded();
    const { x = 0, y = 0 } = (await less.boundingBox()) ?? {};
    const tapThere = () => page.mouse.click(x + 10, y + 10);
    await tapThere();
    await expect(oil).toContainText('4 × carton');
    await page.waitForTimeout(500);
    await tapThere();
    await expect(oil).toContainText('2 × carton');
  });
});
