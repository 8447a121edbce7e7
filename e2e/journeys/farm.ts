import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('the agent finds farm goods by group and by name', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-FARM').click();
  const tilesIn = (section: string) => page.getByTestId(`farm-section-${section}`).getByRole('button');
  await expect(tilesIn('FOOD_ANIMALS')).toHaveCount(6);
  await expect(tilesIn('SUPPLIES')).toHaveCount(10);

  const search = page.getByLabel('Find a farm product').last();
  const submit = page.getByTestId('farm-search-submit').last();
  await search.fill('one two three four five six seven');
  await expect(page.getByText('Enter a product name, up to six words.')).toBeVisible();
  await expect(submit).toBeDisabled();

  await page.getByTestId('farm-category-farm-animals').click();
  await expect(page.getByRole('heading', { name: 'Animals', exact: true })).toBeVisible();
  await expect(page.getByText('3 results')).toBeVisible();
  await expect(page.getByText('Friesian heifer')).toBeVisible();

  await search.fill('  boer   goat ');
  await submit.click();
  await expect(page.getByRole('heading', { name: 'Results for boer goat' })).toBeVisible();
  await expect(page.getByText('1 result', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByText('3 results')).toBeVisible();
  await page.getByTestId('farm-all-categories').click();
  await expect(page.getByText('What do you want to buy?').last()).toBeVisible();
  expect(await world.requests({ path: '/consumer/farm/*' })).toEqual([]);
});

test('a customer checks farm products against stock and prices', async ({ page, openGallery, world }) => {
  const params = JSON.stringify({ listingId: 'maize-seed-2-kg--jinja-farm' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'FarmProductDetail', params });
  await expect(page.getByText('Price for 2 kg')).toBeVisible();
  await page.getByRole('button', { name: 'Add to Farm cart' }).dblclick();
  await page.getByRole('button', { name: 'Increase quantity' }).dblclick();
  await page.getByRole('button', { name: 'Check stock and prices' }).dblclick();
  await expect(page.getByText('Products: UGX 48,000')).toBeVisible();
  expect(await world.requests({ path: '/consumer/farm/preview/cart-review' })).toHaveLength(1);

  await page.getByRole('button', { name: 'Enter quantity' }).click();
  await expect(page.getByLabel('How many?')).toBeFocused();
  await page.keyboard.type('500');
  await expect(page.getByLabel('How many?')).toHaveValue('500');
  await page.getByRole('button', { name: 'Update quantity' }).click();
  await page.getByRole('button', { name: 'Check stock and prices' }).click();
  await expect(page.getByText('Not enough stock. Choose fewer.')).toBeVisible();
});
