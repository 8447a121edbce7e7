import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

const PHOTO = join(__dirname, '../../consumer/src/assets/asset-discovery-photos/motors-discovery-motorcycle.jpg');

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function choosePhoto(page: Page, of: string) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, `Choose photo: ${of}`);
  await (await chooser).setFiles(PHOTO);
}

async function sellVehicle(page: Page) {
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByTestId('motors-home-sell').click();
}

test('the agent lists a car for a customer, and Marevo lets it go on sale', async ({ page, openSignedIn, world }) => {
  test.slow();
  await openSignedIn();
  await sellVehicle(page);
  await press(page, 'Car');
  await press(page, 'Yes, it is mine');
  await page.getByRole('button', { name: 'Start with photos' }).dblclick();
  await expect(page.getByText('Step 1 of 6: Photos')).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '*/selling/listings' })).toHaveLength(1);

  await page.setViewportSize({ width: 360, height: 640 });
  await page.getByRole('button', { name: 'Remove listing' }).scrollIntoViewIfNeeded();
  await world.loseAnswer({ method: 'POST', path: '*/media' });
  await choosePhoto(page, 'Front');
  await expect(page.getByText('Front · added')).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '*/media' })).toHaveLength(1);
  await press(page, 'Next: vehicle details');

  await page.getByLabel('Vehicle brand').fill('Toyota');
  await page.getByLabel('Model').fill('Ipsum');
  await page.getByLabel('Year made').fill('2003');
  await press(page, 'Petrol: Fuel');
  await press(page, 'Automatic: Gearbox');
  await press(page, 'Save and continue');

  await expect(page.getByText('How is your vehicle?')).toBeInViewport();
  await press(page, 'Good: Condition');
  await press(page, 'Used in Uganda: Where was it used?');
  await page.getByLabel('Number on the mileage display').fill('161000');
  await page.context().setOffline(true);
  await expect(page.getByText('Your saved draft is kept on Marevo.', { exact: false })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save and continue' })).toBeDisabled();
  await press(page, 'Kilometres: What does the display measure?');
  await page.context().setOffline(false);
  await expect(page.getByRole('button', { name: 'Save and continue' })).toBeEnabled();
  await expect(page.getByLabel('Number on the mileage display')).toHaveValue('161000');
  await press(page, 'Back to Agent');
  await press(page, 'Cancel');
  await press(page, 'Save and continue');

  await page.getByLabel('Price (UGX)').fill('UGX 12,500,000.00');
  await expect(page.getByText('UGX 12,500,000', { exact: true })).toBeVisible();
  await page.getByLabel('District or city').fill('Jinja');
  await press(page, 'Save and continue');

  await press(page, 'Yes: Do you have the logbook?');
  await press(page, 'No: Is money still owed on it?');
  await press(page, 'Save answers');
  await expect(page.getByText('logbook · required')).toBeVisible();
  await choosePhoto(page, 'logbook');
  await expect(page.getByText('Document submitted', { exact: false })).toBeVisible();
  await press(page, 'Review listing');

  await press(page, 'The details and photos are true');
  await press(page, 'I have the right to sell it');
  await press(page, 'Ask Marevo to check');
  await expect(page.getByText('Draft saved. Marevo Support review requested; not on sale.')).toBeInViewport();
  await expect(page.getByText('Draft — finish listing').last()).toBeInViewport();

  await world.reviewListing();
  await press(page, 'Review');
  await press(page, 'The details and photos are true');
  await press(page, 'I have the right to sell it');
  await press(page, 'Put approved listing on sale');
  await expect(page.getByRole('button', { name: 'Still available' })).toBeInViewport();
});

test('what is typed of a listing is not left behind by mistake', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await sellVehicle(page);
  await press(page, 'My vehicles');
  await press(page, 'Continue listing: Toyota Ist');
  await page.getByLabel('Year made').fill('2004');
  for (const way of [page.getByTestId('screen-back').last(), page.getByTestId('tab-home')]) {
    await way.click();
    await expect(page.getByText('Leave without saving?')).toBeVisible();
    await press(page, 'Cancel');
    await expect(page.getByLabel('Year made')).toHaveValue('2004');
  }
  await press(page, 'Back to Agent');
  await press(page, 'Leave');
  await expect(page.getByRole('button', { name: 'Shop for customer' })).toBeVisible();
  expect(await world.requests({ method: 'PATCH' })).toHaveLength(0);
});
