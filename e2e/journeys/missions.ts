import { expect, test } from '../support/test';

test.describe('a customer plans', () => {
  test.use({ situation: 'two customers' });

  test('a wish becomes a plan whose list can be changed, and Saved keeps it', async ({ page, world, openGallery }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await openGallery('consumer/AppStack', { world: world.url, route: 'Assistant' });
    await page.getByRole('textbox', { name: 'Message Marevo AI' }).fill('plan a birthday for 300,000');
    await button('Send').dblclick();
    await expect(page.getByTestId('block-budget-check')).toContainText('within your budget');
    await button('More: Rice').click();
    await expect(page.getByText('About 3 bags (estimate)')).toBeVisible();

    await button('Back, close Marevo AI').click();
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByRole('button', { name: /^Saved/ }).click();
    await button('Open mission: a birthday').click();
    await expect(page.getByText('Status: active')).toBeVisible();
    await expect(page.getByText('3 × Rice · To buy')).toBeVisible();
    await world.loseAnswer({ method: 'PATCH', path: '/consumer/assistant/missions/*' });
    await button('Pause').dblclick();
    await expect(page.getByText('Status: paused')).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
    const changes = await world.requests({ method: 'PATCH', path: '/consumer/assistant/missions/*' });
    expect(changes.map(({ body }) => body)).toEqual([{ status: 'PAUSED' }]);

    await button('Delete mission: a birthday').click();
    await button('Delete mission').dblclick();
    await expect(page.getByRole('heading', { name: 'Saved', exact: true })).toBeVisible();
    await expect(page.getByText('Shopping missions')).toBeHidden();
  });
});

test.describe('a customer is remembered', () => {
  test.use({ situation: 'things to remember' });

  test('decides what the assistant knows, takes the data along, and leaves nothing behind', async ({
    page,
    world,
    openGallery,
  }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    const keptThreads = () => page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('thread')));
    await openGallery('consumer/AppStack', { world: world.url, route: 'Assistant' });
    await expect(page.getByText('These are a good start.')).toBeVisible();
    expect(await keptThreads()).not.toEqual([]);

    await openGallery('consumer/AppStack', { world: world.url, route: 'Profile' });
    await expect(page.getByText('Cement 50 kg')).toBeVisible();
    await expect(page.getByLabel('Preferred brands (comma-separated)')).toHaveValue('Omo, Sunlight');
    await button('Remove: You usually get delivery').dblclick();
    await expect(page.getByText('You usually get delivery')).toBeHidden();
    await expect(page.getByText(/ · {2}New$/)).toBeVisible();
    await button('Turn personalization off').click();
    await expect(page.getByText('What I noticed from your orders')).toBeHidden();

    const download = page.waitForEvent('download');
    await button('Export my data').click();
    expect((await download).suggestedFilename()).toBe('my-marevo-data.json');
    await expect(page.getByText('Your data was exported.')).toBeVisible();

    await expect(page.getByText('Preferred brands: Omo, Sunlight')).toBeVisible();
    await button('Delete my data').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Delete my data' }).dblclick();
    await expect(page.getByText('Your saved preferences, missions and notes were deleted.')).toBeVisible();
    await expect(page.getByText('Nothing yet.', { exact: true })).toBeVisible();
    await expect(page.getByText('Nothing saved yet.')).toBeVisible();
    await expect(page.getByLabel('Preferred brands (comma-separated)')).toHaveValue('');
    expect(await keptThreads()).toEqual([]);
    expect(await world.requests({ method: 'DELETE', path: '/consumer/agent/memory' })).toHaveLength(1);
  });
});
