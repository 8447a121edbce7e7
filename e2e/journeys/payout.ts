import { expect, test } from '../support/test';
import type { World } from '../support/World';

test.use({ situation: 'master agent of two businesses' });

const REQUEST = { method: 'POST', path: '/agents/master/*/payouts/request' };
const UNCONFIRMED = 'We could not confirm the request. Check your money before trying again.';

test.beforeEach(async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('tab', { name: 'Money' }).click();
});

/** How many payouts of this amount the server has recorded, and the keys of the requests for them. */
async function asked(world: World, amount: string) {
  const sent = await world.requests(REQUEST);
  const path = sent[0]?.path.replace('/request', '') ?? '';
  const { history } = await world.holds<{ history: { amount: string }[] }>(path);
  return {
    payouts: history.filter((one) => one.amount === amount).length,
    keys: sent.map(({ body }) => (body as { idempotencyKey: string }).idempotencyKey),
  };
}

test('a withdrawal without an answer stays locked, and is paid once', async ({ page, world }) => {
  const amount = page.getByLabel('How much? (UGX)');
  await amount.fill('20000');
  await expect(page.getByText('Fee: UGX 500')).toBeVisible();
  await expect(page.getByText('Total taken from your balance: UGX 20,500')).toBeVisible();

  await world.refuse({ ...REQUEST, status: 503 });
  const withdraw = page.getByRole('button', { name: 'Withdraw UGX 20,000' });
  await withdraw.dblclick();
  await expect(page.getByText(UNCONFIRMED)).toBeVisible();
  await expect(amount).not.toBeEditable();

  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(amount).toBeHidden();
  await page.getByRole('tab', { name: 'Money' }).click();
  await expect(page.getByText(UNCONFIRMED)).toBeVisible();
  await expect(amount).toHaveValue('20000');
  await expect(amount).not.toBeEditable();

  await withdraw.dblclick();
  await expect(page.getByText("Today's request: UGX 20,000")).toBeVisible();
  await expect(page.getByText('Withdrawal request recorded. Check its status below.')).toBeVisible();
  const { payouts, keys } = await asked(world, '20000');
  expect(payouts).toBe(1);
  expect(keys).toEqual([keys[0], keys[0]]);
});

test('a withdrawal whose answer is lost shows up by itself', async ({ page, world }) => {
  await page.getByLabel('How much? (UGX)').fill('60000');
  await expect(page.getByText('Fee: FREE')).toBeVisible();
  await world.loseAnswer(REQUEST);
  await page.getByRole('button', { name: 'Withdraw UGX 60,000' }).click();
  await expect(page.getByText('Withdrawal request recorded. Check its status below.')).toBeVisible();
  await expect(page.getByText(UNCONFIRMED)).toBeHidden();
  expect(await asked(world, '60000')).toMatchObject({ payouts: 1, keys: [expect.any(String)] });
});
