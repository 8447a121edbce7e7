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

  test('moves the money to a bank account, typed as it is printed, after a wrong code', async ({
    page,
    world,
    openSignedIn,
  }) => {
    const type = async (label: string, text: string) => {
      await page.getByLabel(label, { exact: true }).click();
      await page.keyboard.type(text);
    };
    await openSignedIn();
    await page.getByRole('tab', { name: 'Money' }).click();
    await type('How much? (UGX)', '60000');
    const withdraw = page.getByRole('button', { name: 'Withdraw UGX 60,000' });
    await expect(withdraw).toBeEnabled();

    await page.getByRole('button', { name: 'Change where money goes' }).click();
    await page.getByText('Bank account (where available)').click();
    await type('Bank name', 'Lakeview');
    await type('Bank code (SWIFT/BIC)', 'ABCDUG2L');
    await type('Name on the account', 'Grace Nakato');
    await type('Bank account number', '0140 1234 5678');
    await type('Enter account number again', '0140 1234 567');
    await expect(page.getByText('This is not the same number as above.')).toBeInViewport();
    await page.keyboard.type('8');
    await page.getByRole('button', { name: 'Send code to my email' }).click();
    const code = page.getByLabel('Code from your email');
    await expect(code).toBeVisible();
    const right = await world.newestCode();
    const wrong = right === '999999' ? '888888' : '999999';
    await type('Code from your email', wrong);
    const change = page.getByRole('button', { name: /^(Change|Add) payout account$/ });
    await change.click();
    await expect(code).toHaveValue('');
    await type('Code from your email', right);

    const account = { method: 'POST', path: '/invite-earn/bdp/payout-accounts' };
    await world.answerLate({ ...account, ms: 3000 });
    await change.click();
    await expect(withdraw).toBeDisabled();
    await expect(page.getByText('Account saved.')).toBeVisible();
    await expect(withdraw).toBeEnabled();
    const sent = await world.requests(account);
    expect(sent.map(({ body }) => body)).toMatchObject([
      { code: wrong },
      { code: right, accountNumber: '014012345678' },
    ]);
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
