import type { Locator, Page } from '@playwright/test';

/** If a tap on another control comes sooner, the app ignores it as the second half of a double tap. */
const PAUSE_MS = 450;

/** Lets a moment pass between taps. Only one and the same `Locator` is tapped as fast as the test says. */
export function tapLikePeople(page: Page) {
  const taps = Object.getPrototypeOf(page.locator('body')) as Locator & { isPaced?: boolean };
  if (taps.isPaced) return;
  taps.isPaced = true;
  const last = new WeakMap<Page, { control: Locator; at: number }>();
  const pace = (tap: Locator['click']): Locator['click'] =>
    async function (this: Locator, options) {
      const before = last.get(this.page());
      const early = before && before.control !== this ? before.at + PAUSE_MS - Date.now() : 0;
      if (early > 0) await new Promise((resolve) => setTimeout(resolve, early));
      await tap.call(this, options);
      last.set(this.page(), { control: this, at: Date.now() });
    };
  taps.click = pace(taps.click);
  taps.dblclick = pace(taps.dblclick);
}
