import type { Locator, Page } from '@playwright/test';
import { askAsMember } from '../support/askAsMember';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

/** Taps a button that takes a row away, and returns the button that a second tap would meet right after that. */
async function secondTap(page: Page, button: Locator, rows: string): Promise<string | undefined> {
  const place = await button.boundingBox();
  if (!place) throw new Error('The button is out of sight.');
  const met = page.evaluate(
    ({ x, y, rows }) =>
      new Promise<string | undefined>((resolve) => {
        const count = () => document.querySelectorAll(rows).length;
        const before = count();
        const watcher = new MutationObserver(() => {
          if (count() === before) return;
          watcher.disconnect();
          resolve(document.elementFromPoint(x, y)?.closest<HTMLElement>('[role=button]')?.textContent ?? undefined);
        });
        watcher.observe(document.body, { childList: true, subtree: true });
      }),
    { x: place.x + place.width / 2, y: place.y + place.height / 2, rows },
  );
  await button.click();
  return met;
}

test('a second "Remove" in the cart takes nothing else away', async ({ page, world, openSignedIn }) => {
  await world.fillCart({ 'sugar-1-kg--kasozi': 2, 'super-rice-5-kg--kasozi': 2, 'maize-flour-2-kg--kasozi': 2 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  const first = page.getByRole('button', { name: /^Remove / }).first();
  expect(await secondTap(page, first, '[data-testid^=cart-remove]')).toBeUndefined();
});

test.describe(() => {
  test.use({ situation: 'stock to buy' });

  test('a second "Remove" of the last delivery place does not fill in another one', async ({
    page,
    world,
    openGallery,
  }) => {
    const ask = await askAsMember(world);
    const place = { label: 'Market stall', address: 'Beside the taxi park', latitude: 0.33, longitude: 32.57 };
    await ask('POST', '/merchants/wholesale/delivery-locations', place);
    const params = JSON.stringify({ buyTab: 'orders' });
    await openGallery('merchants/WholesaleStack', { world: world.url, route: 'Wholesale', params, assisted: '' });
    await page.getByRole('button', { name: 'Delivery settings' }).click();
    const last = page.getByRole('button', { name: 'Remove Market stall' });
    expect(await secondTap(page, last, '[aria-label^="Remove "]')).toBeUndefined();
  });
});
