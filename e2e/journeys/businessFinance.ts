import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const BUSINESS = '/consumer/businesses/nansubuga-catering';

test('a member reads the money of the month, looks into an order and takes its records along', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', {
    world: world.url,
    route: 'BusinessWorkspace',
    params: JSON.stringify({ businessId: 'nansubuga-catering' }),
  });
  await page.getByRole('tab', { name: 'Money and records' }).click();
  await expect(page.getByText('Payments: UGX 1,460,000', { exact: true })).toBeVisible();
  await expect(page.getByText('Net: UGX 1,442,500')).toBeVisible();

  // The rows of a long list stand there once it is near the screen.
  await page.getByText('Orders, bills and deliveries').scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'See records: WPO-2029' }).click();
  await expect(page.getByText('Ordered 100 · Billed 100 · Good 92 · Problems 8')).toBeVisible();
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Export document records' }).dblclick(),
  ]);
  expect(file.suggestedFilename()).toBe('marevo-development-wpo-2029.json');
  await page.getByRole('link', { name: 'Back to records' }).click();
  await expect(page.getByRole('button', { name: 'See records: WPO-2029' })).toBeInViewport();
  expect(await world.requests({ path: `${BUSINESS}/finance/orders/*` })).toHaveLength(1);
});
