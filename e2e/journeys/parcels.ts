import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

const WAITS = idOf('MRV-104320');
const COMES = idOf('MRV-104321');

test.use({ situation: 'parcels on the way' });

test('a parcel that waits is inspected first, and brought to the door for the price that was seen', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'Orders', params: '{}', assisted: '' });
  await page.getByRole('button', { name: 'Phone Centre · TRK-104320-1' }).click();

  await page.getByRole('button', { name: 'Ask to inspect before collecting' }).dblclick();
  await expect(page.getByText('Inspection requested. Ask at the counter when you collect.')).toBeVisible();
  const inspections = { method: 'POST', path: `/consumer/packages/parcel-group-${WAITS}-phone-centre/inspection` };
  expect(await world.requests(inspections)).toHaveLength(1);

  const destination = { method: 'POST', path: `/consumer/orders/${WAITS}/groups/*/destination` };
  await world.loseAnswer(destination);
  await page.getByRole('button', { name: 'Deliver to my door (UGX 3,000 more)' }).click();
  await expect(page.getByText('Changed.', { exact: true })).toBeVisible();
  await expect(page.getByText('Now: Deliver to my door')).toBeVisible();
  await page.getByRole('button', { name: 'Collect at this PUDO (UGX 3,000 back)' }).click();
  await expect(page.getByText('Changed. UGX 3,000 will be refunded.')).toBeVisible();
});

test('a delivery in parts goes to another pickup point, and its tracking is reported once', async ({
  page,
  world,
  openGallery,
}) => {
  const params = JSON.stringify({ orderId: COMES });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await page.getByRole('button', { name: 'Accept pickup point' }).dblclick();
  await expect(page.getByRole('button', { name: 'Accept pickup point' })).toBeHidden();

  await page.getByRole('button', { name: 'Parcel history' }).first().click();
  await page.getByRole('button', { name: 'Report a tracking problem' }).click();
  await page.getByText('Choose', { exact: true }).click();
  await page.getByText('A step is missing').click();
  await page.getByLabel('Describe it').fill('It left the shop an hour ago.');
  await world.loseAnswer({ method: 'POST', path: '/consumer/packages/*/tracking-issues' });
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByRole('button', { name: 'Report a tracking problem' })).toBeVisible();
  await expect(page.getByText(/^Your report \(A step is missing\)/)).toHaveCount(1);
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('the page of an order begins with where its parcel waits, and its PIN', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: WAITS });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    await expect(page.getByText('Collect at Wandegeya Pickup Point')).toBeInViewport();
    await expect(page.getByText(/^The PIN is not on this device/)).toBeInViewport();
  });

  test('a report about the tracking stands in sight', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: COMES });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    await page.getByRole('button', { name: 'Parcel history' }).first().click();
    await page.getByRole('button', { name: 'Report a tracking problem' }).click();
    await page.getByText('Choose', { exact: true }).click();
    await page.getByText('A step is missing').click();
    await page.getByLabel('Describe it').fill('It left the shop an hour ago.');
    await page.getByRole('button', { name: 'Send report' }).click();
    await expect(page.getByText(/^Your report \(A step is missing\)/)).toBeInViewport();
  });
});
