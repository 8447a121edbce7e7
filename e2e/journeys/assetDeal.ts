import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const PAY = 'Pay UGX 25,000,000';

/** The page of a deal as an agent sees it, with the way to pay chosen and reviewed. */
async function reviewPayment(page: Page) {
  await press(page, 'Choose how to pay');
  await press(page, 'MTN Mobile Money');
  await press(page, 'Review payment');
  await expect(page.getByText('Confirm payment of UGX 25,000,000 using MTN Mobile Money.')).toBeInViewport();
}

test.beforeEach(async ({ openGallery, world }) => {
  const params = JSON.stringify({ dealId: 'deal-to-pay' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'AssetDeal', params, assisted: '' });
});

test('a vehicle is paid once, with two taps, a lost answer and a page that is opened anew', async ({ page, world }) => {
  await reviewPayment(page);
  await world.loseAnswer({ method: 'POST', path: '*/pay' });
  await page.getByRole('button', { name: PAY }).dblclick();
  await expect(page.getByText('Waiting for payment confirmation').first()).toBeVisible();
  await page.reload();
  await expect(page.getByText(/^Do not start another payment/)).toBeVisible();
  for (const name of [PAY, 'Choose how to pay', 'Check payment', 'Cancel this deal'])
    await expect(page.getByRole('button', { name })).toBeHidden();

  await world.settleDealPayment({ deal: 'deal-to-pay' });
  await press(page, 'Refresh status');
  await expect(page.getByText('Payment confirmed')).toBeVisible();
  await expect(page.getByText('Vehicle documents')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/pay' })).toHaveLength(1);
});

test('a payment cut off by a closed app is checked first, and then only that one can go out again', async ({
  page,
  world,
}) => {
  await reviewPayment(page);
  await world.keepSilent({ method: 'POST', path: '*/pay' });
  await press(page, PAY);
  await expect.poll(() => world.requests({ method: 'POST', path: '*/pay' })).toHaveLength(1);
  await page.reload();
  await expect(page.getByRole('button', { name: 'Check payment' })).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Choose how to pay' })).toBeHidden();
  await press(page, 'Check payment');
  await expect(page.getByText(/^Marevo has not received your payment yet/)).toBeVisible();
  await page.getByRole('button', { name: PAY }).dblclick();
  await expect(page.getByText(/^Do not start another payment/)).toBeVisible();
  const [first, second, ...more] = await world.requests({ method: 'POST', path: '*/pay' });
  expect(second?.body).toEqual(first?.body);
  expect(more).toHaveLength(0);
});
