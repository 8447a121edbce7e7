import { expect, type Page } from '@playwright/test';

/** Opens the shop for one of the agent's customers. */
export async function shopFor(page: Page, customer: string) {
  await page.getByRole('tab', { name: 'Customers' }).click();
  await page.getByRole('button', { name: customer }).click();
  await page.getByRole('button', { name: 'Shop for customer' }).click();
  await expect(page.getByText(`Shopping for ${customer}`)).toBeVisible();
}
