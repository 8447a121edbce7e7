import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

test('a business counts its goods once, also when the first try has no clear outcome, and adds them to its stock', async ({
  page,
  world,
  openGallery,
}) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: '{"buyTab":"orders"}' });
  await page.getByTestId(/^po-/).first().click();
  await tap('Count and record received goods');

  await tap('All 4 good');
  await page.getByRole('button', { name: 'Count differently / problem' }).last().click();
  await page.getByLabel('Good goods').fill('1');
  await page.getByLabel('Damaged').fill('1');
  await tap('Save checked goods');
  await world.refuse({ method: 'POST', path: '*/receipts', status: 504 });
  await tap('Yes, save checked goods');
  await expect(page.getByText(/^We may have received your last save/)).toBeVisible();
  await tap('Check / retry same save');
  await expect(page.getByText('Goods recorded. Check stock below.')).toBeVisible();
  const saves = await world.requests({ method: 'POST', path: '*/receipts' });
  expect(saves[1]?.body).toEqual(saves[0]?.body);

  await tap('Add 4 items to my stock');
  await tap('Cooking oil 2 litres, full pack');
  await tap('Add 6 items to my stock');
  await tap('Finish checking');
  await tap('Yes, finish');
  await expect(page.getByText('Goods check finished')).toBeVisible();
});
