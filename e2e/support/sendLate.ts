import type { Page } from '@playwright/test';

/** From now on these calls reach the server late, also those that it then refuses. */
export const sendLate = (page: Page, { method, path, ms }: { method: string; path: string; ms: number }) =>
  page.route(`**${path}`, async (route) => {
    if (route.request().method() === method) await new Promise((resolve) => setTimeout(resolve, ms));
    await route.fallback();
  });
