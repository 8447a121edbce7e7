import { askAsMember } from '../support/askAsMember';
import { expect, test } from '../support/test';
import type { World } from '../support/World';

test.use({ situation: 'goods to sell' });

interface Sale {
  purchase_order_id: string;
  lifecycle: string;
}

/** Where the gallery shows the order in this state to its shop. */
async function saleIn(lifecycle: string, world: World) {
  const ask = await askAsMember(world);
  const { sales }: { sales: Sale[] } = await ask('GET', '/merchants/wholesale/sales');
  const id = sales.find((sale) => sale.lifecycle === lifecycle)?.purchase_order_id;
  return { world: world.url, route: 'PurchaseOrder', params: JSON.stringify({ id, side: 'SELLER' }) };
}

test('a shop accepts an order once, although the answer is lost', async ({ page, world, openGallery }) => {
  await openGallery('merchants/WholesaleStack', await saleIn('AWAITING_REVIEW', world));
  await world.loseAnswer({ method: 'POST', path: '*/accept' });
  await page.getByRole('button', { name: 'Accept order' }).dblclick();
  await expect(page.getByText('Waiting for payment')).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await world.requests({ method: 'POST', path: '*/accept' })).toHaveLength(1);
});
