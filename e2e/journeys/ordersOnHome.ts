import { expect, test } from '../support/test';

test.use({ situation: 'agent with customers and orders', viewport: { width: 360, height: 640 } });

test('an order opens in its customer’s shop, which leads back to the same news', async ({ page, openSignedIn }) => {
  await openSignedIn();
  const news = page.getByRole('link', { name: /^Hassan Kiggundu · MRV-104203/ });
  await expect(page.getByText('Order updates')).toBeVisible();
  await page.mouse.move(180, 300);
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(news).toBeInViewport({ ratio: 1, timeout: 300 });
  }).toPass();
  await news.click();
  await expect(page.getByText('Shopping for Hassan Kiggundu')).toBeVisible();
  await expect(page.getByText(/^MRV-104203/)).toBeVisible();
  await page.getByRole('button', { name: 'Back to Agent' }).click();
  await expect(news).toBeInViewport({ ratio: 1 });
});

test('a tap on news that has just moved under the finger opens nothing', async ({ page, world, openSignedIn }) => {
  await page.clock.install();
  await openSignedIn();
  const first = page.getByRole('link', { name: /MRV-/ }).first();
  await expect(first).toHaveAccessibleName(/^Esther Nabirye/);
  await first.evaluate((one) => one.scrollIntoView({ block: 'center' }));
  await page.clock.runFor(2000);
  const { x = 0, y = 0 } = (await first.boundingBox()) ?? {};

  await world.updateOrder({ number: 'MRV-104224', state: 'SUBSTITUTION_OFFERED' });
  // The news is read again, and nobody has time to see what has come.
  await page.clock.pauseAt(Date.now() + 60_000);
  await expect(async () => {
    await page.clock.runFor(20);
    await expect(first).toHaveAccessibleName(/^Amina Nansubuga/, { timeout: 100 });
  }).toPass();
  await page.mouse.click(x + 40, y + 20);
  await page.clock.resume();
  await page.getByRole('link', { name: /^Esther Nabirye/ }).click();
  await expect(page.getByText('Shopping for Esther Nabirye')).toBeVisible();
});
