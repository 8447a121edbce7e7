import { idOf } from '@marevo/sandbox';
import type { Page, Route } from '@playwright/test';
import { expect, test } from '../support/test';
import { BUILT_IN_API, type World } from '../support/World';

type Screen = [route: string, params?: Record<string, string>];

const order = (number: number): Screen => ['OrderDetail', { orderId: idOf(`MRV-${number}`) }];

const SCREENS: Record<string, Screen[]> = {
  'orders of every kind': [
    ['Home'],
    ['Orders'],
    order(104224),
    order(104231),
    order(104312),
    ['ProductDetail', { productId: 'super-rice-5-kg' }],
    ['ProductDetail', { productId: 'kirabo-32-gb-black' }],
    ['Explore', { q: 'rice' }],
    ['Store', { merchantId: 'kasozi' }],
    ['RestaurantMenu', { storeRef: 'wandegeya-kitchen' }],
    ['Cart'],
    ['Checkout'],
  ],
  'an order with everything': [order(104330)],
  'parcels on the way': [order(104321)],
};

/** As some servers write it: an empty list is null. */
const withoutEmptyLists = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.length === 0 ? null : value.map(withoutEmptyLists);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, withoutEmptyLists(one)]));
};

/** Leads the server's answers past `withoutEmptyLists`. Answers what stops working by it. */
async function writeNull(page: Page, world: World): Promise<string[]> {
  const faults: string[] = [];
  page.on('console', (line) => {
    if (/^\[\w*Boundary\]/.test(line.text())) faults.push(line.text());
  });
  const lead = async (call: Route) => {
    const response = await call.fetch({ url: call.request().url().replace(BUILT_IN_API, world.url) });
    const text = await response.text();
    const json = /^[{[]/.test(text) ? withoutEmptyLists(JSON.parse(text)) : undefined;
    await call.fulfill({ response, json });
  };
  // The gallery is told the world's address, and the app isn't.
  for (const address of [world.url, BUILT_IN_API]) await page.route(`${address}/**`, lead);
  return faults;
}

for (const [situation, screens] of Object.entries(SCREENS)) {
  test.describe(`null for each empty list, ${situation}`, () => {
    test.use({ situation });
    for (const [route, params = {}] of screens) {
      test([route, ...Object.values(params)].join(' '), async ({ page, world, openGallery }) => {
        const faults = await writeNull(page, world);
        await openGallery('consumer/AppStack', {
          world: world.url,
          assisted: '',
          route,
          params: JSON.stringify(params),
        });
        await expect(page.getByRole('heading').first()).toBeVisible();
        await page.waitForLoadState('networkidle');
        await page.unrouteAll({ behavior: 'ignoreErrors' });
        expect(faults).toEqual([]);
      });
    }
  });
}

test.describe("null for each empty list, an agent's own pages", () => {
  test.use({ situation: 'agent with customers and orders' });
  test('a customer who pays nothing bit by bit', async ({ page, world, openSignedIn }) => {
    const faults = await writeNull(page, world);
    await openSignedIn();
    await page.getByRole('tab', { name: 'Customers' }).click();
    await page.getByRole('button', { name: /^Agnes/ }).click();
    await page.getByRole('button', { name: 'Check Pay bit by bit' }).click();
    await expect(page.getByText('No Pay bit by bit purchases.')).toBeVisible();
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    expect(faults).toEqual([]);
  });
});
