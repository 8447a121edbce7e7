import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { askAsMember } from '../support/askAsMember';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const ORDER = { method: 'POST', path: '/consumer/c2c/checkout' };

/** How often an open conversation is read. */
const NEXT_READ_MS = 15_000;

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** From the search to the basket, with a pickup point chosen. */
async function choose(page: Page, words: string, title: string) {
  await page.getByTestId('used-search').fill(words);
  await page.getByTestId('used-search').press('Enter');
  await page.getByRole('link', { name: title }).click();
  await tap(page, 'Buy');
  await tap(page, 'Where will you collect?');
  await page
    .getByRole('dialog')
    .getByText(/Ntinda Pickup Point/)
    .click();
  await expect(page.getByText(/^Total: UGX\s/)).toBeVisible();
}

const orderPin = (page: Page) => page.getByLabel(/^Collection PIN( \d){4}$/);

test('an agent buys a used phone for a customer, who collects it with a PIN', async ({ page, openSignedIn, world }) => {
  // The test goes all the way from the sign-in to the pickup point.
  test.slow();
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MARKET').click();
  await page.setViewportSize({ width: 360, height: 640 });
  await choose(page, 'phone', 'Android phone, 64 GB, one year old');
  const goOn = page.getByRole('button', { name: 'Continue to payment' });
  for (const part of [page.getByText('Total: UGX 242,000'), goOn]) await expect(part).toBeInViewport({ ratio: 1 });
  await goOn.dblclick();
  await expect(page.getByRole('button', { name: 'Pay UGX 242,000 with MTN MoMo' })).toBeVisible();
  await page.getByRole('tab', { name: 'Cart' }).click();
  await tap(page, 'See my order');
  await tap(page, 'Pay UGX 242,000 with MTN MoMo');
  await expect(page.getByText('Waiting for the payer to approve the payment')).toBeVisible();
  // In view at once: beside the shorter "Paid", which follows soon, there is room anyway.
  await expect(page.getByRole('button', { name: 'Refresh' })).toBeInViewport({ ratio: 1, timeout: 1000 });
  await expect(page.getByText("Marevo has confirmed this order's payment.")).toBeVisible({ timeout: 12_000 });
  expect(await world.requests(ORDER)).toHaveLength(1);

  // The seller has brought it to the pickup point.
  await world.skipTime(30);
  await tap(page, 'Refresh');
  await expect(orderPin(page)).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('whoever takes things out of the basket is not led down to the payment', async ({
    page,
    world,
    openGallery,
  }) => {
    const ask = await askAsMember(world, 'CUSTOMER');
    for (const listingId of ['used-phone', 'smartphone-128-gb-screen-replaced', 'phone-with-radio-and-torch']) {
      await ask('POST', '/consumer/c2c/basket', { listingId });
    }
    await openGallery('consumer/AppStack', { world: world.url, route: 'UsedCheckout', assisted: '' });
    await tap(page, 'Where will you collect?');
    await page
      .getByRole('dialog')
      .getByText(/Ntinda Pickup Point/)
      .click();
    const total = page.getByText(/^Total: UGX/);
    await expect(total).toBeInViewport();
    const before = await total.textContent();
    const first = page.getByRole('button', { name: /^Remove/ }).first();
    await first.click();
    await expect(total).not.toHaveText(before ?? '');
    // If the page scrolled, it would have done so by now.
    await page.waitForTimeout(600);
    await expect(first).toBeInViewport();
  });
});

test('a category is searched alone, and Back leads up through the categories', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MARKET').click();
  await page.getByRole('link', { name: 'Phones & Tablets' }).click();
  await tap(page, 'See all Phones & Tablets');
  const title = page.getByRole('heading', { name: 'Marevo Second Hand: Phones & Tablets' });
  await expect(title).toBeVisible();
  await page.getByTestId('used-search').last().fill('brake pads');
  await page.getByTestId('used-search').last().press('Enter');
  await expect(page.getByText('Only in Phones & Tablets.')).toBeVisible();
  await tap(page, 'Search all categories');
  await expect(page.getByText('Only in Phones & Tablets.')).toBeHidden();
  const back = () => page.getByTestId('screen-back').last().click();
  await back();
  await expect(title).toBeVisible();
  await back();
  await expect(page.getByRole('button', { name: 'See all Phones & Tablets' })).toBeVisible();
  await back();
  await expect(page.getByText('Second Hand categories')).toBeVisible();
});

test('a purchase whose answer was lost is made once', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'Used', assisted: '' });
  await choose(page, 'phone', 'Android phone, 64 GB, one year old');
  await world.loseAnswer(ORDER);
  await tap(page, 'Continue to payment');
  // Although the phone has left the basket, the app sends the same order again, to get the answer with the PIN.
  await expect(page.getByRole('heading', { name: 'Second-hand order' })).toBeVisible();

  const [first, ...others] = await world.requests(ORDER);
  expect(others.map(({ body }) => body)).toEqual([first?.body]);
  const number = (await page.getByText(/^Order #/).innerText()).slice(-8);
  await page.getByRole('link', { name: 'My orders' }).click();
  await expect(page.getByRole('link', { name: new RegExp(`^Order ${number}`, 'i') })).toHaveCount(1);
});

test('a sofa follows "Deliver here" to another place, and to another town', async ({ page, world, openGallery }) => {
  const ask = await askAsMember(world, 'CUSTOMER');
  const village = { label: 'Village', latitude: 2.77, longitude: 32.3, wardId: idOf('pece') };
  await ask('POST', '/consumer/saved-locations', village);
  const params = JSON.stringify({ listingId: 'used-sofa' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'UsedListing', params, assisted: '' });
  await tap(page, 'Buy');
  await expect(page.getByText('Collect in Kampala')).toBeVisible();
  const deliverTo = async (place: string) => {
    await tap(page, 'My places');
    const card = page.getByTestId(/^saved-location-/).filter({ hasText: place });
    await card.getByRole('button', { name: 'Deliver here' }).click();
    await expect(card.getByText('Selected')).toBeVisible();
    // Until all is saved, "Back" does nothing.
    await expect(page.getByRole('button', { name: 'Add a place' })).toBeEnabled();
    await page.getByRole('link', { name: 'Back', exact: true }).click();
  };
  await tap(page, 'Deliver to my location');
  await deliverTo('Work');
  await expect(page.getByRole('button', { name: 'Delivery location' })).toContainText('Work');
  await expect(page.getByText(/^Total: UGX/)).toBeVisible();

  // Nobody brings the sofa to Gulu.
  await deliverTo('Village');
  await expect(page.getByText('Collect in Gulu')).toBeVisible();
  await tap(page, 'Where will you collect?');
  await page
    .getByRole('dialog')
    .getByText(/Gulu Pickup Point/)
    .click();
  await tap(page, 'Continue to payment');
  await expect(page.getByRole('heading', { name: 'Second-hand order' })).toBeVisible();
  const [order] = await world.requests(ORDER);
  expect(order?.body).toMatchObject({ deliveryMethod: 'PUDO', destinationStationId: 'pudo-gulu' });
});

test('a customer asks the seller of a part once, and blocks them', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ listingId: 'used-brake-pads' });
  await page.clock.install();
  await openGallery('consumer/AppStack', { world: world.url, route: 'UsedListing', params });
  await tap(page, 'Ask seller about this part');
  await tap(page, 'Will it fit?');
  const messages = { method: 'POST', path: '/consumer/c2c/chats/*/messages' };
  await world.loseAnswer(messages);
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick();
  await expect(page.getByText('Can you help me check if this is the right part?')).toBeVisible();
  await expect(page.getByLabel('Message', { exact: true })).toHaveValue('');
  expect(await world.requests(messages)).toHaveLength(1);

  await world.writeMessage({ from: 'Ivan Mukasa', text: 'Which car is it for?' });
  await page.clock.fastForward(NEXT_READ_MS);
  await expect(page.getByText('Which car is it for?')).toBeVisible();
  await tap(page, 'More options');
  await tap(page, 'Block this person');
  await tap(page, 'Yes, block');
  await tap(page, 'Close options');
  await expect(page.getByText('You blocked this person.')).toBeVisible();
  await expect(page.getByLabel('Message', { exact: true })).toBeHidden();
});
