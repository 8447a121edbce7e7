import type { Page } from '@playwright/test';

/** Taps the Google button, takes this link on Google's page and returns the page where the app goes on. */
export async function passGoogle(page: Page, link: string): Promise<Page> {
  await page.getByTestId('google-continue').click();
  await page.getByRole('link', { name: link }).click();
  return page;
}
