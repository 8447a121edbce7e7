import type { Page } from '@playwright/test';
import { askAsMember } from '../support/askAsMember';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const ADD = { method: 'POST', path: '/consumer/cart/items' };

const product = (productId: string, params: object = {}) => ({
  assisted: '',
  route: 'ProductDetail',
  params: JSON.stringify({ productId, ...params }),
});

/** Taps the first button with this text in its name. */
const tap = (page: Page, name: string) => page.getByRole('button', { name }).first().click();

test.describe('with an empty cart', () => {
  test.use({ situation: 'agent with one customer' });

  test('two pieces go into the cart once, however fast the taps are', async ({ page, openGallery, world }) => {
    await openGallery('consumer/AppStack', { world: world.url, ...product('super-rice-5-kg') });
    await tap(page, 'Compare shops (2)');
    await tap(page, 'Kasozi General Store');
    await tap(page, 'Increase quantity');
    await page.getByRole('button', { name: 'Add to cart' }).dblclick();
    await expect(page.getByText('Added to your cart.')).toBeVisible();
    const added = await world.requests(ADD);
    expect(added.map(({ body }) => body)).toEqual([{ merchant_product_id: 'super-rice-5-kg--kasozi', quantity: 2 }]);
    await tap(page, 'Go to cart');
    await expect(page.getByText('Items (2)')).toBeVisible();
    await expect(page.getByText('UGX 49,000').first()).toBeVisible();
  });
});

test('an addition whose answer is lost is found in the cart', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...product('steam-iron') });
  await expect(page.getByRole('button', { name: 'Cart, 5 items' })).toBeVisible();
  await world.loseAnswer(ADD);
  await tap(page, 'Add to cart');
  await expect(page.getByText('Added to your cart.')).toBeVisible();
  expect(await world.requests(ADD)).toHaveLength(1);
});

test('a spare part is compared with the old one', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...product('front-brake-pads-for-saloon-cars') });
  await tap(page, 'Check my old part');
  await tap(page, 'Part number');
  await page.getByLabel('What is written on your old part?').fill('D2118-03');
  await expect(page.getByText(/^Different marking\. Before buying, the customer can ask the seller/)).toBeVisible();
});

test('cement is bought by the bag, and the page says how much that is', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...product('cement-50-kg') });
  await tap(page, '25 items');
  await expect(page.getByText('Total contents: 1,250 kg')).toBeVisible();
  // The 25 in the field was not typed, so a 3 replaces it and doesn't make it 253.
  const items = page.getByLabel('Number of items');
  await items.click();
  await page.keyboard.type('3');
  await expect(page.getByText('Total contents: 150 kg')).toBeVisible();
  await page.keyboard.press('Backspace');
  await page.keyboard.type('2.5');
  await expect(items).toHaveValue('2.5');
  await expect(page.getByText('Enter a whole number from 1 to 999.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add to cart' })).toBeDisabled();
});

test('as many are bought in another colour, from the same shop', async ({ page, openGallery, world }) => {
  await world.fillCart({});
  await openGallery('consumer/AppStack', { world: world.url, ...product('kirabo-32-gb-black') });
  await tap(page, 'Compare shops (2)');
  await tap(page, 'Owino Traders');
  await tap(page, 'Increase quantity');
  await page.getByRole('radio', { name: 'Colour gold' }).dblclick();
  await expect(page.getByText('Colour: gold')).toBeVisible();
  await expect(page.getByText('Colour: black')).toHaveCount(0);
  await tap(page, 'Add to cart');
  await tap(page, 'Go to cart');
  await expect(page.getByText('Owino Traders').last()).toBeVisible();
  const ask = await askAsMember(world, 'CUSTOMER');
  const { items } = await ask('GET', '/consumer/cart');
  expect(items).toMatchObject([{ merchant_product_id: 'kirabo-32-gb-gold--owino', quantity: 2 }]);
});

test('a customer asks once to be told when a sold-out phone is back', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...product('kirabo-256-gb-black') });
  await page.getByRole('button', { name: 'Notify me when available' }).dblclick();
  await expect(page.getByRole('button', { name: 'Stop notifying me' })).toBeVisible();
  const path = '/consumer/listings/kirabo-256-gb-black--phone-centre/stock-alert';
  expect(await world.requests({ method: 'POST', path })).toHaveLength(1);
});
