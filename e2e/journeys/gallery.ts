import { expect, test } from '../support/test';

const THEMES = ['pudoPartners', 'customer', 'merchants', 'operations', 'deliveryPartners'];

test('the gallery shows a control under each of the five themes', async ({ page, openGallery }) => {
  await openGallery('controls/ThemedText');
  const seen = new Set<string>();
  for (const theme of THEMES) {
    await page.getByRole('radio', { name: theme }).click();
    await expect(page.getByRole('radio', { name: theme })).toBeChecked();
    seen.add(await page.getByText('The accent tone').evaluate((text) => getComputedStyle(text).color));
  }
  // Teal on light, coral on light, coral on dark.
  expect(seen.size).toBe(3);
});

test('a part that throws is replaced, and "Try again" brings it back', async ({ page, openGallery }) => {
  await openGallery('states/ErrorBoundary');
  await page.getByRole('button', { name: 'Break it' }).first().click();
  await expect(page.getByText('This screen stopped working')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('This screen stopped working')).toBeHidden();
});
