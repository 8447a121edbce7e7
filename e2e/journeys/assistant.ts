import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const TURN = '/agents/commerce/assistant/turn';
const WHERE = 'Where is the order of Charles?';
const THERE = 'MRV-104229 for Charles Okot is ready for pickup.';

const button = (page: Page, name: string) => page.getByRole('button', { name });
const box = (page: Page) => page.getByRole('textbox', { name: 'Ask Marevo AI' });

async function ask(page: Page, question: string) {
  await box(page).fill(question);
  await button(page, 'Send').dblclick();
}

test.use({ situation: 'agent with customers and orders' });

test.beforeEach(async ({ page, openSignedIn }) => {
  await openSignedIn();
  await button(page, 'Open Marevo AI').click();
  await expect(page.getByText('Open Customers and tap "Add a customer".')).toBeVisible();
});

test('an answer that gets lost leaves one question on the server, and the history finds it', async ({
  page,
  world,
}) => {
  await ask(page, 'How much can I withdraw?');
  await expect(page.getByText(/UGX\s66,000/)).toBeVisible();

  await world.loseAnswer({ path: TURN });
  await ask(page, WHERE);
  await expect(page.getByText('Connection lost. Check your chat history before retrying.')).toBeVisible();
  await expect(box(page)).not.toBeEditable();
  await button(page, 'Retry').click();
  await expect(page.getByText(THERE)).toBeVisible();
  await expect(box(page)).toBeEditable();

  const asked = await world.requests({ path: TURN });
  expect(asked.map(({ body }) => (body as { text: string }).text)).toEqual(['How much can I withdraw?', WHERE]);
  const [thread] = await world.holds<{ conversation_id: string }[]>('/agents/commerce/assistant/threads?q=');
  const { messages } = await world.holds<{ messages: { text: string }[] }>(
    `/agents/commerce/assistant/threads/${thread?.conversation_id}/messages`,
  );
  expect(messages.filter(({ text }) => text === WHERE)).toHaveLength(1);

  await button(page, 'Conversation history').click();
  await page.getByRole('textbox', { name: 'Search chats' }).fill('charles');
  await expect(button(page, 'MRV-104197')).toBeHidden();
  await button(page, 'Marevo · How do I add a customer?').click();
  await expect(page.getByText(THERE)).toBeVisible();
});

test('nothing typed is lost when a question is refused or the agent leaves', async ({ page, world }) => {
  await world.refuse({ path: TURN, status: 422, body: { message: 'Ask about your work, please.' } });
  await ask(page, 'Sing a song');
  await expect(page.getByText('Ask about your work, please.')).toBeVisible();
  await expect(box(page)).toHaveValue('Sing a song');

  await world.answerLate({ path: TURN, ms: 3000 });
  await ask(page, WHERE);
  await box(page).fill('And the one of Amina?');
  await button(page, 'Back').click();
  await button(page, 'Open Marevo AI').click();
  await expect(page.getByText('Marevo is thinking…')).toBeVisible();
  await expect(box(page)).toHaveValue('And the one of Amina?');
  await expect(page.getByText(THERE)).toBeVisible();
  await expect(page.getByText(WHERE)).toHaveCount(1);
});
