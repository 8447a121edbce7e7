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

test('a table shows cards at 639 px and columns at 640 px, and sorts', async ({ page, openGallery }) => {
  await page.setViewportSize({ width: 800, height: 915 });
  await openGallery('controls/Table');
  const wide = page.getByTestId('table-640');
  await expect(page.getByTestId('table-639').getByRole('button', { name: 'Amount' })).toHaveCount(0);

  const amounts = async () => (await wide.getByText(/^UGX/).allTextContents()).map((text) => text.replace(/\s/g, ' '));
  await wide.getByRole('button', { name: 'Amount' }).click();
  expect(await amounts()).toEqual(['UGX 9,000', 'UGX 84,500', 'UGX 1,250,000']);
  await wide.getByRole('button', { name: 'Amount' }).click();
  expect(await amounts()).toEqual(['UGX 1,250,000', 'UGX 84,500', 'UGX 9,000']);
});

test('seven tabs offer the list of all', async ({ page, openGallery }) => {
  await openGallery('controls/Tabs');
  await page
    .getByRole('button', { name: /^All sections \(7\)/ })
    .first()
    .click();
  await page.getByRole('button', { name: /^Cancelled/ }).click();
  await expect(page.getByRole('tab', { name: /^Cancelled/ }).first()).toHaveAttribute('aria-selected', 'true');
});

test('the second tap of a double tap does not answer the dialog that the first one opened', async ({
  page,
  openGallery,
}) => {
  await openGallery('controls/Select');
  const city = page.getByRole('button', { name: 'City' }).first();
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await city.click();
  const option = page.getByRole('menuitem', { name: 'Kampala' });
  await option.click({ force: true });
  await expect(option).toBeVisible();
  await page.clock.runFor(500);
  await option.click();
  await expect(city).toHaveText('Kampala');
});

test('Enter opens the row of a list', async ({ page, openGallery }) => {
  await openGallery('controls/ListRow');
  await page.getByRole('link', { name: /^Orders/ }).press('Enter');
  await expect(page.getByText('Opened 1 times')).toBeVisible();
});

test('controls keep their place and height beside and above others', async ({ page, openGallery }) => {
  await openGallery('layout/Stack');
  const middle = async (text: string) => {
    const box = await page.getByText(text, { exact: true }).boundingBox();
    return Math.round((box?.y ?? 0) + (box?.height ?? 0) / 2);
  };
  expect(await middle('Beside a button')).toBe(await middle('Pay'));
  await openGallery('controls/SearchField');
  const field = await page.getByTestId('search-in-column').locator('..').boundingBox();
  expect(field?.height).toBe(44);
});

test('an amount stays on one line with letters twice as large, and grows again with its room', async ({
  page,
  openGallery,
}) => {
  await page.setViewportSize({ width: 360, height: 915 });
  await openGallery('controls/StatCard', { textScale: '2' });
  const amount = page.getByText('UGX 112,500,000').first();
  const figures = () =>
    amount.evaluate((text) => {
      const range = document.createRange();
      range.selectNodeContents(text);
      const room = text.parentElement as HTMLElement;
      return {
        lines: range.getClientRects().length,
        fits: text.clientWidth <= room.clientWidth,
        size: Number.parseFloat(getComputedStyle(text).fontSize),
      };
    });
  await expect.poll(figures).toMatchObject({ lines: 1, fits: true });
  expect((await figures()).size).toBeLessThan(60);
  await page.setViewportSize({ width: 800, height: 915 });
  await expect.poll(figures).toMatchObject({ lines: 1, fits: true, size: 60 });
});

test('the answer to a tap comes into view, also the same one again', async ({ page, openGallery }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openGallery('layout/AnswerAlert');
  const save = page.getByRole('button', { name: 'Save the shops' });
  for (const time of ['first', 'second']) {
    await save.click();
    await expect(page.getByText('Enter the name of the first shop.'), time).toBeInViewport();
    await expect(save, time).not.toBeInViewport();
  }
  await page.getByLabel('Shop 1', { exact: true }).fill('Owino Traders');
  await save.click();
  await expect(page.getByText('Saved.')).toBeInViewport({ ratio: 1 });
});
