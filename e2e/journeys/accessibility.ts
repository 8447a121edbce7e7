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

for (const room of readdirSync(PAGES)) {
  test(`the controls of "${room}" can be read and named`, async ({ page, openGallery }) => {
    test.slow();
    await openGallery('');
    await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
    const faults: string[] = [];
    for (const file of readdirSync(join(PAGES, room))) {
      const name = `${room}/${file.replace('.tsx', '')}`;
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

const faultsOf = (page: Page) =>
  page.evaluate(async (runOnly) => {
    const { violations } = await (window as unknown as { axe: Axe }).axe.run({ runOnly });
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${any[0]?.message} ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    );
  }, RULES);
