import { saleIn } from '../support/saleIn';
import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

test('a shop accepts an order once, although the answer is lost', async ({ page, world, openGallery }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openGallery('merchants/WholesaleStack', await saleIn('AWAITING_REVIEW', world));
  await world.loseAnswer({ method: 'POST', path: '*/accept' });
  await page.getByRole('button', { name: 'Accept order' }).dblclick();
  await expect(page.getByText('Waiting for payment')).toBeInViewport();
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await world.requests({ method: 'POST', path: '*/accept' })).toHaveLength(1);
});

test('a shop packs an order, and its ticks stay through a time offline', async ({ page, world, openGallery }) => {
  await openGallery('merchants/WholesaleStack', await saleIn('PAID', world));
  const goods = page.getByRole('checkbox');
  await goods.first().click();
  await page.context().setOffline(true);
  await expect(page.getByText('Connect to the internet to pack this order.')).toBeVisible({ timeout: 15_000 });
  await expect(goods.first()).toBeChecked();
  await page.context().setOffline(false);
  await expect(goods.last()).toBeEnabled({ timeout: 15_000 });
  await expect(page.getByText('1 of 2 products packed')).toBeVisible();
  await goods.last().click();
  await page.getByLabel('How many packages in total?').fill('3');
  await page.getByRole('button', { name: 'Goods packed' }).dblclick();
  await page.getByRole('button', { name: 'Order details and invoice' }).click();
  await expect(page.getByText('Packed · 3 packages')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/shipments' })).toHaveLength(1);
});
