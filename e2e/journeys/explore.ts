import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const PHOTO = {
  name: 'bucket.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
};

async function choosePhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose a photo' }).click();
  await (await chooser).setFiles(PHOTO);
}

test('a photo names what to search for, also while an earlier one still waits', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await world.keepSilent({ path: '/consumer/assistant/visual-search' });
  await page.getByTestId('home-photo-search').click();
  await choosePhoto(page);
  await expect(page.getByText('Looking at your photo…')).toBeVisible();
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await page.getByTestId('home-photo-search').click();
  await choosePhoto(page);
  await expect(page.getByText('Is this what you want? red bucket')).toBeVisible();
  await page.screenshot({ path: '/tmp/w/shots/photo.png' });
  await page.getByRole('button', { name: 'Find this item' }).click();
  await expect(page.getByTestId('home-screen')).toBeHidden();
});
