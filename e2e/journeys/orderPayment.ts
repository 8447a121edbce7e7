import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const ORDER = idOf('MRV-104231');
const AT = `/consumer/orders/${ORDER}/payment`;
const PAY = /^Pay UGX\s[\d,]+ with MTN MoMo$/;

test.use({ situation: 'two customers' });

test.beforeEach(async ({ openGallery, world }) => {
  await world.updateOrder({ number: 'MRV-104231', payment: 'AWAITING_PAYMENT' });
  const params = JSON.stringify({ orderId: ORDER });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
});

/** The customer approves the payment after four seconds, and the page reads every five. */
const expectPaid = (page: Page) =>
  expect(page.getByText("Marevo has confirmed this order's payment.")).toBeVisible({ timeout: 12_000 });

test('an order is paid once from its page, also when the button is tapped twice', async ({ page, world }) => {
  await page.getByRole('button', { name: PAY }).dblclick();
  await expect(page.getByRole('button', { name: 'Check payment' })).toBeVisible();
  await expect(page.getByRole('button', { name: PAY })).toBeHidden();
  await expectPaid(page);
  expect(await world.requests({ method: 'POST', path: `${AT}/attempts` })).toHaveLength(1);
});

test('a payment that arrived although its answer was lost is followed, and not made again', async ({ page, world }) => {
  await world.loseAnswer({ method: 'POST', path: `${AT}/attempts` });
  await page.getByRole('button', { name: PAY }).click();
  await expectPaid(page);
  expect(await world.requests({ method: 'POST', path: `${AT}/attempts` })).toHaveLength(1);
});

test('a payment that never arrived can be made again only after a check', async ({ page, world }) => {
  await world.refuse({ method: 'POST', path: `${AT}/attempts`, status: 502 });
  await page.getByRole('button', { name: PAY }).click();
  await expect(page.getByText('Could not confirm the request. Check payment before trying again.')).toBeVisible();
  await expect(page.getByRole('button', { name: PAY })).toBeDisabled();
  await page.getByRole('button', { name: 'Check payment' }).click();
  await page.getByRole('button', { name: PAY }).click();
  await expectPaid(page);
});

test('who taps "Check payment" again and again at one place begins no other payment', async ({ page, world }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await world.failPayment('MRV-104231');
  await page.getByRole('button', { name: PAY }).click();
  await expect(page.getByText(/^The last payment did not go through/)).toBeVisible({ timeout: 12_000 });
  const check = page.getByRole('button', { name: 'Check payment' });
  await check.scrollIntoViewIfNeeded();
  // Scrolls a little further than to where an answer brings the card.
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, 40);
  await page.waitForTimeout(500);
  const { x = 0, y = 0, width = 0, height = 0 } = (await check.boundingBox()) ?? {};
  for (const pause of [1000, 1500, 600, 600]) {
    await page.mouse.click(x + width / 2, y + height / 2);
    await page.waitForTimeout(pause);
  }
  await expect(page.getByRole('button', { name: PAY })).toBeEnabled();
  expect(await world.requests({ method: 'POST', path: `${AT}/attempts` })).toHaveLength(1);
});
