import type { Page } from '@playwright/test';

/** From now on such calls reach the server late, also those that it refuses then. */
export const sendLate = (page: Page, { method, path, ms }: { method: string; path: string; ms: number }) =>
  page.route(`**${path}`, async (route) => {
    if (route.request().method() === method) await new Promise((resolve) => setTimeout(resolve, ms));
    await route.fallback();
  });
