import { expect, test } from '../support/test';

const MESSAGES = '/gallery/chats/*/messages';

test('messages queued without a connection go out once each when the server is back', async ({
  page,
  world,
  openGallery,
}) => {
  const server = `${world.url}/**`;
  const queue = async (text: string) => {
    await page.getByRole('textbox', { name: 'Message' }).fill(text);
    await page.getByRole('button', { name: 'Queue the message' }).click();
  };
  const arrived = async () =>
    (await world.requests({ path: MESSAGES })).map(({ body }) => (body as { text: string }).text);

  await page.route(server, (route) => route.abort('connectionrefused'));
  await openGallery('offline/OfflineBanner', { world: world.url });
  await queue('Two bags of rice');
  await expect(page.getByText("1 message will send when you're back online.")).toBeVisible();
  await queue('And one of beans');
  await expect(page.getByText("2 messages will send when you're back online.")).toBeVisible();
  await page.reload();
  await expect(page.getByText("You're offline.")).toBeVisible();

  await page.unroute(server);
  await expect(page.getByText('Online, 0 in the queue')).toBeVisible();
  expect(await arrived()).toEqual(['Two bags of rice', 'And one of beans']);
});

test('a refused message can be sent again or discarded', async ({ page, world, openGallery }) => {
  await world.refuse({ path: MESSAGES, times: 2, status: 409, body: { message: 'The shop is closed.' } });
  await openGallery('offline/OfflineBanner', { world: world.url });
  for (const text of ['Sugar', 'Salt']) {
    await page.getByRole('textbox', { name: 'Message' }).fill(text);
    await page.getByRole('button', { name: 'Queue the message' }).click();
    await expect(page.getByText(`"${text}" was not sent: The shop is closed.`)).toBeVisible();
  }

  await page.getByRole('button', { name: 'Discard' }).last().click();
  await expect(page.getByText('"Salt" was not sent')).toBeHidden();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText('Online, 0 in the queue')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Online, 0 in the queue')).toBeVisible();

  const requests = await world.requests({ path: MESSAGES });
  expect(requests.map(({ body, status }) => [(body as { text: string }).text, status])).toEqual([
    ['Sugar', 409],
    ['Salt', 409],
    ['Sugar', 200],
  ]);
  expect(requests[2]?.headers['x-client-operation-id']).toBe(requests[0]?.headers['x-client-operation-id']);
});
