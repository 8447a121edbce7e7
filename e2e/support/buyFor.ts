import { expect, type Page } from '@playwright/test';

/** Opens the wholesale side for one of the agent's customers. */
export async function buyFor(page: Page, customer: string) {
  await page.getByRole('tab', { name: 'Customers' }).click();
  await page.getByRole('button', { name: customer }).click();
  await page.getByRole('button', { name: 'Buy wholesale' }).click();
  await expect(page.getByText(`Buying stock for ${customer}`)).toBeVisible();
}
