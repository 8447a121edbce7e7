import { expect, test } from '../support/test';

test.use({ situation: 'things to remember' });

test('a budget is saved as it was typed, and nothing over preferences that could not be read', async ({
  page,
  world,
  openGallery,
}) => {
  const path = '/consumer/preferences';
  const save = page.getByRole('button', { name: 'Save preferences' });
  await world.refuse({ method: 'GET', path, status: 500 });
  await openGallery('consumer/AppStack', { world: world.url, route: 'Profile' });
  await expect(page.getByText("Couldn't load this")).toBeVisible();
  await expect(page.getByText('Highest budget: 200000')).toBeVisible();
  await expect(save).toHaveCount(0);

  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByLabel('Typical budget — maximum (UGX)').fill('150,000');
  // Brings the button to the lower edge, where people tap it who scroll on until they see it.
  await save.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await save.dblclick();
  await expect(page.getByText('Saved.')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Highest budget: 150000')).toBeVisible();
  const saved = await world.requests({ method: 'PUT', path });
  expect(saved.map(({ body }) => body)).toEqual([
    { preferredBrands: ['Omo', 'Sunlight'], preferredSizes: [], budgetMax: 150_000 },
  ]);
});
