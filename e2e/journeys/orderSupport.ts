import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('help with an order is asked for once, although the answer is lost', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ orderId: idOf('MRV-104170') });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await page.getByRole('button', { name: 'Get help with this order' }).click();
  await page.getByRole('button', { name: 'My items are damaged' }).click();
  await page.getByLabel('More details (optional)').fill('The milk was warm.');
  const cases = { method: 'POST', path: '/consumer/support/cases' };
  await world.loseAnswer(cases);
  await page.getByRole('button', { name: 'Send to Marevo Support' }).dblclick();
  // This text takes the place of a form that is taller than the screen.
  await expect(page.getByText('Sent. A person from support will look at this.')).toBeInViewport();
  const sent = await world.requests(cases);
  expect(sent.map(({ body }) => body)).toEqual([
    { text: 'My items are damaged. The milk was warm.', order_id: idOf('MRV-104170') },
  ]);
});
