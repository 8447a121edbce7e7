import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const POST = { method: 'POST', path: '/consumer/reviews' };

test('what was received is rated once, also when the answer is lost', async ({ page, openGallery, world }) => {
  const order = { route: 'OrderDetail', params: JSON.stringify({ orderId: idOf('MRV-104170') }) };
  await openGallery('consumer/AppStack', { world: world.url, assisted: '', ...order });
  await page.getByRole('button', { name: 'More order details' }).click();
  await page.getByRole('button', { name: '4 stars' }).click();
  await page.getByLabel('Review (optional)').fill('Fresh and cold');
  await world.loseAnswer(POST);
  await page.getByRole('button', { name: 'Post review' }).dblclick();
  await expect(page.getByText('You rated this ★ 4')).toBeVisible();
  expect(await world.requests(POST)).toHaveLength(1);
});
