import type { Page } from '@playwright/test';
import { expect, test } from '../support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const conversation = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

interface Entry {
  title: string;
}

test.describe('an agent', () => {
  test.use({ situation: 'agent with customers and orders' });

  test.beforeEach(async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.getByRole('tab', { name: 'Chats' }).click();
    await expect(button(page, /^Open conversation with Esther Nabirye/)).toBeVisible();
  });

  test('opens one case with the support although the first answer is lost', async ({ page, world }) => {
    const cases = async () => (await world.holds<Entry[]>('/agents/commerce/chat/inbox?kind=SUPPORT')).length;
    const before = await cases();
    await world.loseAnswer({ method: 'POST', path: '*/chat/support' });
    await button(page, 'Chat with Support').click();
    await button(page, 'Order problem').click();
    await button(page, 'Start chat').click();
    await expect(page.getByText('Retry this same request to avoid creating a second case.')).toBeVisible();

    await button(page, 'Back').click();
    await page.getByRole('tab', { name: 'Money' }).click();
    await page.getByRole('tab', { name: 'Chats' }).click();
    await button(page, 'Chat with Support').click();
    await button(page, 'Retry chat').click();
    await expect(conversation(page, 'Marevo Support')).toBeVisible();
    expect(await cases()).toBe(before + 1);

    await button(page, 'Back to Chat').click();
    await expect(button(page, /^Open conversation with Marevo Support/)).toHaveCount(before + 1);
  });

  test('chooses another topic when the support has refused one', async ({ page, world }) => {
    await world.refuse({ path: '*/chat/support', status: 422, body: { message: 'You have an open case about this.' } });
    await button(page, 'Chat with Support').click();
    await button(page, 'Order problem').click();
    await button(page, 'Start chat').click();
    await expect(page.getByText('You have an open case about this.')).toBeVisible();
    await button(page, 'Money problem').click();
    await button(page, 'Start chat').click();
    await expect(page.getByText('Support · Money problem')).toBeVisible();
    const starts = await world.requests({ path: '*/chat/support' });
    expect(new Set(starts.map(({ body }) => (body as { clientRequestId: string }).clientRequestId)).size).toBe(2);
  });

  test('finds a chat by a word in it, with one search', async ({ page, world }) => {
    await page.getByRole('textbox', { name: 'Find a chat' }).pressSequentially('collection point ', { delay: 40 });
    await expect(button(page, /^Open conversation/)).toHaveCount(1);
    await expect(button(page, /^Open conversation with Owino Market Traders Ltd/)).toBeVisible();
    expect(await world.requests({ path: '/agents/commerce/chat/inbox?q=*' })).toHaveLength(1);
  });

  test('writes to the master agent, and comes back to the inbox', async ({ page, world }) => {
    await world.loseAnswer({ method: 'POST', path: '*/chat/network' });
    await button(page, 'Message your Master Agent').click();
    await expect(page.getByRole('alert')).toHaveText(/Check your connection and try again/);
    await button(page, 'Message your Master Agent').click();
    await expect(conversation(page, 'Owino Market Traders Ltd')).toBeVisible();
    await button(page, 'Back to Chat').click();
    await expect(button(page, 'Open conversation with Owino Market Traders Ltd, Agent network')).toBeVisible();
  });

  test('reads a chat beside the inbox in a wide window', async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 900 });
    await expect(page.getByText('Choose a conversation')).toBeVisible();
    await button(page, /^Open conversation with Owino Market Traders Ltd/).click();
    await expect(conversation(page, 'Owino Market Traders Ltd')).toBeVisible();
    await expect(button(page, 'Open conversation with Owino Market Traders Ltd, Agent network')).toBeVisible();
    await expect(button(page, 'Back to Chat')).toHaveCount(0);
  });

  test('goes on writing in a chat when the tablet is turned', async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 800 });
    const row = button(page, /^Open conversation with Owino Market Traders Ltd/);
    await row.click();
    const box = page.getByRole('textbox', { name: 'Message' });
    await box.pressSequentially('On my ');
    for (const [width, height] of [
      [800, 1280],
      [1280, 800],
      [800, 1280],
    ] as const) {
      await page.setViewportSize({ width, height });
      await expect(box).toBeFocused();
      await expect(row).toHaveCount(width === 800 ? 0 : 1);
    }
    await page.keyboard.type('way');
    await expect(box).toHaveValue('On my way');
    for (const back of [button(page, 'Back to Chat'), page.getByRole('tab', { name: 'Chats' })]) {
      await back.click();
      await expect(row).toBeVisible();
      await page.setViewportSize({ width: 1280, height: 800 });
      await row.click();
      await page.setViewportSize({ width: 800, height: 1280 });
      await expect(row).toHaveCount(0);
    }
  });
});

test.describe('an agent with many chats', () => {
  test.use({ situation: 'busy chats' });

  test('finds the inbox behind a conversation as it was, also by its tab', async ({ page, openSignedIn }) => {
    await openSignedIn();
    const chats = page.getByRole('tab', { name: 'Chats' });
    await chats.click();
    await page.getByRole('textbox', { name: 'Find a chat' }).fill('a');
    await page.getByRole('tab', { name: 'Agent network' }).click();
    await button(page, /Busy Traders 2,/).hover();
    await page.mouse.wheel(0, 2000);
    const row = button(page, /Busy Traders 45,/);
    await row.scrollIntoViewIfNeeded();
    const place = async () => (await row.boundingBox())?.y;
    const before = await place();
    for (const back of [button(page, 'Back to Chat'), chats]) {
      await row.dblclick();
      await expect(conversation(page, 'Busy Traders 45')).toBeVisible();
      await expect(row).toHaveCount(0);
      await back.click();
      await expect(row).toBeVisible();
      expect(await place()).toBe(before);
    }
    await page.getByTestId('chat-inbox').evaluate((list) => list.scrollTo(0, 0));
    await expect(page.getByRole('textbox', { name: 'Find a chat' })).toHaveValue('a');
    await expect(page.getByRole('tab', { name: 'Agent network' })).toHaveAttribute('aria-selected', 'true');
  });
});

test.describe('a master agent', () => {
  test.use({ situation: 'master agent of two businesses' });

  test('chats with an agent, and finds the inbox behind the chat', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await button(page, 'My agents').click();
    await button(page, 'Chat with Allan Kirabo').click();
    await expect(conversation(page, 'Allan Kirabo')).toBeVisible();
    await button(page, 'Back to Chat').click();
    await expect(button(page, 'Chat with Support')).toBeVisible();
    await expect(button(page, /^Open conversation with Allan Kirabo/)).toBeVisible();
    await expect(button(page, 'Message your Master Agent')).toHaveCount(0);
  });
});
