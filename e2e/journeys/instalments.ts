import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('a customer checks a payment and cancels a purchase', async ({ page, openGallery, world }) => {
  await openGallery('consumer/Instalments', { world: world.url });
  const tap = (name: string) => page.getByRole('button', { name }).first().click();
  await expect(page.getByText('Paid: UGX 180,000')).toBeVisible();
  await tap('Check this payment');
  await expect(page.getByText('Paid: UGX 230,000')).toBeVisible();
  await tap('See payment history');
  await expect(page.getByText('Reference: MRV-PAY-5521')).toBeVisible();
  await tap('Cancel purchase');
  await expect(page.getByText('Money to return: UGX 229,000')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm cancellation' }).dblclick();
  await expect(page.getByText('Refund being processed')).toBeVisible();
  const cancelled = { method: 'POST', path: '/consumer/instalments/purchases/purchase-20260417/cancel' };
  expect(await world.requests(cancelled)).toHaveLength(1);
});
