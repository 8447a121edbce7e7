import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('another shop steps in, and help is asked for once', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ orderId: idOf('MRV-104224') });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await world.loseAnswer({ method: 'POST', path: '/consumer/alternative-offers/*' });
  await page.getByRole('button', { name: 'Accept', exact: true }).dblclick();
  await expect(page.getByText('Accepted. The item is in your cart.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cart, 6 items' })).toBeVisible();

  await page.getByRole('button', { name: 'More order details' }).click();
  await page.getByRole('button', { name: 'Ask for help with this delivery' }).click();
  await page.getByLabel('What do you need help with?').fill('The gate is blue');
  await page.getByRole('button', { name: 'Send request' }).dblclick();
  await expect(page.getByText('The gate is blue')).toBeVisible();
  await expect(page.getByText('in progress')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/consumer/orders/*/delivery-assistance' })).toHaveLength(1);
});

test('a parcel on its way may be left at a reception', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ orderId: idOf('MRV-104231') });
  await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
  await page.getByRole('button', { name: 'More order details' }).click();
  await page.getByRole('button', { name: 'Leave at Office reception' }).first().click();
  await expect(page.getByText('Leave parcel at: Office reception')).toBeVisible();
});

test('a second tap sends no help that was asked for before and could only be read just now', async ({
  page,
  world,
  openGallery,
}) => {
  const send = page.getByRole('button', { name: 'Send request' });
  const ask = async (text: string) => {
    const params = JSON.stringify({ orderId: idOf('MRV-104224') });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    await page.getByRole('button', { name: 'More order details' }).click();
    await page.getByRole('button', { name: 'Ask for help with this delivery' }).click();
    await page.getByLabel('What do you need help with?').fill(text);
    await send.click();
  };
  await ask('The gate is blue');
  await expect(page.getByText('in progress')).toBeVisible();

  const body = { error: 'No answer from Marevo in time. Check your connection and try again.' };
  await world.refuse({ method: 'GET', path: '/consumer/delivery-assistance*', status: 503, body, times: 3 });
  await ask('Call at the gate');
  await expect(page.getByText(body.error)).toBeVisible();
  const place = await send.boundingBox();
  if (!place) throw new Error('The button is out of sight.');
  await page.mouse.click(place.x + place.width / 2, place.y + place.height / 2, { clickCount: 2, delay: 250 });
  await expect(page.getByText(/^What was sent before is now shown above/)).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/consumer/orders/*/delivery-assistance' })).toHaveLength(1);
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('what was asked for stands in sight, also the first time', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: idOf('MRV-104224') });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    await page.getByRole('button', { name: 'More order details' }).click();
    for (const text of ['The gate is blue', 'Call at the gate']) {
      await page.getByRole('button', { name: 'Ask for help with this delivery' }).click();
      await page.getByLabel('What do you need help with?').fill(text);
      await page.getByRole('button', { name: 'Send request' }).click();
      await expect(page.getByText(text)).toBeInViewport();
    }
  });
});
