import { defineConfig } from '@playwright/test';
import config from './playwright.config';

/** Draws the pictures of the README: `npm run pictures`. */
export default defineConfig(config, {
  testDir: './pictures',
  retries: 0,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'line',
  use: { deviceScaleFactor: 2 },
});
