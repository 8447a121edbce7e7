import { idOf } from '@marevo/sandbox';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'orders of every kind' });

test('the agent finds the order that needs the customer, and one by its number', async ({ page, openSignedIn }) => {
  // High enough for the whole list: it draws no rows that are far below the screen.
  await page.setViewportSize({ width: 412, height: 1400 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('button', { name: 'Open Orders' }).click();
  const orders = page.getByRole('link', { name: /^Order / });
  await expect(orders).toHaveCount(11);
  await expect(page.getByText('1 order needs you', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Show', exact: true }).click();
  await expect(orders).toHaveText([/Substitute offered/]);

  await page.getByRole('tab', { name: /^All/ }).click();
  const search = page.getByLabel('Find an order by number');
  // The number as the agent's own pages show it.
  await search.fill('MRV-104170');
  await expect(orders).toHaveText([/MRV-104170 · /]);
  await search.fill('nonsense');
  await expect(page.getByText('No order matches "nonsense".')).toBeVisible();
  await page.getByRole('button', { name: 'Show all orders' }).click();
  await expect(orders).toHaveCount(11);
  await orders.first().click();
  await expect(page.getByText(/^MRV-104231 · .*placed/)).toBeVisible();
});

test('list and Home follow an order that moved on while another page lay above them', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  const attention = page.getByText('1 order needs your attention');
  await expect(attention).toBeVisible();
  await page.getByRole('button', { name: 'Open Orders' }).click();
  await page.getByRole('link', { name: /^Order .*Substitute offered/ }).click();
  const [number = ''] = (await page.getByText(/^MRV-\d+ · .*placed/).innerText()).split(' ');
  await world.updateOrder({ number, state: 'COMPLETE' });
  await page.getByRole('link', { name: 'My orders' }).click();
  await expect(page.getByText('1 order needs you', { exact: true })).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByTestId('home-screen')).toBeVisible();
  await expect(attention).toBeHidden();
});

const orderPage = (orderId: string) => ({ route: 'OrderDetail', params: JSON.stringify({ orderId }), assisted: '' });

test('where the PIN is on another phone, the agent gets help', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...orderPage(idOf('MRV-104231')) });
  await expect(page.getByText(/^The PIN is not on this device\./)).toBeVisible();
  await page.getByRole('button', { name: 'Get help with PIN' }).dblclick();
  await expect(page.getByText(/^Help requested\. Marevo must check the handover\./)).toBeVisible();
  expect(await world.requests({ path: `/consumer/orders/${idOf('MRV-104231')}/assisted-pin-help` })).toHaveLength(1);
});

test('a part of an order is cancelled once, also when the answer is lost', async ({ page, openGallery, world }) => {
  const CANCEL = { method: 'POST', path: '/consumer/cancellations' };
  await openGallery('consumer/AppStack', { world: world.url, ...orderPage(idOf('MRV-104310')) });
  await page.getByRole('button', { name: 'Cancel this item' }).click();
  await page.getByRole('button', { name: 'Why are you cancelling?' }).click();
  await page.getByText("It's taking too long").click();
  await world.loseAnswer(CANCEL);
  await page.getByRole('button', { name: 'Request cancellation' }).dblclick();
  await expect(page.getByText('Cancellation requested — pending review.')).toBeVisible();
  await expect(page.getByText(/^Refund requested\..+ · UGX\s/)).toBeVisible();
  const asked = await world.requests(CANCEL);
  expect(asked.map(({ body }) => body)).toEqual([expect.objectContaining({ reasonCode: 'TAKING_TOO_LONG' })]);

  await page.reload();
  await expect(page.getByText('Cancellation requested — pending review.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cancel this item' })).toBeHidden();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('"Show" leads to all orders that Home has told of', async ({ page, world, openSignedIn }) => {
    await world.updateOrder({ number: 'MRV-104170', state: 'DELIVERY_FAILED' });
    await openSignedIn();
    await shopFor(page, 'Amina Nansubuga');
    await expect(page.getByText('2 orders need your attention')).toBeVisible();
    await page.getByRole('button', { name: 'Open Orders' }).click();
    await expect(page.getByText('2 orders need you', { exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'Show', exact: true }).click();
    const orders = page.getByRole('link', { name: /^Order / });
    await expect(orders).toHaveCount(2);
    for (const order of await orders.all()) await expect(order).toBeInViewport({ ratio: 0.9 });
  });

  test.describe('below what the customer usually buys', () => {
    test.use({ situation: 'agent with customers and orders' });

    test('a tap on an order that has just been pushed away opens no other order', async ({
      page,
      world,
      openSignedIn,
    }) => {
      await openSignedIn();
      await shopFor(page, 'Amina Nansubuga');
      await world.answerLate({ method: 'GET', path: '/consumer/purchase-history', ms: 3000 });
      await page.getByRole('button', { name: 'Open Orders' }).click();
      const second = page.getByRole('link', { name: /^Order / }).nth(1);
      await second.click({ trial: true });
      const { x = 0, y = 0 } = (await second.boundingBox()) ?? {};
      const met = await page.evaluate(
        ([x, y]) =>
          new Promise((resolve) => {
            const look = () => {
              if (!document.body.textContent?.includes('Your usual')) return;
              watcher.disconnect();
              resolve(document.elementFromPoint(x, y)?.closest('[role=link]')?.textContent);
            };
            const watcher = new MutationObserver(look);
            watcher.observe(document.body, { childList: true, subtree: true });
          }),
        [x + 60, y + 20] as const,
      );
      expect(met).toBeUndefined();
    });

    test('"All" shows orders, also where the notice of those that wait comes back above them', async ({
      page,
      openSignedIn,
    }) => {
      await openSignedIn();
      await shopFor(page, 'Amina Nansubuga');
      await page.getByRole('button', { name: 'Open Orders' }).click();
      await page.getByRole('button', { name: 'Show', exact: true }).click();
      const orders = page.getByRole('link', { name: /^Order / });
      await expect(orders).toHaveCount(1);
      await page.waitForTimeout(3100); // By then the page has stopped keeping the orders in view.
      await page.getByRole('tab', { name: /^All/ }).click();
      await expect(page.getByText('1 order needs you', { exact: true })).toBeAttached();
      await expect(orders.first()).toBeInViewport({ ratio: 0.9 });
    });
  });
});
