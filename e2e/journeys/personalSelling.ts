import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'things to sell' });

/** Opens what Amina sells. */
async function openSelling(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByRole('button', { name: 'Sell a spare part' }).click();
}

test('an agent hands over a sold thing for the PIN of the pickup point', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openSelling(page);
  await page.getByRole('button', { name: '2 items to hand over' }).click();
  await page.getByRole('button', { name: 'Enter handover PIN' }).click();
  const handover = { method: 'POST', path: '/consumer/selling/sales/*/dropoff' };
  const pin = page.getByLabel('4-digit pickup point PIN');
  const confirm = page.getByRole('button', { name: 'Confirm handover' });
  await pin.pressSequentially('9999');
  await confirm.click();
  await expect(page.getByText(/^This PIN is not right/)).toBeInViewport();
  await pin.click();
  await page.keyboard.type('1234');
  await world.loseAnswer(handover);
  await confirm.dblclick();
  await expect(page.getByText('Handover recorded. Marevo will arrange the next step.')).toBeInViewport();
  expect((await world.requests(handover)).map(({ body }) => body)).toEqual([{ pin: '9999' }, { pin: '1234' }]);
  await page.getByRole('button', { name: 'Back to Sell' }).click();
  await expect(page.getByRole('button', { name: '1 item to hand over' })).toBeVisible();
});

test('the fee of a return is paid once, though the connection breaks', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openSelling(page);
  await page.getByRole('button', { name: '3 returns to check' }).click();
  await expect(page.getByText('The last fee payment did not complete.')).toBeVisible();
  await page.getByLabel('Mobile-money number').fill('0772 345 678');
  await world.loseAnswer({ method: 'POST', path: '/consumer/selling/returns/*/fee/pay' });
  await world.loseAnswer({ method: 'GET', path: '/consumer/selling/returns' });
  await page.getByTestId('c2c-pay').dblclick();
  await expect(page.getByText('Waiting for payment confirmation. Do not pay again.')).toBeVisible();
  await expect(page.getByTestId('c2c-pay')).toBeHidden();

  // Back online, the server knows of one payment.
  await page.getByRole('button', { name: 'Check payment' }).click();
  await expect(page.getByText('Refresh the return before trying again.')).toBeHidden();
  await expect(page.getByText('Waiting for payment confirmation. Do not pay again.')).toBeVisible();
  await expect(page.getByTestId('c2c-pay')).toBeHidden();
  expect(await world.requests({ method: 'POST', path: '/consumer/selling/returns/*/fee/pay' })).toHaveLength(1);

  await world.settleSaleFee();
  await page.getByRole('button', { name: 'Refresh returns and payments' }).click();
  await expect(page.getByText('Sale fee paid: UGX 4,000')).toBeVisible();
  await page.getByRole('button', { name: 'Get collection PIN: Leather shoes' }).click();
  await expect(page.getByText(/^PIN \d{4}$/)).toBeInViewport();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('"My items" shows them, also to whoever came from a notice', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await openSelling(page);
    await page.getByRole('button', { name: /update/i }).click();
    await page
      .getByRole('button', { name: /^Open item/ })
      .first()
      .click();
    await page.getByRole('button', { name: 'My items' }).click();
    await expect(page.getByRole('button', { name: /^Open / }).first()).toBeInViewport();
    await page
      .getByRole('button', { name: /^Open / })
      .first()
      .click();
    await page.getByRole('button', { name: 'My items' }).click();
    await expect(page.getByRole('button', { name: /^Open / }).first()).toBeInViewport();
  });
});
