import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

test.use({ situation: 'an order with everything' });

test('an order shows its returns, refund, disputes and warranty on one page', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ orderId: idOf('MRV-104330') });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await expect(page.getByText('Take the item to the return point')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send my refund' })).toBeVisible();
  await page.getByRole('button', { name: 'More order details' }).click();
  await expect(page.getByText('Why: The shop had sent the item already.')).toBeVisible();
  await expect(page.getByText(/^Not covered: /).first()).toBeVisible();
  await expect(page.getByText(/^Case MRV-C/)).toHaveCount(2);
  await expect(page.getByText('Rate this order')).toBeVisible();
});
