import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const store = (merchantId: string) => ({ assisted: '', route: 'Store', params: JSON.stringify({ merchantId }) });

test("a store's shelves come page by page, and a search finds one of them", async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...store('jinja-farm') });
  await page.getByRole('button', { name: 'Show more products' }).click();
  await expect(page.getByText("You have seen this store's whole catalogue.")).toBeVisible();
  await page.getByLabel('Search this store').fill('wheelb');
  await expect(page.getByText('1 product match')).toBeVisible();
  await page.getByRole('link', { name: /^Wheelbarrow/ }).click();
  await expect(page.getByRole('button', { name: 'Add to cart' })).toBeVisible();
});

test("an agent shares the customer's phone number with a store", async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...store('phone-centre') });
  await page.getByRole('button', { name: "Share the customer's number with this merchant" }).dblclick();
  await expect(page.getByText("This merchant can see the customer's phone number.")).toBeVisible();
  const sent = await world.requests({ method: 'PUT', path: '/consumer/merchant-preferences/phone-centre' });
  expect(sent.map(({ body }) => body)).toEqual([{ phoneShared: true }]);
});
