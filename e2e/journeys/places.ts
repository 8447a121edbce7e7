import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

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
    await map.click();
  }
  await expect(page.getByText('Loading map…')).toBeHidden();
  await expect(use).toBeDisabled();
  await map.click({ position: { x: 120, y: 100 } });
  await expect(page.getByText('Is the red mark in the right place?')).toBeVisible();

  // Dragged out of sight, it can't be taken until it is back.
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
  expect(added?.body).toMatchObject({ label: 'School', wardId: 'adyel', captureMethod: 'PIN_DROP' });
});

test('the form of a new place begins at its top, however far down its button stood', async ({ page, openSignedIn }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('link', { name: 'Deliver to: Home' }).click();
  await page.getByRole('button', { name: 'Add a place' }).click();
  await expect(page.getByRole('heading', { name: 'Add a place' })).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Use my location' })).toBeInViewport();
});
