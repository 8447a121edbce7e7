import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page, Request } from '@playwright/test';
import { axeFaults, loadAxe } from '../support/axeFaults';
import { expect, test } from '../support/test';
import { turnGallery } from '../support/turnGallery';

const PAGES = join(__dirname, '../../gallery/pages');
const THEMES = ['pudoPartnersTheme', 'customerTheme'];

// High enough for each page: the check leaves out what is scrolled out of sight.
test.use({ viewport: { width: 412, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

const pagesOf = (room: string) => readdirSync(join(PAGES, room)).map((file) => `${room}/${file.replace('.tsx', '')}`);

for (const room of readdirSync(PAGES)) {
  test(`the controls of "${room}" can be read and named`, async ({ page, openGallery }) => {
    test.slow();
    await openGallery('');
    await loadAxe(page);
    const faults: string[] = [];
    for (const name of pagesOf(room)) {
      await turnGallery(page, { page: name });
      await untilQuiet(page);
      if (await page.getByText('This screen stopped working').isVisible()) faults.push(`${name} is broken`);
      for (const theme of THEMES) {
        await turnGallery(page, { theme });
        for (const fault of await axeFaults(page)) faults.push(`${name}, ${theme}: ${fault}`);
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
      await turnGallery(page, { page: name });
      await untilQuiet(page);
      for (const text of await brokenAmounts(page)) faults.push(`${name}: ${text}`);
    }
    expect(faults).toEqual([]);
  });
}

/** Waits until samples that load their content show it. */
async function untilQuiet(page: Page) {
  let busyAt = Date.now();
  const running = new Set<Request>();
  const begin = (request: Request) => running.add(request);
  const end = (request: Request) => {
    running.delete(request);
    busyAt = Date.now();
  };
  page.on('request', begin).on('requestfinished', end).on('requestfailed', end);
  while (running.size > 0 || Date.now() - busyAt < 300) await page.waitForTimeout(50);
  page.off('request', begin).off('requestfinished', end).off('requestfailed', end);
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
