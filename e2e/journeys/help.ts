import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

/** How often an open case is read. */
const NEXT_READ_MS = 15_000;

test('a customer finds an answer without a connection, and keeps a half-typed reply', async ({
  context,
  page,
  world,
  openGallery,
}) => {
  await page.clock.install();
  await openGallery('consumer/AppStack', { world: world.url, route: 'Help' });
  await expect(page.getByText('Popular questions')).toBeVisible();
  await context.setOffline(true);
  await page.getByLabel('Search help').fill('my order is late');
  await page.getByRole('button', { name: 'My order is late. What can I do?' }).click();
  await expect(page.getByRole('button', { name: 'Go to my orders' })).toHaveCount(1);
  await context.setOffline(false);

  await page.getByRole('button', { name: 'Contact support' }).click();
  await page.getByLabel('What do you need help with?').fill('I want my money back');
  await page.getByRole('button', { name: 'Send to support' }).click();
  await expect(page.getByText(/person from support/).first()).toBeVisible();
  await page.getByRole('link', { name: 'More' }).first().click();
  await page.getByRole('button', { name: 'Help & support cases' }).click();
  await page.getByRole('link', { name: /^General help/ }).click();
  const reply = page.getByLabel('Reply to support');
  await reply.fill('It was the red');
  await world.writeMessage({ from: 'Marevo Support', text: 'Which one was it?' });
  await page.clock.fastForward(NEXT_READ_MS);
  await expect(page.getByText('Which one was it?')).toBeVisible();
  await expect(reply).toHaveValue('It was the red');
});
