import type { Page } from '@playwright/test';

/** Taps the Google button, takes this link on Google's page and answers the tab where the app goes on. */
export async function passGoogle(page: Page, link: string): Promise<Page> {
  const opened = page.waitForEvent('popup');
  await page.getByTestId('google-continue').click();
  const tab = await opened;
  await tab.getByRole('link', { name: link }).click();
  return tab;
}
