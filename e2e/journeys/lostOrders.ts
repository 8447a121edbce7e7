import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';
import type { World } from '../support/World';

test.use({ situation: 'two customers' });

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();
const openNewestOrder = (page: Page) =>
  page
    .getByRole('link', { name: /^Order / })
    .first()
    .click();

const purchase = { method: 'POST', path: '/consumer/c2c/checkout' };

/** Chooses a used phone and where to collect it, up to the payment. */
async function chooseUsedPhone(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MARKET').click();
  await page.getByRole('link', { name: 'Phones & Tablets' }).click();
  await tap(page, 'See all Phones & Tablets');
  await page.getByRole('link', { name: 'Android phone, 64 GB, one year old' }).click();
  await tap(page, 'Buy');
  await tap(page, 'Where will you collect?');
  await page.getByRole('dialog').getByText('Ntinda Pickup Point').click();
  await expect(page.getByText(/^Total: UGX\s/)).toBeVisible();
}

/** Orders the phone, but the answer is lost. Nor can the checkout read whether the phone has left the basket. */
async function loseOrder(page: Page, world: World) {
  await chooseUsedPhone(page);
  await world.loseAnswer(purchase);
  await world.refuse({ path: '/consumer/c2c/basket', status: 503, times: 50 });
  await tap(page, 'Continue to payment');
  await expect(page.getByRole('button', { name: 'Check and retry purchase' })).toBeInViewport();
}

/** Pays for the newest order and waits until it can be collected: then its PIN has to be there. */
async function collectNewestOrder(page: Page, world: World) {
  await openNewestOrder(page);
  await tap(page, /^Pay UGX\s.* MTN MoMo/);
  await expect(page.getByText("Marevo has confirmed this order's payment.")).toBeVisible({ timeout: 12_000 });
  await world.skipTime(30);
  await tap(page, 'Refresh');
  await expect(page.getByLabel(/^Collection PIN( \d){4}$/)).toBeVisible();
  const [first, ...others] = await world.requests(purchase);
  expect(others.map(({ body }) => body)).toEqual([first?.body]);
}

test('a used phone whose order got no answer is collected with its PIN, however the agent comes to the order', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await openSignedIn();
  await loseOrder(page, world);
  await tap(page, 'My orders');
  await expect(page.getByRole('heading', { name: 'My orders' })).toBeVisible();

  await world.heal();
  await collectNewestOrder(page, world);
});

test('a used phone whose order got no answer before the app ended is collected with its PIN', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  await openSignedIn();
  await loseOrder(page, world);

  await world.heal();
  await page.reload();
  await shopFor(page, 'Amina Nansubuga');
  await tap(page, 'Open Orders');
  await collectNewestOrder(page, world);
});

test('food whose order got no answer before the app ended is received with its PIN', async ({
  page,
  openSignedIn,
  world,
}) => {
  test.slow();
  const order = { method: 'POST', path: '/consumer/checkout' };
  await openSignedIn();
  await world.fillCart({ rolex: 2 });
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await world.loseAnswer(order);
  await tap(page, 'Continue to payment');
  await expect(page.getByText('Did your food order go through?')).toBeVisible();

  await page.reload();
  await shopFor(page, 'Amina Nansubuga');
  await tap(page, 'Open Orders');
  await openNewestOrder(page);
  await tap(page, 'MTN Mobile Money');
  await tap(page, /^Pay UGX/);
  await expect(page.getByText('Waiting for restaurant to accept')).toBeVisible({ timeout: 12_000 });
  for (let stage = 0; stage < 4; stage++) await world.advanceOrder();
  await tap(page, 'Refresh status');
  await tap(page, 'Show my PIN');
  await expect(page.getByLabel(/^Handover PIN( \d){4}$/)).toBeVisible();
  expect(await world.requests(order)).toHaveLength(1);
});
