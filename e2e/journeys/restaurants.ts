import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'agent with one customer' });

const ADD = { method: 'POST', path: '/consumer/cart/items' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** From the home page to a dish whose card is open. */
async function chooseDish(page: Page, restaurant: string, dish: string) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByTestId('vertical-EATS').click();
  await page.getByTestId(`restaurant-${restaurant}`).getByRole('button', { name: 'See menu' }).click();
  await page.getByTestId(`dish-open-${dish}`).click();
}

test('a meal with extras goes into the cart, and one of another restaurant only in its place', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await chooseDish(page, 'wandegeya-kitchen', 'rice-with-beef-stew');
  await page.getByRole('radio', { name: 'Large, add UGX 3,000' }).click();
  await tap(page, 'Add extras or a note (optional)');
  await page.getByRole('checkbox', { name: /^Egg/ }).click();
  await page.getByRole('checkbox', { name: /^Cheese/ }).click();
  await page.getByRole('button', { name: 'Add food · UGX 18,000' }).dblclick();
  await expect(page.getByText('Rice with beef stew added to your cart.')).toBeVisible();
  const viewCart = page.getByTestId('restaurant-go-cart');
  await expect(viewCart).toHaveText('View cart · 1 · UGX 18,000');
  expect(await world.requests(ADD)).toHaveLength(1);

  await chooseDish(page, 'bukoto-rolex-corner', 'kikomando');
  await tap(page, /^Add food/);
  await expect(page.getByText('Start a new cart?')).toBeVisible();
  await tap(page, 'Keep my cart');
  await expect(page.getByText('Start a new cart?')).toBeHidden();
  await expect(page.getByText('You have items in another cart.')).toBeVisible();

  await page.getByTestId('dish-open-kikomando').click();
  await tap(page, /^Add food/);
  await tap(page, 'Empty cart and add');
  await expect(page.getByText('Kikomando added to your cart.')).toBeVisible();
  await expect(viewCart).toHaveText('View cart · 1 · UGX 3,500');
});

test('after a lost answer nothing is added before the cart was looked at', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await chooseDish(page, 'bukoto-rolex-corner', 'kikomando');
  await world.loseAnswer(ADD);
  await tap(page, /^Add food/);
  await expect(page.getByText('We could not confirm the addition. Check your cart before adding more.')).toBeVisible();
  await expect(page.getByTestId('dish-add-kikomando')).toBeDisabled();
  await expect(page.getByTestId('restaurant-go-cart')).toHaveText('View cart · 1 · UGX 3,500');
  await tap(page, "I've checked my cart");
  await expect(page.getByTestId('dish-open-kikomando')).toBeEnabled();
  expect(await world.requests(ADD)).toHaveLength(1);
});

test('a price that changed meanwhile is shown before anything is added', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await chooseDish(page, 'bukoto-rolex-corner', 'kikomando');
  await world.changeDish({ id: 'kikomando', price: 4000 });
  await tap(page, 'Add food · UGX 3,500');
  await expect(page.getByText('This food has changed. Check the meal again.')).toBeVisible();
  expect(await world.requests(ADD)).toHaveLength(0);
  await tap(page, 'Check meal again');
  await tap(page, 'Add food · UGX 4,000');
  await expect(page.getByTestId('restaurant-go-cart')).toHaveText('View cart · 1 · UGX 4,000');
});

test('food can be ordered on a phone whose clock is two hours fast', async ({ page, openSignedIn }) => {
  await page.addInitScript(() => {
    const now = Date.now;
    Date.now = () => now() + 7_200_000;
  });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await chooseDish(page, 'bukoto-rolex-corner', 'kikomando');
  await tap(page, 'Add food · UGX 3,500');
  await expect(page.getByText('Kikomando added to your cart.')).toBeVisible();
});

test('what a search found comes into view, and stays found on the way back from a menu', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-EATS').click();
  await page.getByLabel('Find food or a restaurant').fill('rolex');
  await tap(page, 'Find food');
  const found = page.getByRole('heading', { name: 'Food and restaurants for rolex' });
  await expect(found).toBeInViewport();
  await tap(page, 'See menu');
  await page.getByRole('link', { name: 'Restaurants' }).click();
  await expect(found).toBeInViewport();
});

test('a wish to the kitchen waits while its agent looks elsewhere', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await chooseDish(page, 'wandegeya-kitchen', 'rice-with-beef-stew');
  await page.getByRole('radio', { name: 'Large, add UGX 3,000' }).click();
  await tap(page, 'Add extras or a note (optional)');
  await page.getByRole('checkbox', { name: /^Egg/ }).click();
  await chooseDish(page, 'bukoto-rolex-corner', 'kikomando');
  await chooseDish(page, 'wandegeya-kitchen', 'rice-with-beef-stew');
  await expect(page.getByRole('radio', { name: 'Large, add UGX 3,000' })).toBeChecked();
  await expect(page.getByRole('checkbox', { name: /^Egg/ })).toBeChecked();
});
