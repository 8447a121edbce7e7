import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const back = (page: Page) => page.getByTestId('screen-back').last().click();

/** Opens the Premio as an agent finds it for a customer. */
async function openPremio(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByTestId('motors-home-vehicles').click();
  await page.getByTestId('asset-search-words').fill('Premio');
  await press(page, 'Search');
  await page.getByTestId('asset-card-toyota-premio-2008').click();
  await expect(page.getByText('UGX 25,000,000').last()).toBeInViewport();
}

test('the agent asks the seller of a vehicle, and arranges a test drive', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await openPremio(page);
  await press(page, 'Chat with seller');
  await press(page, 'Still for sale?');
  await world.loseAnswer({ method: 'POST', path: '*/contact' });
  await press(page, 'Send question');
  await expect(page.getByText('Check your connection and try again.')).toBeInViewport();
  await press(page, 'Send question');
  const conversation = page.getByTestId('lead-messages');
  await expect(conversation.getByText('Is this vehicle still available?')).toHaveCount(1);
  const questions = await world.requests({ method: 'POST', path: '*/contact' });
  expect(new Set(questions.map(({ body }) => (body as { request_id: string }).request_id)).size).toBe(1);

  await press(page, 'Back');
  await expect(page.getByLabel('Your question')).toHaveValue('');
  await press(page, 'See vehicle');
  await press(page, 'Test drive');
  await press(page, 'Tomorrow');
  await press(page, '10:00 AM');
  await world.loseAnswer({ method: 'POST', path: '*/appointments' });
  await page.getByRole('button', { name: 'Send test drive request' }).dblclick();
  await expect(page.getByRole('heading', { name: 'My visits' })).toBeVisible();
  await back(page);
  await expect(page.getByText('Request sent. The seller must confirm the time.')).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '*/appointments' })).toHaveLength(1);
});

test('Back leads to the vehicle after a comparison and a visit, and from there to the search', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  await openPremio(page);
  const listing = page.getByRole('button', { name: 'Chat with seller' });
  await press(page, 'Other actions');
  await press(page, 'Compare vehicles');
  await expect(page.getByRole('button', { name: /^Remove Toyota Premio/ })).toBeVisible();
  await back(page);
  await expect(listing).toBeVisible();
  await press(page, 'See vehicle');
  await press(page, 'Test drive');
  await press(page, 'Tomorrow');
  await press(page, '10:00 AM');
  await press(page, 'Send test drive request');
  await expect(page.getByRole('heading', { name: 'My visits' })).toBeVisible();
  await back(page);
  await expect(listing).toBeVisible();
  await back(page);
  await expect(page.getByTestId('asset-search-words')).toHaveValue('Premio');
  await expect(page.getByTestId('asset-card-toyota-premio-2008')).toBeVisible();
});

test('a vehicle can be bought again after one read when the connection is back', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await openPremio(page);
  const warning = page.getByText(/^Details may be out of date/);
  await press(page, 'Chat with seller');
  await page.getByLabel('Your question').fill('Which colour is it?');

  await page.context().setOffline(true);
  await expect(warning).toBeVisible();
  for (const name of ['Close chat question', 'See vehicle', 'Make an offer', 'Send question', 'Save vehicle'])
    await expect(page.getByRole('button', { name })).toBeDisabled();

  await page.context().setOffline(false);
  await expect(page.getByRole('button', { name: 'Send question' })).toBeEnabled();
  await expect(warning).toBeHidden();
  await expect(page.getByLabel('Your question')).toHaveValue('Which colour is it?');
});

test('the agent looks at a house, and asks to see it', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-PROPERTY').click();
  await press(page, 'Houses');
  await page.getByTestId('property-card-house-ntinda').click();
  await press(page, 'Check before you buy');
  await expect(page.getByText('Keep property purchase payments on Marevo.', { exact: false })).toBeInViewport();

  await press(page, 'See the property');
  await press(page, 'Another date');
  const date = page.getByLabel('Date (YYYY-MM-DD)');
  await date.click();
  await page.keyboard.type('2031-05-20');
  await expect(date).toHaveValue('2031-05-20');
  await press(page, 'Use quick dates');
  await press(page, 'Tomorrow');
  await world.refuse({ method: 'POST', path: '*/appointments', status: 409, body: { error: 'This time is taken.' } });
  await press(page, 'Request property viewing');
  await expect(page.getByText('This time is taken.')).toBeInViewport();
  await press(page, 'Check my visits before retrying');
  await expect(page.getByRole('heading', { name: 'My visits' })).toBeVisible();
  await back(page);
  await press(page, 'Request property viewing');
  await expect(page.getByRole('heading', { name: 'My visits' })).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/appointments' })).toHaveLength(2);
});
