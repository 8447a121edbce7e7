import { expect, test } from '../support/test';

/** How long until the app checks its connection again: until then, it takes a lost answer for a lost connection. */
const NEXT_PROBE_MS = 15_000;

test.use({ situation: 'two customers' });

test('a customer finds a shop and writes to it: a lost answer makes no second message, and typed text stays', async ({
  page,
  world,
  openGallery,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const box = page.getByRole('textbox', { name: 'Message', exact: true });
  const openShop = async () => {
    await page.getByRole('textbox', { name: 'Store name' }).fill('kasozi');
    await page.getByRole('link', { name: 'Chat with Kasozi General Store' }).click();
    await expect(page.getByRole('heading', { name: 'Kasozi General Store' })).toBeVisible();
  };
  await page.clock.install();
  await openGallery('consumer/AppStack', { world: world.url, route: 'MerchantSearch' });
  await openShop();

  const marks = () => world.requests({ method: 'POST', path: '/consumer/messages/*/read' });
  await expect.poll(marks).toHaveLength(1);
  const chat = (await marks())[0]?.path.replace('/read', '') ?? '';

  await world.loseAnswer({ method: 'POST', path: chat });
  await box.fill('Do you have beans?');
  await button('Send').dblclick();
  await expect(page.getByText('Not sent', { exact: true })).toBeVisible();
  await page.clock.fastForward(NEXT_PROBE_MS);
  await expect(page.getByText('Not sent', { exact: true })).toBeHidden();
  await expect(page.getByText('Do you have beans?')).toHaveCount(1);

  const sent = () => world.requests({ method: 'POST', path: chat });
  await expect.poll(sent).toHaveLength(2);
  const [first, second] = await sent();
  expect(second?.body).toEqual(first?.body);
  const authorization = first?.headers.authorization ?? '';
  const held = await page.request.get(world.url + chat, { headers: { authorization } });
  const messages: { body: string }[] = await held.json();
  expect(messages.filter(({ body }) => body === 'Do you have beans?')).toHaveLength(1);

  await box.fill('And how much is');
  await button('Back to chats').click();
  await openShop();
  await expect(box).toHaveValue('And how much is');
});
