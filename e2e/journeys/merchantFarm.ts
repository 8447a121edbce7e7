import { expect, test } from '../support/test';

test.use({ situation: 'goods to sell' });

test('a farm looks for goods in peace while its access is checked', async ({ page, world, openGallery }) => {
  await page.clock.install();
  await openGallery('merchants/WholesaleStack', { world: world.url, params: '{"farm":true}' });
  await expect(page.getByText('Buy for your farm')).toBeVisible();
  await page.getByRole('button', { name: 'All areas' }).click();
  await page.getByRole('button', { name: /^Farm Tools \(/ }).click();
  await expect(page.getByRole('button', { name: /^All farm goods · Farm Tools/ })).toBeVisible();
  const offer = page.getByRole('button', { name: /^Open offer: Wheelbarrow/ }).first();
  await expect(offer).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 900);
  await expect(offer).toBeInViewport();
  await page.clock.runFor(1000);
  const place = await offer.boundingBox();

  const checks = { method: 'GET', path: '/merchants/me' };
  const lists = { method: 'GET', path: '*/sectors/offers' };
  const before = [(await world.requests(checks)).length, (await world.requests(lists)).length];
  await world.answerLate({ ...checks, ms: 1000 });
  await page.clock.runFor(40_000);
  await expect.poll(async () => (await world.requests(checks)).length).toBeGreaterThan(before[0] ?? 0);
  expect(await offer.boundingBox()).toEqual(place);
  expect((await world.requests(lists)).length).toBe(before[1]);

  await offer.click();
  await expect(page.getByText('How many? (set)')).toBeVisible();
  await page.getByRole('link', { name: 'Back to offers' }).click();
  await expect(offer).toBeInViewport();
  expect(await offer.boundingBox()).toEqual(place);
});
