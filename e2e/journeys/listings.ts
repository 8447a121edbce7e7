import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('a customer narrows a long list, and scrolls it with only the near cards drawn', async ({
  page,
  world,
  openGallery,
}) => {
  const params = JSON.stringify({ categoryId: 'smartphones--android-smartphones', title: 'Phones' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'Listings', params });
  const cards = page.getByTestId(/^listing-/);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await expect(page.getByText('64 results')).toBeVisible();
  await press('More choices');
  await press('Simba (12)');
  await press('Highest rated');
  await press('Show products');
  await expect(page.getByText('12 results')).toBeVisible();
  await expect(cards.first()).toHaveAccessibleName(/^Simba /);
  await expect(page.getByRole('button', { name: 'More choices (1)' })).toBeVisible();
  await press('Clear choices');

  for (const pages of [2, 3, 4]) {
    await press('Show more');
    const reads = async () => (await world.requests({ path: '/consumer/listings*' })).length;
    await expect.poll(reads).toBe(pages + 1);
  }
  await expect(page.getByRole('button', { name: 'Show more' })).toHaveCount(0);
  // Further cards are drawn while the end comes nearer.
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    await expect(page.getByRole('button', { name: /^Zuri 256 GB gold/ })).toBeVisible({ timeout: 300 });
  }).toPass();
  expect(await cards.count()).toBeLessThan(20);
});
