import { buyFor } from '../support/buyFor';
import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

test('an agent finds goods for a business, in its city and everywhere', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  const search = page.getByLabel('What do you want to buy?');
  const category = page.getByRole('button', { name: 'Food & Groceries' });
  const rice = page.getByRole('button', { name: 'Super Rice 25 kg' });
  await expect(category).toBeVisible();

  await search.pressSequentially('rice', { delay: 30 });
  await expect(page.getByText('Goods found')).toBeVisible();
  await expect(category).toHaveCount(0);
  await expect(rice).toHaveCount(2);
  for (const text of ['UGX 112,000', 'per sack', 'Buy at least 2']) await expect(rice.first()).toContainText(text);

  await page.getByRole('button', { name: 'All areas' }).click();
  await expect(page.getByRole('button', { name: 'Brown Rice 50 kg' })).toBeVisible();
  await page.getByRole('button', { name: 'Clear search' }).click();
  await expect(category).toBeVisible();

  const reads = await world.requests({ path: '/agents/wholesale-discovery/sectors/offers' });
  expect(reads.every(({ headers, status }) => status === 200 && headers['x-marevo-assistance'])).toBe(true);
  // The app doesn't search for each letter on the way to a word.
  expect(reads.length).toBeLessThanOrEqual(4);
});
