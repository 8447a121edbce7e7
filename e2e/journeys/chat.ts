import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const POLL_MS = 15_000;

const button = (page: Page, name: string) => page.getByRole('button', { name });
const messageBox = (page: Page) => page.getByRole('textbox', { name: 'Message' });

async function write(page: Page, text: string) {
  await messageBox(page).fill(text);
  await button(page, 'Send').dblclick();
}

test.use({ situation: 'agent with customers and orders' });

test.beforeEach(async ({ page, world, openGallery }) => {
  await page.clock.install();
  await openGallery('chat/ChatThread', { world: world.url });
  await expect(page.getByRole('heading', { name: 'Marevo Support' })).toBeVisible();
});

test('a message whose answer is lost arrives once, and the support answers it', async ({ page, world }) => {
  await world.loseAnswer({ method: 'POST', path: '*/messages' });
  await write(page, 'Where is it?');
  // The conversation is read again, and shows the message.
  await expect(page.getByLabel(/^You, .+: Where is it\?\. (Sent|Read)$/)).toHaveCount(1);
  await expect(page.getByTestId('chat-messages').getByText('Not sent', { exact: true })).toBeHidden();
  await expect(page.getByText('Where is it?')).toHaveCount(1);

  const sent = await world.requests({ method: 'POST', path: '*/messages' });
  expect(sent).toHaveLength(1);
  const thread = sent[0]?.path.replace('/messages', '') ?? '';
  const { messages } = await world.holds<{ messages: { body: string }[] }>(thread);
  expect(messages.filter(({ body }) => body === 'Where is it?')).toHaveLength(1);

  await world.skipTime(10);
  await page.clock.fastForward(POLL_MS);
  await expect(page.getByLabel(/^You, .+: Where is it\?\. Read$/)).toBeInViewport();
});

test('a draft and the messages stay, whatever happens around them', async ({ page, world }) => {
  await messageBox(page).fill('Good morning');
  await button(page, 'Back to Chat').click();
  await page.getByText('Tap to open the chat again.').click();
  await expect(messageBox(page)).toHaveValue('Good morning');

  // Refuses several reads, since an earlier one may still be on its way.
  await world.refuse({ path: '*/chat/threads/*', status: 503, times: 9 });
  await page.clock.fastForward(POLL_MS);
  await expect(page.getByText('Could not refresh')).toBeVisible();
  await expect(page.getByText('The sugar is fine, the bread is not.')).toBeVisible();
  await world.heal();
  await button(page, 'Try again').click();
  await expect(page.getByText('Could not refresh')).toBeHidden();
  await expect(messageBox(page)).toHaveValue('Good morning');
});
