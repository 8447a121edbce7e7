import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

test('a shop and a buyer agree on a price, and one order is prepared at it', async ({ page, world, openGallery }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: '{"wholesaleSide":"SELL"}' });
  await tap(/New request/);
  await tap('Send your price');
  await page.getByLabel('Your price for one (UGX)').fill('9500');
  await world.loseAnswer({ method: 'POST', path: '*/quote' });
  await tap('Send price');
  await expect(page.getByText('Waiting for buyer')).toBeVisible();

  await openGallery('merchants/WholesaleStack', {
    world: world.url,
    customer: 'Charles',
    params: '{"buyTab":"prices"}',
  });
  await tap(/Shop sent a price/);
  await tap('Agree to this price');
  await tap('Yes, agree');
  // The server makes the order, but its answer is lost, so the app can't know.
  await world.loseAnswer({ method: 'POST', path: '*/order' });
  await page.getByRole('button', { name: 'Prepare order at agreed price' }).dblclick();
  await expect(page.getByTestId('purchase-order')).toContainText(/UGX\s285,000/);
  expect(await world.requests({ method: 'POST', path: '*/order' })).toHaveLength(1);
});

test('a spending limit is as large as it was typed', async ({ page, world, openGallery }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: '{"buyTab":"approvals"}' });
  await expect(page.getByText('Ask for approval from UGX 150,000.5')).toBeVisible();
  await tap('Change general limit');
  const limit = page.getByLabel('Ask for approval from (UGX)');
  await limit.clear();
  await limit.pressSequentially('200.000');
  await world.loseAnswer({ method: 'PUT', path: '*/policy' });
  await tap('Save spending limit');
  await expect(page.getByText('Ask for approval from UGX 200,000')).toBeVisible();
  await expect(limit).toHaveCount(0);
});

test('a shop gives a regular buyer a price of its own, once', async ({ page, world, openGallery }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: '{"wholesaleSide":"SELL"}' });
  await page.getByRole('tab', { name: 'My buyers' }).click();
  await tap(/Regular buyer/);
  await tap('Set a special price');
  await tap(/^Fast charger with cable/);
  await page.getByLabel('Price for Okot Traders for one box (UGX)').fill('8500');
  await page.getByRole('tab', { name: 'My shop' }).click();
  await page.getByRole('tab', { name: 'My buyers' }).click();
  await tap('30 days');
  await expect(page.getByText('You receive (estimate): UGX 7,437.5')).toBeVisible();
  await world.loseAnswer({ method: 'PUT', path: '*/negotiated-prices' });
  await page.getByRole('button', { name: 'Save special price' }).dblclick();
  await expect(page.getByText('Special price saved.')).toBeVisible();
  await tap('Special prices (1)');
  await expect(page.getByText('UGX 8,500 for one box')).toBeVisible();
  expect(await world.requests({ method: 'PUT', path: '*/negotiated-prices' })).toHaveLength(1);
});
