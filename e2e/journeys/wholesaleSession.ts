import type { Page } from '@playwright/test';
import { buyFor } from '../support/buyFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const WHOLESALE = '/agents/wholesale-discovery/*';

/** The shop tab, with nothing looked for yet. */
async function expectFreshStart(page: Page) {
  await expect(page.getByLabel('What do you want to buy?')).toHaveValue('');
  await expect(page.getByRole('button', { name: 'Food & Groceries' })).toBeVisible();
}

test('nothing of one business shows or is sent for the next', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  await page.getByLabel('What do you want to buy?').fill('sugar');
  await expect(page.getByText('Goods found')).toBeVisible();
  await page.getByRole('button', { name: 'Clear search' }).click();
  await page.getByRole('button', { name: 'Find shops' }).click();
  await page.getByTestId('wholesaler-search').fill('owino');
  await page.getByRole('button', { name: 'See goods in this shop' }).click();

  // The agent leaves while an answer is on its way.
  await world.answerLate({ method: 'GET', path: '*/catalogue', ms: 1500 });
  await page.getByLabel('Find goods in this shop').fill('rice');
  await expect(page.getByText('Finding goods…')).toBeVisible();
  await page.getByRole('button', { name: 'Back to Agent' }).first().dblclick();

  await buyFor(page, 'Charles Okot');
  await expectFreshStart(page);
  await page.getByRole('button', { name: 'My orders' }).click();
  await expect(page.getByText(/^No stock orders yet\./)).toBeVisible();
  await expect(page.getByText(/Amina|Owino/)).toHaveCount(0);

  const contexts = (await world.requests({ path: WHOLESALE })).map(({ headers }) => headers['x-marevo-assistance']);
  const changes = contexts.filter((context, index) => context !== contexts[index - 1]);
  // None is used again after the next one: the customer's page has contexts of its own, before and after the shop.
  expect(changes).toHaveLength(new Set(contexts).size);
});

test('the time may end in the middle of a call', async ({ page, world, openSignedIn }) => {
  await world.endContext(15);
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  await page.getByRole('button', { name: 'My orders' }).click();
  await page.getByRole('button', { name: 'Delivery settings' }).click();
  await page.getByRole('button', { name: 'Use my business place' }).click();
  await world.answerLate({ method: 'POST', path: '*/delivery-locations', ms: 15_000 });
  await page.getByTestId('add-delivery-location').click();

  await expect(page.getByRole('tab', { name: 'Customers' })).toBeVisible({ timeout: 25_000 });
  await expect(page.getByText('Buying stock for Amina Nansubuga')).toHaveCount(0);
  await world.endContext(3600);
  await buyFor(page, 'Amina Nansubuga');
  await expectFreshStart(page);
  expect(await world.requests({ method: 'POST', path: '*/delivery-locations' })).toHaveLength(1);
});
