import { expect, test } from '../support/test';

test('visitors find a shop, its orders, and the goods whose prices it corrects', async ({ page, openGallery }) => {
  await openGallery('');
  const opened = page.context().waitForEvent('page');
  await page.getByRole('link', { name: 'A shop that sells wholesale' }).click();
  const shop = await opened;
  await expect(shop).toHaveTitle('A shop that sells wholesale');
  await shop.getByRole('link', { name: /Waiting for your answer/ }).click();
  await expect(shop.getByRole('button', { name: 'Accept order' })).toBeVisible();
  await shop.getByText('Orders', { exact: true }).click();
  await shop.getByRole('button', { name: 'My Store' }).click();
  await shop.getByText('Phone with radio and torch').click();
  await expect(shop.getByLabel(/^Price for one/)).toBeVisible();
});

test('whoever becomes a partner goes on where they were, in the tab that they load again', async ({
  page,
  openGallery,
}) => {
  await openGallery('partners/BecomingPartner');
  await page.getByRole('tab', { name: 'Operations' }).click();
  await page.getByRole('button', { name: 'Apply for Operations access' }).click();
  await page.getByLabel('Your full name').fill('Ruth Akello');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Saved.')).toBeVisible();
  await page.reload();
  await expect(page.getByLabel('Your full name')).toHaveValue('Ruth Akello');
  await page.getByRole('button', { name: 'Begin again as somebody new' }).click();
  await expect(page.getByRole('button', { name: 'Apply for Operations access' })).toBeVisible();
});

test('Back needs one press after a list was opened and has closed', async ({ page, openGallery }) => {
  await openGallery('');
  await page.getByRole('link', { name: 'Select', exact: true }).click();
  await page.getByRole('button', { name: 'City' }).first().click();
  await page.getByRole('menuitem', { name: 'Kampala' }).click();
  await expect(page.getByRole('menu')).toBeHidden();
  await page.goBack();
  await expect(page.getByText('Start here')).toBeVisible();
});
