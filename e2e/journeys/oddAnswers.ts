import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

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

/** The parts of the page that stop working, as the console tells. */
function faultsOf(page: Page): string[] {
  const faults: string[] = [];
  page.on('console', (line) => {
    if (/^\[\w*Boundary\]/.test(line.text())) faults.push(line.text());
  });
  return faults;
}

for (const [situation, screens] of Object.entries(SCREENS)) {
  test.describe(`null for each empty list, ${situation}`, () => {
    test.use({ situation });
    for (const [route, params = {}] of screens) {
      test([route, ...Object.values(params)].join(' '), async ({ page, world, openGallery }) => {
        const faults = faultsOf(page);
        await world.writeNull();
        await openGallery('consumer/AppStack', {
          world: world.url,
          assisted: '',
          route,
          params: JSON.stringify(params),
        });
        await expect(page.getByRole('heading').first()).toBeVisible();
        await page.waitForLoadState('networkidle');
        expect(faults).toEqual([]);
      });
    }
  });
}

test.describe("null for each empty list, an agent's own pages", () => {
  test.use({ situation: 'agent with customers and orders' });
  test('a customer who pays nothing bit by bit', async ({ page, world, openSignedIn }) => {
    const faults = faultsOf(page);
    await world.writeNull();
    await openSignedIn();
    await page.getByRole('tab', { name: 'Customers' }).click();
    await page.getByRole('button', { name: /^Agnes/ }).click();
    await page.getByRole('button', { name: 'Check Pay bit by bit' }).click();
    await expect(page.getByText('No Pay bit by bit purchases.')).toBeVisible();
    expect(faults).toEqual([]);
  });
});
