import { passGoogle } from '../support/passGoogle';
import { expect, test } from '../support/test';

const CODE = { name: 'Email code' };

test('an agent signs in, stays signed in after a reload, and signs out for good', async ({ page, openApp, world }) => {
  await openApp();
  await expect(page.getByRole('heading', { name: 'Sign in to Marevo Agents' })).toBeVisible();
  const app = await passGoogle(page, 'Grace Nakato');
  await expect(app.getByText('What do you want to do?')).toBeVisible();
  await app.reload();
  await app.getByRole('button', { name: 'Account' }).click();
  await app.getByRole('button', { name: 'Sign out' }).click();
  await expect(app.getByTestId('sign-in-screen')).toBeVisible();
  await expect.poll(() => world.requests({ path: '/auth/logout' })).toHaveLength(1);
  await app.reload();
  await expect(app.getByTestId('sign-in-screen')).toBeVisible();
  expect(await world.requests({ path: '/auth/marevo/google/finish' })).toHaveLength(1);
});

test.describe("another app's account", () => {
  test.use({ situation: "another app's account" });

  test('a sign-in that leads nowhere says why, and the next one can start', async ({ page, openApp }) => {
    await openApp();
    await page.route('**/google/start', (route) => route.abort('connectionrefused'));
    await page.getByTestId('google-continue').click();
    const error = page.getByTestId('sign-in-error');
    await expect(error).toHaveText('Could not reach Marevo. Check your connection and try again.');
    await page.unroute('**/google/start');

    const cancelled = await passGoogle(page, 'Cancel');
    await expect(cancelled.getByTestId('sign-in-cancelled')).toBeVisible();

    const refused = await passGoogle(cancelled, 'Aisha Nalubega');
    await expect(refused.getByTestId('sign-in-error')).toHaveText(
      'This account cannot be used in Marevo Agents. Continue with another Google account.',
    );
    await expect(refused.getByTestId('google-continue')).toBeEnabled();
  });
});

test.describe('an account with a two-step code', () => {
  test.use({ situation: 'agent with two-step code' });

  test('the right code signs in as soon as it is typed, also where the phone ended the app behind the mail', async ({
    page,
    openApp,
    world,
  }) => {
    await openApp();
    const app = await passGoogle(page, 'Joseph Okello');
    const field = app.getByRole('textbox', CODE);
    await expect(app.getByRole('button', { name: /^Resend in \d+s$/ })).toBeDisabled();
    const code = await world.newestCode();
    await field.fill(code === '111111' ? '111112' : '111111');
    await expect(app.getByText('That code is not right. Check it and try again.')).toBeVisible();
    await expect(field).toHaveValue('');
    await app.reload();
    await field.fill(code);
    await expect(app.getByRole('button', { name: 'Account' })).toBeVisible();
    expect(await world.requests({ path: '/auth/marevo/login/two-step' })).toHaveLength(2);
  });
});

test.describe('an account that has the e-mail address already', () => {
  test.use({ situation: 'existing e-mail' });

  test('a code links Google to it, after a new start when the first one has expired', async ({
    page,
    openApp,
    world,
  }) => {
    await openApp();
    const first = await passGoogle(page, 'Peter Mugisha');
    await expect(first.getByTestId('confirm-google-link-screen')).toBeVisible();
    await world.skipTime(11 * 60);
    await first.getByRole('textbox', CODE).fill(await world.newestCode());
    await expect(first.getByRole('heading', { name: 'Start again' })).toBeVisible();

    await first.getByRole('button', { name: 'Continue with Google' }).click();
    const second = await passGoogle(first, 'Peter Mugisha');
    await expect(second.getByTestId('confirm-google-link-screen')).toBeVisible();
    await second.reload();
    await second.getByRole('textbox', CODE).fill(await world.newestCode());
    await expect(second.getByRole('button', { name: 'Account' })).toBeVisible();
  });
});
