import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('a new place from the map gets the customer’s orders', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('button', { name: /Deliver to/ }).click();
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
  await page.screenshot({ path: '/tmp/w/shots/4-map0.png', fullPage: true });
  await expect(use).toBeDisabled();
  await map.click({ position: { x: 120, y: 100 } });
  await expect(page.getByText('Is the red mark in the right place?')).toBeVisible();
  await page.screenshot({ path: '/tmp/w/shots/4-map1.png', fullPage: true });
  await use.click();

  await expect(page.getByText('Adyel, Lira')).toBeVisible();
  await page.getByRole('button', { name: 'Work', exact: true }).click();
  await page.screenshot({ path: '/tmp/w/shots/4-form.png', fullPage: true });
  await page.getByRole('button', { name: 'Save place' }).click();
  await page.getByRole('button', { name: 'Deliver here' }).click();
  const card = page.getByTestId(/^saved-location-/).filter({ hasText: 'Work' });
  await expect(card.getByText('Selected')).toBeVisible();
  await page.screenshot({ path: '/tmp/w/shots/4-list.png', fullPage: true });
  const [added] = await world.requests({ method: 'POST', path: '*/saved-locations' });
  expect(added?.body).toMatchObject({ label: 'Work', wardId: 'adyel', captureMethod: 'PIN_DROP' });
});
