import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const phones = {
  vertical: 'SHOP',
  domain: 'GOODS',
  category: 'smartphones--android-smartphones',
  title: 'Android Smartphones',
};

test('a customer sorts a category, scrolls on, and comes back to the same place', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'BrowseResults', params: JSON.stringify(phones) });
  const cards = page.getByTestId(/^browse-result-/);
  await page.getByRole('button', { name: 'Sort results: Best match' }).dblclick({ delay: 60 });
  await page.getByRole('button', { name: 'Cheapest first' }).click();
  await expect(page.getByRole('button', { name: 'Sort results: Price: Low to high' })).toBeVisible();
  await expect(cards.first()).toBeVisible();

  const reads = async () => (await world.requests({ path: '/consumer/browse/category-results*' })).length;
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    expect(await reads()).toBeGreaterThan(2);
  }).toPass();
  const below = page.getByRole('button', { name: 'Filter' });
  const edge = await below.evaluate((button) => button.getBoundingClientRect().bottom);
  const first = await cards.evaluateAll(
    (all, top) => all.find((one) => one.getBoundingClientRect().top > top)?.getAttribute('data-testid'),
    edge,
  );
  const card = page.getByTestId(String(first));
  await page.getByRole('button', { name: 'Switch to single-column list' }).click();
  await expect(card).toBeInViewport();
  expect(await cards.count()).toBeLessThan(50);
  await card.getByRole('link').first().click();
  await page.getByRole('link', { name: 'Back', exact: true }).click();
  await expect(card).toBeInViewport();
});

test('a customer walks through the marketplaces, also without a connection', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'BrowseHub' });
  const hub = page.getByTestId('browse-hub');
  await hub.getByRole('button', { name: 'Food & Groceries' }).click();
  await hub.getByRole('link', { name: 'Rice' }).click();
  await expect(page.getByTestId(/^browse-result-/).first()).toBeVisible();
  await page.getByRole('button', { name: 'Back to Browse' }).click();
  await expect(hub.getByText('Grains, Flour & Cereals')).toBeVisible();

  await page.context().setOffline(true);
  await hub.getByRole('tab', { name: 'Motors' }).click();
  await expect(hub.getByText('Connect to see current offers.')).toBeVisible();
  await hub.getByRole('button', { name: 'Motorcycle Parts, Personal sellers' }).click();
  await expect(hub.getByRole('link').first()).toBeVisible();
});
