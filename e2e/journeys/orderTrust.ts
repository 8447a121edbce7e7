import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const ORDER = idOf('MRV-104302');

test.use({ situation: 'things to return' });

test('half a dispute outlives a rating and a lost answer, and is opened once', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ orderId: ORDER });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await page.getByRole('button', { name: 'More order details' }).click();
  const story = page.getByLabel('Describe what happened');
  await story.fill('The iron stays cold.');

  await choose(page, /^Stars: /, '4 - Good');
  await page.getByRole('button', { name: 'Submit rating' }).first().dblclick();
  await expect(page.getByText(': 4 stars')).toBeVisible();
  await expect(story).toHaveValue('The iron stays cold.');
  expect(await world.requests({ method: 'POST', path: '/consumer/service-reviews' })).toHaveLength(1);

  await choose(page, 'What is the problem?', 'The item arrived damaged');
  const disputes = { method: 'POST', path: `/consumer/orders/${ORDER}/disputes` };
  await world.loseAnswer(disputes);
  await page.getByRole('button', { name: 'Open dispute' }).dblclick();
  await expect(page.getByText(/^Case MRV-C/)).toHaveCount(1);
  await expect(story).toHaveValue('');
  expect(await world.requests(disputes)).toHaveLength(1);

  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add a photo' }).click();
  await (await chooser).setFiles({ name: 'iron.png', mimeType: 'image/png', buffer: PIXEL });
  await expect(page.getByText('1 item added.')).toBeVisible();
});

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

async function choose(page: Page, field: string | RegExp, option: string) {
  await page.getByRole('button', { name: field, exact: true }).first().click();
  await page.getByRole('menuitem', { name: option }).click();
}

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('a new dispute stands in sight, also the first one', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: ORDER });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    await page.getByRole('button', { name: 'More order details' }).click();
    for (const [count, problem] of ['The item arrived damaged', 'Something else'].entries()) {
      await choose(page, 'What is the problem?', problem);
      await page.getByLabel('Describe what happened').fill('The iron stays cold.');
      await page.getByRole('button', { name: 'Open dispute' }).click();
      await expect(page.getByText(/^Case MRV-C/)).toHaveCount(count + 1);
      await expect(page.getByText(/^Case MRV-C/).first()).toBeInViewport();
    }
  });
});
