import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'agent with customers and orders', viewport: { width: 360, height: 640 } });

test('what nobody has tapped for moves nothing that is in view', async ({ page, world, openSignedIn }) => {
  await page.clock.install();
  await openSignedIn();
  const order = page.getByText(/MRV-104229$/);
  const assistant = page.getByRole('button', { name: 'Open Marevo AI' });
  const places = () => Promise.all([order.boundingBox(), assistant.boundingBox()]);
  await order.evaluate((one) => one.scrollIntoView({ block: 'center' }));
  // After five seconds, only the icon of the assistant's button stays.
  await page.clock.runFor(5000);
  await expect.poll(async () => (await assistant.boundingBox())?.width).toBe(56);
  const before = await places();

  await world.refuse({ method: 'GET', status: 503, times: 99 });
  await page.clock.fastForward(61_000);
  const notice = page.getByText('Could not check your account. Check your connection.');
  const above = page.getByText('Could not check orders. Last shown information may be old.');
  await expect(notice).toBeVisible();
  await expect(above).toBeAttached();
  // The page makes up for a new notice above only in its next step, for which a busy machine takes a moment.
  await expect.poll(places).toEqual(before);
  await expect(above).not.toBeInViewport();

  await world.heal();
  await page.clock.fastForward(61_000);
  await expect(notice).toBeHidden();
  await expect(above).toBeHidden();
  await expect.poll(places).toEqual(before);
});

test('another size moves no button, however late its page comes', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('home-search').fill('school shoes');
  await page.getByTestId('home-search-submit').click();
  await page.getByText('School shoes, black', { exact: true }).first().click();
  const size = (name: string) => page.getByRole('radio', { name: `Size ${name}` });
  const places = () =>
    Promise.all([size('38').boundingBox(), page.getByRole('button', { name: 'Add to cart' }).boundingBox()]);
  await size('38').evaluate((one) => one.scrollIntoView({ block: 'end' }));
  const before = await places();
  await world.answerLate({ method: 'GET', path: '/consumer/products/*', ms: 1500, times: 2 });
  await size('36').click();
  await expect(size('36')).toBeChecked();
  await page.waitForTimeout(2500);
  expect(await places()).toEqual(before);
});
