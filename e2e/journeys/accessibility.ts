import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const PAGES = join(__dirname, '../../gallery/pages');
const THEMES = ['pudoPartnersTheme', 'customerTheme'];

/** Texts that people with weak eyes can read, and names that a screen reader can say. */
const RULES = [
  'color-contrast',
  'aria-command-name',
  'aria-dialog-name',
  'aria-input-field-name',
  'aria-progressbar-name',
  'aria-tab-name',
  'aria-toggle-field-name',
  'button-name',
  'image-alt',
  'label',
  'link-name',
  'role-img-alt',
];

interface Axe {
  run: (options: { runOnly: string[] }) => Promise<{
    violations: { id: string; nodes: { html: string; any: { message: string }[] }[] }[];
  }>;
}

// High enough for each page: what is scrolled out of sight is not looked at.
test.use({ viewport: { width: 412, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

const pagesOf = (room: string) => readdirSync(join(PAGES, room)).map((file) => `${room}/${file.replace('.tsx', '')}`);

for (const room of readdirSync(PAGES)) {
  test(`the controls of "${room}" can be read and named`, async ({ page, openGallery }) => {
    test.slow();
    await openGallery('');
    await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
    const faults: string[] = [];
    for (const name of pagesOf(room)) {
      await turnTo(page, { page: name });
      // Samples that load their content show it by then.
      await page.waitForTimeout(300);
      for (const theme of THEMES) {
        await turnTo(page, { theme });
        for (const fault of await faultsOf(page)) faults.push(`${name}, ${theme}: ${fault}`);
      }
    }
    expect(faults).toEqual([]);
  });

  test(`amounts in "${room}" stay whole with letters twice as large`, async ({ page, openGallery }) => {
    test.slow();
    await page.setViewportSize({ width: 360, height: 3000 });
    await openGallery('', { textScale: '2' });
    const faults: string[] = [];
    for (const name of pagesOf(room)) {
      await turnTo(page, { page: name });
      await page.waitForTimeout(300);
      for (const text of await brokenAmounts(page)) faults.push(`${name}: ${text}`);
    }
    expect(faults).toEqual([]);
  });
}

/** Changes the address without loading the gallery again. */
async function turnTo(page: Page, change: Record<string, string>) {
  await page.evaluate((entries) => {
    const query = new URLSearchParams(window.location.search);
    for (const [key, value] of entries) query.set(key, value);
    window.history.replaceState(null, '', `?${query}`);
    window.dispatchEvent(new PopStateEvent('popstate'));
    return new Promise(requestAnimationFrame);
  }, Object.entries(change));
  await expect(page.locator('#root')).toHaveText(/\S/);
}

/** An amount that goes on in the next line reads as another amount. */
const brokenAmounts = (page: Page) =>
  page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const broken: string[] = [];
    for (let node = texts.nextNode(); node; node = texts.nextNode()) {
      const text = node.textContent ?? '';
      for (const { 0: amount, index } of text.matchAll(/\d[\d,.]{3,}\d/g)) {
        const range = document.createRange();
        range.setStart(node, index);
        range.setEnd(node, index + amount.length);
        if (new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1) broken.push(text);
      }
    }
    return broken;
  });

const faultsOf = (page: Page) =>
  page.evaluate(async (runOnly) => {
    const { violations } = await (window as unknown as { axe: Axe }).axe.run({ runOnly });
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${any[0]?.message} ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    );
  }, RULES);
