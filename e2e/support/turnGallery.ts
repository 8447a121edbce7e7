/*
 * Merges the given entries into the query of the open page and waits until the gallery shows some
 * text.
 */
import { expect, type Page } from '@playwright/test';

/** Changes the gallery's address without loading it again. */
export async function turnGallery(page: Page, change: Record<string, string>) {
  await page.evaluate((entries) => {
    const query = new URLSearchParams(window.location.search);
    for (const [key, value] of entries) query.set(key, value);
    window.history.replaceState(null, '', `?${query}`);
    // `replaceState` fires no `popstate` by itself, so listeners would miss the new query.
    window.dispatchEvent(new PopStateEvent('popstate'));
    return new Promise(requestAnimationFrame);
  }, Object.entries(change));
  await expect(page.locator('#root')).toHaveText(/\S/);
}
