import type { Page } from '@playwright/test';
import { askAsMember } from '../support/askAsMember';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const TURN = { method: 'POST', path: '/consumer/assistant/turn' };

// Conversations below the one in front stay open, each with a box of its own.
const box = (page: Page) => page.getByLabel('Message Marevo AI').filter({ visible: true });

async function ask(page: Page, text: string) {
  await box(page).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick();
}

test('a customer comes from a wish to the checkout, and each double tap does one thing', async ({
  page,
  world,
  openGallery,
}) => {
  test.slow();
  await openGallery('consumer/AppStack', { world: world.url, route: 'Assistant' });
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().dblclick();
  await ask(page, 'cement 10 bags');
  await press(/^Save/);
  await expect(page.getByText('Saved. You can find it in "More", under "Saved items & missions".')).toBeVisible();
  await press(/^Add .* to cart$/);
  await expect(page.getByRole('heading', { name: 'Your cart' })).toBeVisible();
  await expect(page.getByText(/^10 × Cement/)).toBeVisible();
  await press('Review and confirm');
  await press('Continue to checkout');
  await expect(page.getByRole('heading', { name: 'Checkout' })).toBeVisible();

  const said = (await world.requests(TURN)).map(({ body }) => body as { text?: string; action?: { type: string } });
  expect(said.map(({ text, action }) => text ?? action?.type)).toEqual(['cement 10 bags', 'add_item', 'review_cart']);
  expect(await world.requests({ method: 'POST', path: '/consumer/saved-items' })).toHaveLength(1);
});

test('a question stands where it was asked, once, whatever becomes of its answer', async ({
  page,
  world,
  openGallery,
}) => {
  test.slow();
  await openGallery('consumer/AppStack', { world: world.url, route: 'Assistant' });
  const question = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
  const startAnother = async () => {
    await page.getByRole('button', { name: 'New chat' }).click();
    await expect(page.getByRole('img', { name: 'Marevo AI' })).toBeVisible();
  };
  const openFromChats = async (name: RegExp) => {
    await page.getByRole('tab', { name: /Chats$/ }).click();
    await page.getByRole('button', { name }).click();
  };
  await ask(page, 'help');
  await expect(page.getByText('Hello!')).toBeVisible();

  await world.refuse({ ...TURN, status: 500 });
  await ask(page, 'rolex');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await startAnother();
  await expect(question('rolex')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Try again' })).toHaveCount(0);

  // The answer comes while the customer is elsewhere.
  await world.answerLate({ ...TURN, ms: 3000 });
  await ask(page, 'sugar');
  await openFromChats(/help/);
  await expect(question('rolex')).toHaveCount(1);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Choose your food')).toBeVisible();
  await expect(question('rolex')).toHaveCount(1);

  await world.loseAnswer(TURN);
  await ask(page, 'a mechanic');
  await openFromChats(/sugar/);
  await expect(question('sugar')).toHaveCount(1);
  await expect(page.getByText('This is what I found.')).toBeVisible();
  await openFromChats(/help/);
  await expect(question('a mechanic')).toHaveCount(1);
  await expect(page.getByTestId('block-motor-service-results')).toBeVisible();

  const ids = (await world.requests(TURN)).map(({ body }) => (body as { client_message_id: string }).client_message_id);
  expect([ids.length, new Set(ids).size]).toEqual([5, 4]);
});

test('a conversation of 300 questions opens at its end, and can be read back', async ({ page, world, openGallery }) => {
  test.slow();
  const say = await askAsMember(world, 'CUSTOMER');
  const questions = ['cement 10 bags', 'rolex', 'a house'];
  for (let turn = 1; turn <= 300; turn += 1) {
    const text = turn % 2 ? (questions[turn % 3] ?? '') : `help with no. ${turn}`;
    await say('POST', TURN.path, { client_message_id: `turn-${turn}`, text });
  }
  await openGallery('consumer/AppStack', { world: world.url, route: 'Assistant' });
  await page.getByText('help with no. 300').hover();
  await expect(page.getByText('help with no. 300')).toBeInViewport();
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    // Questions from two pages earlier.
    await expect(page.getByText(/^help with no\. 2[0-7]/).first()).toBeVisible({ timeout: 100 });
  }).toPass();
});
