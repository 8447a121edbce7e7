import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

const tab = (sellTab: string) => ({ params: JSON.stringify({ wholesaleSide: 'SELL', sellTab }) });

test('a shop sells a product by the box, once, also when the answer is lost', async ({ page, world, openGallery }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  await openGallery('merchants/WholesaleStack', { world: world.url, ...tab('existing') });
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

test('an older shop gets the right to sell wholesale, and sets where it delivers', async ({
  page,
  world,
  openGallery,
}) => {
  const tap = (name: string) => page.getByRole('button', { name }).first().click();
  await world.decideWholesaleSelling('NONE');
  await openGallery('merchants/WholesaleStack', { world: world.url, ...tab('settings') });
  await tap('Request wholesale approval');
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  await world.decideWholesaleSelling();
  await tap('Check status');

  await tap('Change delivery');
  await tap('I pay (from my money)');
  await tap('Yes');
  await tap('Choose a town or city');
  await page.getByRole('menuitem', { name: 'Kampala' }).click();
  await world.answerLate({ method: 'PUT', path: '*/profile', ms: 800 });
  await page.getByTestId('save-wholesale-profile').dblclick();
  await page.getByRole('tab', { name: 'My buyers' }).click();
  await page.getByRole('tab', { name: 'My shop' }).click();
  await expect(page.getByText('Saved.')).toBeVisible();
  await expect(page.getByText('I also offer my own free delivery')).toBeVisible();
  const saves = await world.requests({ method: 'PUT', path: '*/profile' });
  expect(saves.map(({ body }) => body)).toEqual([
    { request_only: true },
    expect.objectContaining({ section: 'delivery', pays_marevo_delivery: true }),
  ]);
});
