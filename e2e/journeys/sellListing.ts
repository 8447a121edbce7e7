import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const PHOTO = readFileSync('sandbox/pictures/parcel.jpg');

async function addPhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose a photo' }).click();
  await (await chooser).setFiles({ name: 'phone.jpg', mimeType: 'image/jpeg', buffer: PHOTO });
}

test('a customer’s phone is listed beside the agent, with the network cut on the way', async ({
  page,
  world,
  openSignedIn,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByText('Sell something').click();
  await page.getByTestId('c2c-accept-start').click();
  await expect(page.getByText('1. Show your item')).toBeVisible();
  const next = page.getByRole('button', { name: 'Next' });
  await addPhoto(page);
  await expect(next).toBeDisabled();
  await addPhoto(page);
  await expect(page.getByText('2 of 8 photos')).toBeVisible();
  await next.click();

  await page.getByLabel('What are you selling?').fill('Samsung phone');
  await page.getByRole('button', { name: 'Phones & Tablets' }).click();
  await page.getByRole('button', { name: 'Smartphones', exact: true }).click();
  await page.getByRole('button', { name: 'Android Smartphones' }).click();
  await page.getByRole('button', { name: 'Used' }).click();
  await page.getByLabel('Describe the item').fill('Works well. Small scratch on the back.');
  await page.getByRole('button', { name: 'Yes' }).click();
  await next.click();

  await page.context().setOffline(true);
  await page.getByLabel('Price (UGX)').pressSequentially('100000.00');
  await expect(page.getByText('You receive: UGX 95,000')).toBeVisible();
  await next.click();
  await expect(page.getByText(/^You are offline\. Your unsaved changes stay here/)).toBeVisible();
  await page.context().setOffline(false);

  await page.getByRole('button', { name: 'Choose another pickup point' }).click();
  await page.getByRole('button', { name: 'Pickup point', exact: true }).click();
  await page.getByRole('menuitem', { name: /Wandegeya/ }).click();
  await page.getByRole('button', { name: 'Back: step 3' }).click();
  await page.getByRole('button', { name: 'Back: step 2' }).click();
  await expect(page.getByLabel('Describe the item')).toHaveValue('Works well. Small scratch on the back.');
  await page.getByRole('button', { name: 'Back: step 1' }).click();
  await expect(page.getByText('Not uploaded')).toHaveCount(2);
  for (let step = 1; step < 4; step++) await next.click();

  // The server makes the draft, but its answer is lost; then the answer to the first photo is lost, too.
  const create = { method: 'POST', path: '/consumer/selling/listings' };
  const upload = { method: 'POST', path: '/consumer/selling/listings/*/photos' };
  await world.loseAnswer(create);
  await world.loseAnswer(upload);
  const ask = page.getByRole('button', { name: 'Ask Marevo to check' });
  await ask.dblclick();
  await expect(page.getByText(/Unsaved changes and photos are kept on this screen/)).toBeVisible();
  await ask.click();
  await expect(page.getByText(/^Draft saved\. Marevo Support will check/)).toBeVisible();
  expect(await world.requests(create)).toHaveLength(2);
  expect(await world.requests(upload)).toHaveLength(2);

  await page.getByRole('button', { name: 'My items' }).click();
  await expect(page.getByRole('button', { name: 'Open Samsung phone' })).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Open Samsung phone' })).toBeInViewport();
  await expect(page.getByText('Not published')).toBeVisible();

  await page.getByRole('button', { name: /^Finish selling/ }).click();
  await expect(page.getByRole('button', { name: 'Put approved item on sale' })).toBeInViewport({ ratio: 1 });
});

test('a half-made listing is not left by accident', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByText('Sell something').click();
  await page.getByTestId('c2c-accept-start').click();
  await addPhoto(page);
  for (const way of [
    page.getByRole('button', { name: 'Back', exact: true }),
    page.getByRole('tab', { name: 'Home' }),
  ]) {
    await way.click();
    await expect(page.getByText('Leave without saving?')).toBeVisible();
    await page.getByRole('button', { name: 'Cancel' }).click();
  }
  await expect(page.getByText('Not uploaded')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByTestId('c2c-sell')).toBeVisible();
});
