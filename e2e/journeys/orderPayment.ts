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
