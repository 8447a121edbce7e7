import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const BASE = '/consumer/businesses/nansubuga-catering';

test('a business finds supplies for its list, and keeps one of their sellers as an approved supplier', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', {
    world: world.url,
    route: 'BusinessWorkspace',
    params: JSON.stringify({ businessId: 'nansubuga-catering' }),
  });
  const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  await page.getByRole('tab', { name: 'My suppliers' }).click();
  await page.getByRole('tab', { name: 'Find what we need' }).click();
  await page.getByLabel('What do you need?').fill('20 cartons of sugar\nmaize flour');
  await expect(page.getByRole('button', { name: 'Wholesale', exact: true })).toBeVisible();
  await tap('Find things');
  await expect(page.getByText('Sugar 1 kg')).not.toHaveCount(0);
  await expect(page.getByText('maize flour', { exact: true })).toBeVisible();

  await world.loseAnswer({ method: 'POST', path: `${BASE}/suppliers` });
  await page
    .getByRole('button', { name: /^Save supplier: Kasozi General Store/ })
    .first()
    .dblclick();
  await expect(page.getByText('Supplier saved.').first()).toBeVisible({ timeout: 25_000 });
  expect(await world.requests({ method: 'POST', path: `${BASE}/suppliers` })).toHaveLength(1);

  await page.getByRole('tab', { name: 'My suppliers' }).last().click();
  await tap('Approve supplier: Kasozi General Store, Shop');
  await expect(page.getByText('Supplier permission updated.')).toBeVisible();
  await tap('Buy only from approved suppliers');
  await expect(page.getByText('Only suppliers you have approved.')).toBeVisible();

  await tap('Save an agreement record: Kasozi General Store, Shop');
  await page.getByLabel('Agreement name').fill('Sugar every Monday');
  await tap('Add dates and details');
  await page.getByLabel('Start date (YYYY-MM-DD)').fill('tomorrow');
  await tap('Save record');
  await expect(page.getByText('Write dates as 2026-12-04.')).toBeVisible();
  await page.getByLabel('Start date (YYYY-MM-DD)').fill('2027-01-04');
  await tap('Save record');
  await expect(page.getByText('Agreement record saved.')).toBeVisible();
  await expect(page.getByText('Sugar every Monday')).toBeVisible();
});

test('a business searches a marketplace, keeps a thing and compares two', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', {
    world: world.url,
    route: 'BusinessWorkspace',
    params: JSON.stringify({ businessId: 'nansubuga-catering' }),
  });
  const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  await tap('Find things for your business');
  await tap('Shop');
  await page.getByLabel('What do you need?').fill('sugar');
  await tap('Find');
  const save = page.getByRole('button', { name: /^Save for later: Sugar 1 kg/ }).first();
  await save.dblclick();
  await expect(page.getByRole('tab', { name: 'Saved things (1)' })).toBeVisible();
  await page
    .getByRole('button', { name: /^Compare: Sugar 1 kg/ })
    .first()
    .click();
  await page
    .getByRole('button', { name: /^Compare: Sugar 1 kg/ })
    .first()
    .click();
  await expect(page.getByText('Compare prices')).toBeVisible();

  await page.getByRole('tab', { name: 'Saved things (1)' }).click();
  await tap('Find again: Sugar 1 kg');
  await expect(page.getByRole('button', { name: /^Saved: Sugar 1 kg/ })).toBeDisabled();
  await expect(page.getByText('Compare prices')).toHaveCount(0);
});
