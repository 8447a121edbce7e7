import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

test.use({ situation: 'nobody yet' });

const PHOTO = readFileSync('sandbox/pictures/parcel.jpg');

async function goOn(page: Page, to: string) {
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText(to)).toBeVisible();
}

test('a shop registers, from what it sells to the agreement', async ({ page, world, openGallery }) => {
  await openGallery('partners/ApplicantHome', { app: 'MERCHANT', world: world.url });
  await page.getByRole('button', { name: 'I own it' }).click();
  await goOn(page, 'Select at least one business activity.');
  await page.getByRole('button', { name: 'Retail' }).click();
  await page.getByLabel('Legal name').fill('Akello Ruth');
  await page.getByLabel('Operating name').fill('Ruth Groceries');
  await goOn(page, 'Step 2 of 5');
  await page.getByRole('button', { name: 'Food & Groceries' }).click();
  await goOn(page, 'Step 3 of 5');

  await page.getByText('Select…').click();
  await page.getByText('Kampala', { exact: true }).click();
  await page.getByText('Select…').click();
  await page.getByText('Ntinda', { exact: true }).click();
  await page.getByRole('button', { name: 'I am here' }).click();
  await page.getByRole('button', { name: 'Yes, this is the place' }).click();
  await goOn(page, 'Step 4 of 5');

  await page.getByRole('radio', { name: 'MTN Mobile Money' }).click();
  await page.getByLabel('Mobile money number').fill('0772000111');
  await page.getByRole('button', { name: 'Add payout account' }).click();
  await expect(page.getByText(/^MTN Mobile Money: /)).toBeVisible();
  await goOn(page, 'Step 5 of 5');

  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^Upload document/ }).click();
  await (await chooser).setFiles({ name: 'certificate.jpg', mimeType: 'image/jpeg', buffer: PHOTO });
  await expect(page.getByText('Uploaded')).toBeVisible();
  const accept = page.getByRole('button', { name: /^I have read and accept/ });
  await expect(accept).toBeDisabled();
  await page.getByRole('button', { name: 'Merchant Agreement', exact: true }).click();
  await accept.click();
  await expect(page.getByText('Agreement accepted')).toBeVisible();
  await page.getByRole('button', { name: 'Send to Marevo' }).click();
  await expect(page.getByText('Waiting for review')).toBeVisible();
});

test('nothing typed is lost by leaving at once, or by a lost answer', async ({ page, world, openGallery }) => {
  await openGallery('partners/ApplicantHome', { app: 'MERCHANT', world: world.url });
  await page.getByRole('button', { name: 'I own it' }).click();
  await page.getByRole('button', { name: 'Retail' }).click();
  const legalName = page.getByLabel('Legal name');
  await legalName.fill('Akello Ruth');
  await page.getByRole('tab', { name: 'Operations' }).click();
  await expect(page.getByText('Welcome to Operations')).toBeVisible();
  await page.getByRole('tab', { name: 'Merchants' }).click();
  await expect(legalName).toHaveValue('Akello Ruth');

  await world.loseAnswer({ method: 'PATCH', path: '/auth/marevo/applications/*' });
  await page.getByLabel('Operating name').fill('Ruth Groceries');
  await goOn(page, 'Step 2 of 5');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByLabel('Operating name')).toHaveValue('Ruth Groceries');
});
