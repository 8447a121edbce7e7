import { readFile } from 'node:fs/promises';
import { expect, test } from '../support/test';

test.describe('an agent', () => {
  test.use({ situation: 'agent with customers and orders' });

  test('shares the code, and withdraws what it has brought once', async ({ page, world, openSignedIn }) => {
    await openSignedIn();
    await page.getByRole('button', { name: 'Invite & Earn' }).click();
    await expect(page.getByText('NAKATO24', { exact: true })).toBeVisible();
    await expect(page.getByText('Merchant Partner · Live')).toBeVisible();
    // A browser has no share sheet: the message becomes a file.
    const shared = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Share my link' }).click();
    expect(await readFile(await (await shared).path(), 'utf8')).toBe(
      'Join Marevo with my code NAKATO24: https://marevo.example/join/NAKATO24',
    );

    await page.getByRole('button', { name: 'My money' }).click();
    await expect(page.getByText('UGX 66,000', { exact: true })).toHaveCount(2);
    await world.loseAnswer({ method: 'POST', path: '/invite-earn/bdp/payouts/request' });
    await page.getByLabel('How much? (UGX)').fill('20000');
    await page.getByRole('button', { name: 'Withdraw UGX 20,000' }).dblclick();
    await expect(page.getByText('Withdrawal request recorded. Check its status below.')).toBeVisible();
    await expect(page.getByText('UGX 45,500', { exact: true })).toHaveCount(2);
    const { history } = await world.holds<{ history: { amount: string }[] }>('/invite-earn/bdp/payouts');
    expect(history.filter(({ amount }) => amount === '20000')).toHaveLength(1);
  });
});

test.describe('somebody with other work', () => {
  test.use({ situation: 'nobody yet' });

  test('applies once to invite people, though the answer is lost', async ({ page, world, openGallery }) => {
    await openGallery('money/PartnerBdpEntry', { world: world.url });
    await page.getByRole('button', { name: 'Invite people to Marevo' }).click();
    await page.getByLabel('Full name').fill('Ruth Akello');
    await page.getByLabel('Phone number').fill('0772 123456');
    const application = { method: 'POST', path: '/invite-earn/bdp/apply' };
    await world.loseAnswer(application);
    await page.getByRole('button', { name: 'Apply' }).dblclick();
    await expect(page.getByText(/^Your application is with Marevo for review/)).toBeVisible();
    expect(await world.requests(application)).toHaveLength(1);
  });
});
