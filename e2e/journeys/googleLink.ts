import { expect, test } from '../support/test';

test.use({ situation: 'existing e-mail' });

test('a signed-in agent comes back from Google without an end, and then links the account', async ({
  page,
  openGallery,
  world,
}) => {
  await openGallery('account/PasswordSecurity', { world: world.url });
  await page.getByTestId('security-google-row').click();
  const link = page.getByRole('button', { name: 'Link Google account' });

  const unfinished = page.waitForEvent('popup');
  await link.click();
  const left = await unfinished;
  // A tab that is closed before its page is there can block the one that opened it.
  await left.getByRole('link', { name: 'Peter Mugisha' }).waitFor();
  await left.close();
  await expect(link).toBeDisabled();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(link).toBeEnabled();

  const opened = page.waitForEvent('popup');
  await link.click();
  const tab = await opened;
  await tab.getByRole('link', { name: 'Peter Mugisha' }).click();
  // The return waits until somebody looks at the link.
  await tab.getByTestId('security-google-row').click();
  await expect(tab.getByTestId('google-link-message')).toHaveText(
    'Google account peter.mugisha@example.com linked. You can now continue with Google.',
  );
  await expect(tab.getByTestId('sign-in-status')).toHaveText('Linked');
  expect(await world.requests({ path: '/auth/marevo/security/google/finish' })).toHaveLength(1);
});
