import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });
test.describe.configure({ timeout: 60_000 });

const REPORTS = { method: 'POST', path: '/consumer/orders/*/disputes' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();
/** The page reads the order every ten seconds. */
const expectStage = (page: Page, text: string) =>
  expect(page.getByRole('heading', { name: text })).toBeVisible({ timeout: 12_000 });

/** Orders and pays two rolexes for the customer, and opens the order. */
async function orderFood(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await page.getByRole('button', { name: 'See my order' }).click({ timeout: 12_000 });
}

test('who waits in vain for one network sees all ways to pay together with "Pay"', async ({
  page,
  world,
  openGallery,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await world.fillCart({ rolex: 2 });
  // Customers on their own phones can also pay by card.
  await openGallery('consumer/AppStack', { world: world.url, route: 'Checkout' });
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Pay for your food').first()).toBeVisible();
  await world.leavePaymentUnclear();
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await page.getByRole('button', { name: 'Change how I pay' }).click({ timeout: 12_000 });
  for (const name of ['MTN Mobile Money', 'Mastercard', /^Pay UGX/]) {
    await expect(page.getByRole('button', { name })).toBeInViewport({ ratio: 1 });
  }
});

test('food is followed from the kitchen to the customer, who gets the PIN', async ({ page, openSignedIn, world }) => {
  const moveTo = async (stage: string) => {
    await world.advanceOrder();
    await tap(page, 'Refresh status');
    await expectStage(page, stage);
  };
  const pin = page.getByLabel(/^Handover PIN( \d){4}$/);

  await openSignedIn();
  await world.fillCart({ rolex: 2 });
  await orderFood(page);
  await expectStage(page, 'Waiting for restaurant to accept');
  await world.advanceOrder();
  await expectStage(page, 'Restaurant accepted your order');
  await expect(page.getByText('● Accepted')).toBeVisible();
  await moveTo('Your food is cooking');
  await moveTo('Food ready for delivery');
  await expect(page.getByText('Receive your food')).toBeHidden();

  await moveTo('Your food is on the way');
  await tap(page, 'Show my PIN');
  await expect(pin).toBeVisible();
  await expect(page.getByLabel('Pickup PIN QR code')).toBeVisible();
  await page.context().setOffline(true);
  await expect(page.getByText('You are offline. This is the last known status.')).toBeVisible();
  await expect(pin).toBeHidden();
  await page.context().setOffline(false);
  await expect(page.getByRole('button', { name: 'Show my PIN' })).toBeVisible();
  await expect(pin).toBeHidden();

  await moveTo('Check your food and give the PIN');
  await moveTo('Food received');
  await expect(page.getByText('Receive your food')).toBeHidden();
});

test('a problem is reported once, also when the answer is lost', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await world.fillCart({ rolex: 2, kikomando: 1 });
  await orderFood(page);
  await tap(page, 'Report a problem');
  await tap(page, 'Some food is missing');
  await tap(page, '1 × Kikomando');
  await page.getByLabel('Tell us more (optional)').fill('The bag was open.');
  await world.loseAnswer(REPORTS);
  await page.getByRole('button', { name: 'Send report to Marevo' }).dblclick();
  await expect(page.getByText('Marevo needs a photo to check your report.')).toBeInViewport();
  expect((await world.requests(REPORTS)).map(({ body }) => body)).toEqual([
    expect.objectContaining({ disputeType: 'MISSING_PARTS', description: 'Some food is missing: The bag was open.' }),
  ]);

  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'Add photo');
  await (await chooser).setFiles('sandbox/pictures/receipt.jpg');
  await expect(page.getByText('1 attachment(s) recorded')).toBeVisible();
  await page.getByLabel('Reply to Marevo').fill('One kikomando is missing.');
  await tap(page, 'Send reply');
  await expect(page.getByText('We have received your reply.')).toBeVisible();
});
