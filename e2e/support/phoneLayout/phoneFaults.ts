import { resolve } from 'node:path';
import type { JSHandle, Page } from '@playwright/test';
import { nativeStyles, type Style } from './nativeStyles';
import { type Yoga, yogaWidths } from './yogaWidths';

/** The folder that holds yoga-layout, from which the page loads it. */
const MODULES = resolve(require.resolve('yoga-layout/load'), '../../../..');

/**
 * What a phone squeezes, while Chromium gives it room: texts that take more lines there, and narrower fields, each with the
 * style to blame. Phones lay out with Yoga, so this does, too.
 */
export async function phoneFaults(page: Page): Promise<string[]> {
  await page.route('**/yoga-layout/**', (route) =>
    route.fulfill({ path: MODULES + new URL(route.request().url()).pathname }),
  );
  // The import stands in a text: otherwise the test runner would make a `require` of it.
  const load = `import('${new URL('/yoga-layout/dist/src/load.js', page.url())}').then(({ loadYoga }) => loadYoga())`;
  const yoga = (await page.evaluateHandle(load)) as JSHandle<Yoga>;
  const styles = await nativeStyles(page);
  const widths = await yogaWidths(page, { yoga, styles });
  return page.evaluate(findSqueezed, { widths, styles });
}

/** Runs in the page. */
function findSqueezed({ widths, styles }: { widths: Map<HTMLElement, number>; styles: Map<Element, Style> }) {
  /** Fonts and rounding differ by this much. */
  const TOLERANCE = 4;
  const BLAMED = /^(flex|align|gap|position|min|max|width)/;

  const isNarrower = (element: HTMLElement | null): element is HTMLElement =>
    element !== null && (widths.get(element) ?? 0) < element.getBoundingClientRect().width - TOLERANCE;

  /** How high a text is at this width, with all that is cut off after some lines. */
  function heightAt(text: HTMLElement, width: number) {
    const before = text.style.cssText;
    text.style.cssText += `; flex: none; align-self: flex-start; width: ${width}px; min-width: 0; max-width: none; height: auto;
      white-space: pre-wrap; -webkit-line-clamp: none`;
    const { height } = text.getBoundingClientRect();
    text.style.cssText = before;
    return height;
  }

  function isSqueezed(element: HTMLElement) {
    if (!isNarrower(element)) return false;
    if (!element.matches('[dir=auto]')) return true;
    return heightAt(element, widths.get(element) ?? 0) > heightAt(element, element.getBoundingClientRect().width);
  }

  /** The style of the uppermost box that is too narrow. */
  function styleToBlame(element: HTMLElement) {
    let box = element;
    while (isNarrower(box.parentElement)) box = box.parentElement;
    const style = Object.entries(styles.get(box) ?? {}).filter(([name]) => BLAMED.test(name));
    return style.map(([name, value]) => `${name}: ${value}`).join(', ');
  }

  return [...widths.keys()]
    .filter((one) => one.matches('[dir=auto], input, textarea') && one.checkVisibility({ visibilityProperty: true }))
    .filter(isSqueezed)
    .map((one) => `"${one.textContent || one.ariaLabel || one.getAttribute('placeholder')}" by ${styleToBlame(one)}`);
}
