import type { Page } from '@playwright/test';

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

/** Loads axe-core. Call it once for each page load, before the first look. */
export const loadAxe = (page: Page) => page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });

/** What axe-core finds on the page as it stands. */
export const axeFaults = (page: Page) =>
  page.evaluate(async (runOnly) => {
    const { violations } = await (window as unknown as { axe: Axe }).axe.run({ runOnly });
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${any[0]?.message} ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    );
  }, RULES);
