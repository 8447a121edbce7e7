import { expect, test } from '../support/test';

test.use({ situation: 'agent with devices' });

const SECURITY = '/auth/marevo/security';

test('an agent protects the account, also when the page cannot be refreshed', async ({ page, openGallery, world }) => {
  await openGallery('account/PasswordSecurity', { world: world.url });

  await page.getByRole('switch', { name: 'Two-step verification' }).click();
  const sendTestCode = page.getByRole('button', { name: 'Send a test code by Email' });
  // Brings the button to the lower edge, where people tap it who scroll on until they see it.
  await sendTestCode.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await sendTestCode.dblclick();
  const twoStepCode = page.getByLabel('Enter the code to turn it on');
  await expect(twoStepCode).toBeInViewport({ ratio: 1 });
  await twoStepCode.fill(await world.newestCode());
  await expect(page.getByText('On — codes go to grace.nakato@example.com')).toBeInViewport({ ratio: 1 });
  expect(await world.requests({ path: `${SECURITY}/two-step/*` })).toHaveLength(2);

  await page.getByRole('button', { name: /^Manage devices/ }).click();
  await page.getByRole('button', { name: 'Sign out of all other devices' }).click();
  await page.getByRole('button', { name: 'Sign out other devices' }).dblclick();
  await expect(page.getByText('3 other devices were signed out.')).toBeVisible();
  await expect(page.getByText("You're only signed in on this device.")).toBeVisible();
  expect(await world.requests({ path: `${SECURITY}/sessions/sign-out-others` })).toHaveLength(1);

  const email = page.getByRole('button', { name: /^Email\./ });
  await email.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await email.click();
  await expect(page.getByLabel('New email address')).toBeInViewport({ ratio: 1 });
  await page.getByLabel('New email address').fill('nakato.new@example.com');
  await page.getByRole('button', { name: 'Send code' }).click();
  const emailCode = page.getByLabel('Code sent to the new address');
  await expect(emailCode).toBeVisible();
  await world.refuse({ method: 'GET', path: SECURITY, status: 503, body: { message: 'Busy.' } });
  await emailCode.fill(await world.newestCode());
  await expect(page.getByText('Email updated and verified.')).toBeVisible();
  await expect(page.getByText("Couldn't refresh — showing saved information")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Email. nakato.new@example.com' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Your devices' })).toBeVisible();

  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText("Couldn't refresh — showing saved information")).toBeHidden();
  await expect(page.getByRole('button', { name: 'Email. nakato.new@example.com' })).toBeVisible();
});
