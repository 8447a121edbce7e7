import type { Page } from '@playwright/test';
import { sendLate } from '../support/sendLate';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

// An order must go where the agent has last said, on whichever screen that was.

test.use({ situation: 'two customers' });

const ORDER = { method: 'POST', path: '/consumer/checkout' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

async function openCheckout(page: Page) {
  await openTab(page, 'Cart');
  await page.getByTestId('cart-checkout').click();
}

/** Chooses the place under "My places", coming from Home and going back. */
async function deliverTo(page: Page, place: string) {
  await openTab(page, 'Home');
  await page.getByRole('link', { name: /^Deliver to: / }).click();
  const card = page.getByTestId(/^saved-location-/).filter({ hasText: place });
  await card.getByRole('button', { name: 'Deliver here' }).click();
  await expect(card.getByText('Selected')).toBeVisible();
  await openTab(page, 'Home');
  await expect(page.getByRole('link', { name: `Deliver to: ${place}` })).toBeVisible();
}

const chosen = (page: Page, text: string) => page.locator('[role=button][aria-selected=true]', { hasText: text });

test('orders go where they were last told to, by whichever screen, and the next cart begins anew', async ({
  page,
  openSignedIn,
  world,
}) => {
  // The test makes three orders for two customers.
  test.slow();
  const places: { saved_location_id: string; label: string }[] = [];
  const order = async () => {
    await tap(page, 'Continue to payment');
    await expect(page.getByText('Pay for your order').first()).toBeVisible();
    return (await world.requests(ORDER)).at(-1)?.body;
  };
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  page.on('response', async (response) => {
    if (response.ok() && response.url().endsWith('/saved-locations')) places.push(...(await response.json()));
  });
  const idOf = (label: string) => places.find((place) => place.label === label)?.saved_location_id;

  await deliverTo(page, 'Work');
  await openCheckout(page);
  await expect(chosen(page, 'Work')).toBeVisible();

  // What was chosen at the checkout stays after a look at the cart.
  await tap(page, /^Home/);
  await tap(page, 'Priority delivery');
  await openCheckout(page);
  await expect(chosen(page, 'Home')).toBeVisible();
  await expect(chosen(page, 'Priority delivery')).toBeVisible();
  await tap(page, 'Collect from the store');
  await openCheckout(page);
  expect(await order()).toEqual({ fulfillmentType: 'PICKUP' });

  await world.fillCart({ 'sugar-1-kg--kasozi': 2 });
  await deliverTo(page, 'Home');
  await deliverTo(page, 'Work');
  await openCheckout(page);
  await expect(chosen(page, 'Standard delivery')).toBeVisible();
  expect(await order()).toMatchObject({ deliverySavedLocationId: idOf('Work'), deliveryService: 'STANDARD' });

  await world.fillCart({ 'sugar-1-kg--kasozi': 2 });
  await openCheckout(page);
  await tap(page, 'Collect from the store');
  await tap(page, 'Back to Agent');
  await shopFor(page, 'Charles Okot');
  await openCheckout(page);
  await expect(chosen(page, 'Deliver to my door')).toBeVisible();
});

test('an order waits for the place that was chosen just before, and who waits reads why it was refused', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  const choice = { method: 'PUT', path: '/consumer/delivery-location' };
  const pay = page.getByRole('button', { name: 'Continue to payment' });
  const chooseWork = async () => {
    await openTab(page, 'Home');
    await page.getByRole('link', { name: 'Deliver to: Home' }).click();
    const card = page.getByTestId(/^saved-location-/).filter({ hasText: 'Work' });
    await card.getByRole('button', { name: 'Deliver here' }).click();
    await openCheckout(page);
    await expect(page.getByText('Saving your place…')).toBeVisible();
    await expect(pay).toBeDisabled();
  };
  await sendLate(page, { ...choice, ms: 5000 });
  await world.refuse({ ...choice, status: 409, body: { error: 'Work is closed today.' } });
  await chooseWork();
  await expect(page.getByText('Work is closed today.')).toBeInViewport({ timeout: 10_000 });
  await expect(chosen(page, 'Home')).toBeVisible();

  await chooseWork();
  await expect(chosen(page, 'Work')).toBeVisible({ timeout: 10_000 });
  await pay.click();
  await expect(page.getByText('Pay for your order').first()).toBeVisible();
  const work = (await world.requests(choice)).at(-1)?.body as { saved_location_id: string };
  const [order] = await world.requests(ORDER);
  expect(order?.body).toMatchObject({ deliverySavedLocationId: work.saved_location_id });
});
