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

  await link.click();
  await expect(page.getByRole('link', { name: 'Peter Mugisha' })).toBeVisible();
  await page.goBack();
  await page.getByTestId('security-google-row').click();
  await link.click();
  await page.getByRole('link', { name: 'Peter Mugisha' }).click();
  // Google's answer waits until the user opens this row again.
  await page.getByTestId('security-google-row').click();
  await expect(page.getByTestId('google-link-message')).toHaveText(
    'Google account peter.mugisha@example.com linked. You can now continue with Google.',
  );
  await expect(page.getByTestId('sign-in-status')).toHaveText('Linked');
  expect(await world.requests({ path: '/auth/marevo/security/google/finish' })).toHaveLength(1);
});
