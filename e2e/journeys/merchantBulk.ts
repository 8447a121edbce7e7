import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

const GOODS = 'commerce/SellerCollection';
const applied = { method: 'POST', path: '*/apply' };

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function chooseChange(page: Page, change: string, value: string) {
  await page.getByTestId('collection-action').click();
  await page.getByText(change, { exact: true }).click();
  await page.getByTestId('collection-action-value').fill(value);
  await tap(page, 'Preview change');
}

test('many prices are changed once, although the answer is lost and the seller looks elsewhere', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery(GOODS, { world: world.url, simple: '' });
  await tap(page, 'Change many products');
  await page.getByTestId('collection-status-ENABLED').click();
  await page.getByRole('checkbox', { name: 'Select Fast charger with cable' }).click();
  await page.getByRole('checkbox', { name: 'Select Phone with radio and torch' }).click();
  await chooseChange(page, 'Set one price', '1500.50');
  await expect(page.getByText('UGX 560,000 → UGX 1,500.5')).toBeVisible();

  await world.loseAnswer(applied);
  await page.getByRole('button', { name: 'Apply to 2' }).dblclick();
  await expect(page.getByText(/^This change may have been made already/)).toBeVisible();
  await page.getByTestId('collection-search').fill('charger');
  await expect(page.getByTestId('collection-count')).toHaveText('1 item');
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeDisabled();
  await tap(page, 'Apply to 2');
  await expect(page.getByText(/2 changed .*\(already applied earlier: nothing changed twice\)\.$/)).toBeVisible();
  await expect(page.getByText('UGX 1,500.5 / box')).toBeVisible();
  const [first, second, ...others] = await world.requests(applied);
  expect(second?.body).toEqual(first?.body);
  expect(others).toEqual([]);
});

test('2,000 products are looked through page by page and searched while typing', async ({
  page,
  world,
  openGallery,
}) => {
  await world.fillStore(2000);
  await openGallery(GOODS, { world: world.url });
  await tap(page, 'View all products here');
  const count = page.getByTestId('collection-count');
  await expect(count).toHaveText(/^2066 items · page 1 of 87$/);
  await page.getByTestId('collection-next').click();
  await expect(count).toHaveText(/page 2 of 87$/);
  await expect(count).toBeInViewport();
  await page.getByTestId('collection-search').pressSequentially('cover no. 1999');
  await expect(page.getByRole('button', { name: 'Open Phone cover no. 1999' })).toBeVisible();
  await expect(count).toHaveText('1 item');
});
