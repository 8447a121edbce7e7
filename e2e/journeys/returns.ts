import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { test as base, expect } from '../support/test';

const PART_ORDER = idOf('MRV-104301');
const MIXED_ORDER = idOf('MRV-104302');

const test = base.extend<{ openOrder: (orderId: string) => Promise<void> }>({
  openOrder: async ({ world, openGallery }, use) =>
    use((orderId) => {
      const params = JSON.stringify({ orderId });
      return openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    }),
});

test.use({ situation: 'things to return' });

/** Some buttons also name the thing: "Return this part: Front brake pads". */
const button = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name.replace('?', '\\?')}(:|$)`) });

test('a car part goes back, and no choice is lost in a moment offline', async ({ page, world, openOrder }) => {
  await openOrder(PART_ORDER);
  await button(page, 'Return this part').click();
  await button(page, 'Part does not work').click();
  await button(page, 'Next').click();
  await button(page, 'Opened, not fitted or used').click();
  await button(page, 'Yes').click();
  await button(page, 'Next').click();
  await expect(page.getByRole('button', { name: /^Wandegeya Pickup Point/ })).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Next').click();
  await expect(page.getByText('Estimated refund: UGX 75,000')).toBeVisible();

  await page.context().setOffline(true);
  await expect(page.getByText('Connect to the internet before sending a return.')).toBeVisible();
  await expect(page.getByText('Estimated refund: UGX 75,000')).toBeVisible();
  await page.context().setOffline(false);
  await button(page, 'Send return request').dblclick();

  await expect(page.getByText('Take the item to the return point')).toBeVisible();
  await expect(page.getByText(/^Hand it over at Wandegeya Pickup Point, .* by \d+ /)).toBeVisible();
  expect(await world.requests({ method: 'POST', path: `/consumer/orders/${PART_ORDER}/items/*/returns` })).toHaveLength(
    1,
  );

  await page.getByLabel("Receiver's PIN").fill('2468');
  await button(page, 'Item handed over').click();
  await expect(page.getByText('At the pickup point')).toBeVisible({ timeout: 15_000 });
});

test('a lost answer makes no second return, and an approved refund is asked for', async ({
  page,
  world,
  openOrder,
}) => {
  await openOrder(MIXED_ORDER);
  await button(page, 'Request a Return').nth(1).click();
  await choose(page, 'Reason', 'The item does not work');
  await choose(page, 'Condition of the item now', 'Opened but not used');
  await choose(page, 'Do you still have the original packaging?', 'Yes');

  const requests = { method: 'POST', path: `/consumer/orders/${MIXED_ORDER}/items/*/returns` };
  await world.loseAnswer(requests);
  await button(page, 'Confirm return request').click();
  await expect(page.getByText('Take the item to the return point')).toBeVisible();
  expect(await world.requests(requests)).toHaveLength(1);

  await world.advanceReturn('MERCHANT_APPROVED_PAYBACK');
  await page.reload();
  await button(page, 'Go to the return').click();
  await expect(button(page, 'Send my refund')).toBeInViewport();
  await button(page, 'Send my refund').click();
  await expect(page.getByText('Refund sent to the payment provider. Waiting for confirmation.')).toBeVisible();
});

test('of three phones, two go back by a typed number', async ({ page, world, openOrder }) => {
  await openOrder(MIXED_ORDER);
  await button(page, 'Request a Return').first().click();
  await choose(page, 'Reason', 'The item does not work');
  await choose(page, 'Condition of the item now', 'Opened but not used');
  await choose(page, 'Do you still have the original packaging?', 'Yes');
  await page.getByLabel('Number of items').click();
  await page.keyboard.type('2 ');
  await button(page, 'Confirm return request').click();
  await expect(page.getByText('Take the item to the return point')).toBeVisible();
  const sent = await world.requests({ method: 'POST', path: `/consumer/orders/${MIXED_ORDER}/items/*/returns` });
  expect(sent.map(({ body }) => body)).toMatchObject([{ quantity: 2 }]);
});

async function choose(page: Page, field: string, option: string) {
  await button(page, field).click();
  await page.getByRole('menuitem', { name: option }).click();
}
