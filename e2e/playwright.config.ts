import { defineConfig } from '@playwright/test';
import { CHROMIUM_FLAGS } from '../scripts/lib/chromiumFlags.mjs';

export default defineConfig({
  testDir: './journeys',
  testMatch: '**/*.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: '100%',
  // One busy moment of a machine must not fail the run; a test that needed its second try is listed as flaky.
  retries: 1,
  timeout: 90_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: [['dot'], ['json', { outputFile: process.env.BROWSER_REPORT ?? '../.cache/browser.json' }]],
  globalSetup: './support/servers.ts',
  use: {
    viewport: { width: 412, height: 915 },
    hasTouch: true,
    locale: 'en-UG',
    timezoneId: 'Africa/Kampala',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.CHROMIUM_PATH, args: CHROMIUM_FLAGS },
  },
});
