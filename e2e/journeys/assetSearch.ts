import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** From the shop's Home to the search for vehicles, and its results. */
async function searchVehicles(page: Page, words: string) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByTestId('motors-home-vehicles').click();
  await page.getByTestId('asset-search-words').fill(words);
  await press(page, 'Search');
}

test('the agent finds a vehicle that the customer can pay', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await searchVehicles(page, 'Toyota');
  await expect(page.getByText(/^Vehicles for sale · \d+ found$/)).toBeInViewport();
  await expect(page.getByTestId('asset-card-toyota-premio-2008')).toContainText('UGX 25,000,000');

  await press(page, 'Price & location');
  await press(page, '15m UGX');
  await page.getByLabel('Or enter maximum price (UGX)').click();
  await page.keyboard.type('UGX 16,000,000/=');
  await expect(page.getByText('Tap Search to apply your changes.')).toBeVisible();
  await press(page, 'Show vehicles');
  await expect(page.getByText('Up to UGX 16,000,000')).toBeVisible();
  await expect(page.getByText(/^Vehicles for sale · \d+ found$/)).toBeInViewport();
  await expect(page.getByTestId('asset-card-toyota-premio-2008')).toBeHidden();

  await page.getByTestId('asset-search-words').fill('Ferrari');
  await press(page, 'Search');
  await world.loseAnswer({ method: 'POST', path: '/consumer/assets/searches' });
  await press(page, 'Tell me when one is available');
  await expect(page.getByText(/^Saved\. Marevo tells the customer/)).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '/consumer/assets/searches' })).toHaveLength(1);
});

test('the agent compares three vehicles', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await searchVehicles(page, 'Toyota');
  await press(page, 'Compare vehicles');
  for (const id of ['toyota-premio-2008', 'toyota-corolla-2004', 'toyota-wish-2007']) {
    await page.getByTestId(`asset-card-${id}`).click();
  }
  await press(page, 'Compare 3 vehicles');
  const line = (label: string) => page.getByTestId(`compared-${label}`);
  await expect(line('listings').getByRole('button', { name: /^See vehicle/ })).toHaveCount(3);
  await expect(line('Asking price')).toHaveText('Asking priceUGX 25,000,000UGX 13,500,000UGX 14,800,000');
  await expect(line('Mileage')).toHaveText('Mileage118,000 km186,000 km142,000 km');
  await expect(line('Seller authority check')).toHaveText('Seller authority checkCheck passedNot checkedNot checked');

  // The way back leads to the same results, with the choices kept.
  await page.getByTestId('screen-back').last().click();
  await expect(page.getByRole('button', { name: 'Compare 3 vehicles' })).toBeVisible();
});

test('what the agent has searched for in all of Marevo is in sight in its own market', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByLabel('Search Marevo').fill('land in Wakiso');
  await page.keyboard.press('Enter');
  await press(page, 'See all in Marevo Property');
  const plot = page.getByTestId('property-card-plot-entebbe');
  await expect(plot.getByText('UGX 95,000,000')).toBeInViewport();

  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByLabel('Search Marevo').fill('chicken');
  await page.keyboard.press('Enter');
  await press(page, 'See all in Marevo Restaurant');
  await expect(page.getByTestId('restaurants').getByText('Usual price UGX 25,000')).toBeInViewport();
});

test('the agent looks for a house, and for a part', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-PROPERTY').click();
  await press(page, 'Houses');
  await expect(page.getByText(/^Houses · \d+ found$/)).toBeInViewport();
  await expect(page.getByTestId('property-card-house-ntinda')).toBeVisible();

  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByTestId('motors-home-parts').click();
  await page.getByLabel('What part do you need?').fill('brake pads');
  await press(page, 'Find parts');
  await expect(page.getByText('Front brake pads for saloon cars')).toBeVisible();
  await expect(page.getByText('Brake pads, never fitted')).toBeVisible();
  await expect(page.getByText('Engine oil 4 litres')).toBeHidden();
});
