import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('an agent sees all that the shop has under a search, and goes back to its categories', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('home-search').fill('rice');
  await page.getByTestId('home-search-submit').click();
  await page.getByRole('button', { name: 'See all in Marevo Shop' }).click();

  const rice = page.getByTestId('product-super-rice-5-kg');
  await expect(rice.getByText('UGX 24,000')).toBeVisible();
  await expect(rice.getByText('Campaign: Harvest prices')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Results for "rice"' })).toBeVisible();
  await expect(page.getByText('2 products')).toBeVisible();

  // The way from an empty cart leads back to the search.
  await world.fillCart({});
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-browse').click();
  await expect(page.getByRole('heading', { name: 'Results for "rice"' })).toBeVisible();

  await page.getByTestId('browse-clear-search').click();
  await expect(page.getByText('Shop by category')).toBeVisible();
});

test('all products open in place of the search, and hand their own search back', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-SHOP').click();
  await page.getByTestId('browse-all-filters').click();
  const cards = page.getByTestId(/^listing-.*--/);
  const back = page.getByRole('button', { name: 'Back', exact: true });
  const count = page.getByText(/^\d+ results$/);
  const all = await count.innerText();

  await page
    .getByRole('button', { name: /or less$/ })
    .first()
    .click();
  await expect(count).not.toHaveText(all);
  await expect(page.getByRole('button', { name: 'More choices (1)' })).toBeVisible();
  const first = (await cards.first().getAttribute('data-testid')) ?? '';
  await page.getByRole('button', { name: 'Cheapest first' }).click();
  await expect(cards.first()).not.toHaveAttribute('data-testid', first);

  await page.getByTestId('listings-search').fill('rice');
  await page.getByTestId('listings-search-submit').click();
  await back.click();
  await expect(page.getByRole('heading', { name: 'Results for "rice"' })).toBeVisible();
  await back.click();
  await expect(page.getByTestId('home-screen')).toBeVisible();
});
