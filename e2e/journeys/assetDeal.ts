import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';
import type { World } from '../support/World';

test.use({ situation: 'vehicles and property' });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const PAY = 'Pay UGX 25,000,000';

/** Chooses how to pay for a deal, and reviews it. */
async function reviewPayment(page: Page) {
  await press(page, 'Choose how to pay');
  await press(page, 'MTN Mobile Money');
  await press(page, 'Review payment');
  await expect(page.getByText('Confirm payment of UGX 25,000,000 using MTN Mobile Money.')).toBeInViewport();
}

const addressOf = (world: World, dealId: string) => ({
  world: world.url,
  route: 'AssetDeal',
  params: JSON.stringify({ dealId }),
  assisted: '',
});

test('a vehicle is paid once, with two taps, a lost answer and a page that is opened anew', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', addressOf(world, 'deal-to-pay'));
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
  openGallery,
}) => {
  await openGallery('consumer/AppStack', addressOf(world, 'deal-to-pay'));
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

test('the buyer sends what a check asks for, and confirms the receipt once', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', addressOf(world, 'deal-checks'));
  await press(page, 'Submit evidence: Independent inspection');
  await page.getByLabel('Note (optional)').fill('Report of the garage');
  await world.refuse({ method: 'POST', path: '*/milestones/*', status: 503 });
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Choose photo');
  await (await chooser).setFiles('sandbox/pictures/receipt.jpg');
  // The deal has not moved: nothing has arrived.
  await expect(page.getByText('Marevo could not answer. Try again.')).toBeInViewport();

  await page.context().setOffline(true);
  await expect(page.getByText(/^You’re offline|^You're offline/)).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByLabel('Note (optional)')).toHaveValue('Report of the garage');
  await world.loseAnswer({ method: 'POST', path: '*/milestones/*' });
  await press(page, 'Send this photo again');
  await expect(page.getByText('Evidence submitted. Marevo must review it.')).toBeInViewport();

  await world.reviewDealCheck({ deal: 'deal-checks', step: 'ALL' });
  await press(page, 'Refresh status');
  await press(page, 'Review receipt confirmation');
  await page.getByRole('button', { name: 'I received the vehicle and documents' }).dblclick();
  await expect(page.getByText('Receipt recorded. Check the settlement status below.')).toBeInViewport();
  await expect(page.getByText('Waiting for Marevo review')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/confirm-receipt' })).toHaveLength(1);
});
