import { scaleTexts } from '../../gallery/frame/scaleTexts';
import { phoneFaults } from '../support/phoneLayout/phoneFaults';
import { expect, test } from '../support/test';

/** Ways through the agents' own pages. The last button is only waited for. */
const WAYS: Record<string, (string | RegExp)[]> = {
  'two customers': ['Customers', 'Amina Nansubuga', 'Shop for customer', /^Cart/],
  'master agent of two businesses': ['My agents', 'Chat with Allan Kirabo'],
  'agent with devices': ['Account', 'Sign-in & security', /^Email\./],
};

test.use({ viewport: { width: 360, height: 640 }, contextOptions: { reducedMotion: 'reduce' } });

for (const [situation, buttons] of Object.entries(WAYS)) {
  test.describe(`a phone squeezes nothing, ${situation}`, () => {
    test.use({ situation });
    for (const letters of [1, 1.3]) {
      test(`with letters of ${letters}`, async ({ page, openSignedIn }) => {
        await openSignedIn();
        for (const [index, name] of buttons.entries()) {
          const button = page.getByRole('tab', { name }).or(page.getByRole('button', { name })).first();
          await expect(button).toBeVisible();
          if (index === 0) await page.evaluate(scaleTexts, letters);
          // Measures again if something was still arriving.
          await expect.poll(() => phoneFaults(page)).toEqual([]);
          if (index < buttons.length - 1) await button.click();
        }
      });
    }
  });
}

test.describe('large letters on a narrow phone', () => {
  test.use({ situation: 'two customers', viewport: { width: 320, height: 640 } });
  test('break no words beside the prices of a delivery', async ({ page, world, openGallery }) => {
    const address = { world: world.url, assisted: '', route: 'Checkout', textScale: '1.5' };
    await openGallery('consumer/AppStack', address);
    const service = page.getByText('Standard delivery', { exact: true });
    await expect(service).toBeVisible();
    // Two lines at most.
    await expect.poll(async () => (await service.boundingBox())?.height).toBeLessThan(80);
  });
});
