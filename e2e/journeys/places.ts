import { idOf } from '@marevo/sandbox';
import { sendLate } from '../support/sendLate';
import { shopFor } from '../support/shopFor';
import { tapLira } from '../support/tapLira';
import { expect, test } from '../support/test';

test.use({
  situation: 'two customers',
  permissions: ['geolocation'],
  geolocation: { latitude: 0.3313, longitude: 32.5711 },
});

test('a new place from the map gets the customer’s orders', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('link', { name: 'Deliver to: Home' }).click();
  await expect(page.getByText('My places')).toBeVisible();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await page.getByRole('button', { name: 'Choose on map' }).click();

  const map = page.getByTestId('location-use-map');
  const use = page.getByRole('button', { name: 'Use this place' });
  for (let tap = 0; tap < 3; tap++) {
    await expect(page.getByText('Tap your area to zoom in.', { exact: true })).toBeVisible();
    await (tap === 0 ? tapLira(map) : map.click());
  }
  await expect(page.getByText('Loading map…')).toBeHidden();
  await expect(use).toBeDisabled();
  await map.click({ position: { x: 120, y: 100 } });
  await expect(page.getByText('Is the red mark in the right place?')).toBeVisible();

  // Once the mark is dragged out of sight, its place can't be used until it is back.
  await map.hover();
  await page.mouse.down();
  await page.mouse.move(0, 0, { steps: 4 });
  await page.mouse.up();
  await expect(use).toBeDisabled();
  await page.getByRole('button', { name: 'Show the marked place' }).click();
  await use.click();

  await expect(page.getByText('Adyel, Lira')).toBeVisible();
  await page.getByRole('button', { name: 'School' }).click();
  await page.getByRole('button', { name: 'Save place' }).click();
  const card = page.getByTestId(/^saved-location-/).filter({ hasText: 'School' });
  await card.getByRole('button', { name: 'Deliver here' }).click();
  await expect(card.getByText('Selected')).toBeVisible();
  const [added] = await world.requests({ method: 'POST', path: '*/saved-locations' });
  expect(added?.body).toMatchObject({ label: 'School', wardId: idOf('adyel'), captureMethod: 'PIN_DROP' });
});

test('“Use this place” stays in sight while the mark is moved, and the map with it', async ({ page, openSignedIn }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await page.getByRole('button', { name: 'Choose on map' }).click();
  const use = page.getByRole('button', { name: 'Use this place' });
  // The page brings the map into view: an earlier tap would land on what stood there.
  await expect.poll(async () => (await use.boundingBox())?.y).toBeLessThan(700);
  // The first three taps zoom in, the others mark a place.
  for (let tap = 0; tap < 10; tap++) {
    await page.touchscreen.tap(160, 370);
    await page.waitForTimeout(900);
    if (tap > 4) await expect(use).toBeInViewport({ ratio: 1 });
  }
  await expect(use).toBeEnabled();
});

test('the form of a new place begins at its top, and leads to that place among the others', async ({
  page,
  openSignedIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('link', { name: 'Deliver to: Home' }).click();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await expect(page.getByRole('heading', { name: 'Add a place' })).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Use my location' })).toBeInViewport();
  await page.getByRole('button', { name: 'Use my location' }).click();
  await page.getByRole('button', { name: 'School' }).click();
  await page.getByRole('button', { name: 'Save place' }).click();
  const card = page.getByTestId(/^saved-location-/).filter({ hasText: 'School' });
  await expect(card.getByRole('button', { name: 'Deliver here' })).toBeInViewport({ ratio: 1 });
});

test('a new place that is refused after its page was left waits there with all that was typed', async ({
  page,
  world,
  openSignedIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  const openPlaces = () => page.getByRole('link', { name: 'Deliver to: Home' }).click();
  const addition = { method: 'POST', path: '/consumer/saved-locations' };
  await openPlaces();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await page.getByRole('button', { name: 'Use my location' }).click();
  await page.getByRole('button', { name: 'School' }).click();
  await page.getByLabel('Help us find you (optional)').fill('Blue gate');
  await sendLate(page, { ...addition, ms: 3000 });
  await world.refuse({ ...addition, status: 422, body: { error: 'Choose another area.' } });
  await page.getByRole('button', { name: 'Save place' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await openPlaces();
  await expect(page.getByText('Choose another area.')).toBeInViewport({ timeout: 10_000 });
  await page.getByRole('button', { name: 'Go on with School' }).click();
  await expect(page.getByLabel('Help us find you (optional)')).toHaveValue('Blue gate');
  await page.getByRole('button', { name: 'Save place' }).click();
  await expect(page.getByTestId(/^saved-location-/).filter({ hasText: 'School' })).toBeVisible();
});

test('a mark that puts a found place right leaves it in view, and asks whether the way still leads there', async ({
  page,
  world,
  openSignedIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await world.fillCart({ 'sugar-1-kg--kasozi': 1 });
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await page.getByRole('button', { name: 'Use my location' }).click();
  await page.getByRole('button', { name: 'Save this place' }).click();
  await page.getByLabel('Help us find you (optional)').fill('Blue gate');
  await page.getByRole('button', { name: 'Choose on map' }).click();
  const map = page.getByTestId('location-use-map');
  await expect(page.getByRole('heading', { name: 'Where is the place?' })).toBeInViewport({ ratio: 1 });
  await expect(map).toBeInViewport({ ratio: 1 });
  await map.click({ position: { x: 300, y: 40 } });
  await page.getByRole('button', { name: 'Use this place' }).click();
  await expect(page.getByText('“Blue gate”: does this still lead there?')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: 'No, remove it' })).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Mulago, Kampala').first()).toBeInViewport({ ratio: 1 });
});
