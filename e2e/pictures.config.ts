import { defineConfig } from '@playwright/test';
import config from './playwright.config';

/** Draws the pictures of the README: `npm run pictures`. */
export default defineConfig(config, {
  testDir: './pictures',
  retries: 0,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'line',
  // What grows or slides into view would wait for ever by a clock that stands still.
  use: { deviceScaleFactor: 2, contextOptions: { reducedMotion: 'reduce' } },
});
