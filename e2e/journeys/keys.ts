import type { Locator } from '@playwright/test';
import { askAsMember } from '../support/askAsMember';
import { sendLate } from '../support/sendLate';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers', viewport: { width: 360, height: 640 } });

/** Holds a key down for as long as people do who are not quick. */
async function hold(control: Locator, key: string) {
  await control.focus();
  const { keyboard } = control.page();
  for (let times = 0; times < 3; times++) await keyboard.down(key);
  await keyboard.up(key);
}

test('Space and Enter press what takes taps, once, and scroll nothing', async ({ page, openGallery }) => {
  await openGallery('controls/Tabs');
  const tab = page.getByRole('tab', { name: /^Packing/ }).first();
  const top = async () => (await tab.boundingBox())?.y;
  const before = await top();
  await hold(tab, ' ');
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  expect(await top()).toBe(before);

  await openGallery('controls/Select');
  const city = page.getByRole('button', { name: 'City' }).first();
  const options = page.getByRole('menuitem');
  for (const [key, name] of [
    ['Enter', 'Jinja'],
    [' ', 'Gulu'],
  ] as const) {
    await hold(city, key);
    await expect(options).toHaveCount(5);
    await hold(options.filter({ hasText: name }), key);
    await expect(options).toHaveCount(0);
    await expect(city).toHaveText(name);
    await expect(city).toBeFocused();
  }

  await openGallery('controls/Button');
  await hold(page.getByRole('button', { name: 'Size sm' }).first(), 'Enter');
  await expect(page.getByText('Taps: 1')).toBeVisible();
});

test('the checkout is done by keys alone, and what it closes takes none', async ({ page, openGallery, world }) => {
  const orders = { method: 'POST', path: '/consumer/checkout' };
  await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'Checkout', params: '{}' });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await hold(button('Add a place'), ' ');
  await hold(button('Choose on map'), 'Enter');
  const map = page.getByLabel('Tap the place on the map');
  for (let taps = 0; taps < 4; taps++) {
    await expect(page.getByText('Loading map…')).toBeHidden();
    await hold(map, 'Enter');
  }
  await hold(button('Use this place'), 'Enter');
  const pay = button('Continue to payment');
  await expect(pay).toBeEnabled();

  await sendLate(page, { ...orders, ms: 3000 });
  await world.refuse({ ...orders, status: 422, body: { error: 'This shop has just closed.' } });
  await hold(pay, 'Enter');
  await expect(button('Placing order…')).toBeDisabled();
  const collect = page.getByTestId('mode-MERCHANT');
  await collect.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByText('This shop has just closed.')).toBeVisible();
  await expect(collect).toHaveAttribute('aria-selected', 'false');
  await expect(pay).toBeFocused();
});

test('a button that asks before it works has the focus again once that was refused', async ({
  page,
  openGallery,
  world,
}) => {
  const numbers = '/consumer/payment-methods';
  const ask = await askAsMember(world, 'CUSTOMER');
  await ask('POST', numbers, { accountType: 'MOBILE_MONEY', provider: 'MTN', msisdn: '0772345678' });
  await world.refuse({ method: 'DELETE', path: `${numbers}/*`, status: 422, body: { error: 'It is in use.' } });
  await openGallery('consumer/AppStack', { world: world.url, route: 'PaymentAccounts' });
  const remove = page.getByRole('button', { name: /^Remove/ });
  await hold(remove, 'Enter');
  await hold(page.getByRole('dialog').getByRole('button', { name: 'Remove' }), 'Enter');
  await expect(page.getByText('It is in use.')).toBeVisible();
  await expect(remove).toBeFocused();
});
