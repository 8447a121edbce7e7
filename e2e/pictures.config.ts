import { defineConfig } from '@playwright/test';
import config from './playwright.config';

/** Draws the pictures of the README: `npm run pictures`. */
export default defineConfig(config, {
  testDir: './pictures',
  retries: 0,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'line',
  // The clock stands still here: what slides or grows into view would never arrive.
  use: { deviceScaleFactor: 2, contextOptions: { reducedMotion: 'reduce' } },
});
