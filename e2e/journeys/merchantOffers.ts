import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

const SHOP = { wholesaleSide: 'SELL', sellTab: 'existing' };

test('a shop sells a product by the box, once, also when the answer is lost', async ({ page, world, openGallery }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: JSON.stringify(SHOP) });
  await page.getByLabel('Find a product').fill('android phone');
  await expect(page.getByText('Not selling wholesale yet')).toHaveCount(1);
  await tap(/^Sell wholesale/);

  await tap('Box');
  await page.getByLabel('How many stock items in one box?').fill('6');
  await page.getByLabel('Price for one box').fill('10000');
  await expect(page.getByText('Marevo takes: UGX 1,250')).toBeVisible();
  await expect(page.getByText('You receive (estimate): UGX 8,750')).toBeVisible();
  await tap('Prices for bigger orders');
  await tap('Add a lower price');
  await page.getByLabel('How many boxes or more?').fill('10');
  await page.getByLabel('New price for one box').fill('9000');
  await expect(page.getByText('At 10: UGX 90,000 total for goods')).toBeVisible();

  await world.loseAnswer({ method: 'PUT', path: '*/offers/*' });
  await page.getByTestId('save-offer').dblclick();
  await expect(page.getByText('Saved.')).toBeVisible();
  await expect(page.getByText('No other products to add.')).toBeVisible();
  await page.getByLabel('Find a product').fill('radio');
  await expect(page.getByLabel('Find a product')).toHaveValue('radio');

  const saves = await world.requests({ method: 'PUT', path: '*/offers/*' });
  expect(saves.map(({ body }) => body)).toEqual([
    {
      expected_version: null,
      unit_price: '10000',
      min_order_quantity: null,
      order_multiple: null,
      trade_unit: 'BOX',
      units_per_trade_unit: '6',
      visibility: 'ALL_BUYERS',
      enabled: true,
      tiers: [{ min_quantity: 10, unit_price: '9000' }],
    },
  ]);
});
