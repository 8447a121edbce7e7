import { expect, test } from '../support/test';

test('a long chat keeps the place of its reader while messages come and go', async ({ page, openGallery }) => {
  await openGallery('chat/MessageList');
  await page.getByRole('tab', { name: '2,000' }).click();
  const newest = page.getByText('Message 2000.');
  await expect(newest).toBeInViewport();

  const read = page.getByText('Message 1990.');
  const place = async () => Math.round((await read.boundingBox())?.y ?? 0);
  const theyWrite = page.getByRole('button', { name: 'Let them write' });
  await newest.hover();
  await page.mouse.wheel(0, -700);
  await expect(page.getByRole('button', { name: 'Jump to the newest message' })).toBeVisible();
  const before = await place();
  await theyWrite.click();
  await theyWrite.click();
  const jump = page.getByRole('button', { name: '2 new messages. Jump to the newest' });
  await expect(jump).toBeVisible();
  expect(await place()).toBe(before);

  await jump.click();
  await expect(page.getByText('One more thing.').last()).toBeInViewport();
  await expect(jump).toBeHidden();

  const box = page.getByRole('textbox', { name: 'Write a message' });
  await box.pressSequentially('On my way');
  await box.press('Enter');
  await expect(page.getByLabel(/^You, .+: On my way\. Sent$/)).toBeInViewport();
  await expect(box).toHaveValue('');
  await expect(box).toBeFocused();
});
