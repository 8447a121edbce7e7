import { expect, test } from '../support/test';

test('the app lock outlives a restart, and only the user of the phone gets past it', async ({ page, openSignedIn }) => {
  // The browser's question stands in for the phone's prompt.
  const prompts: string[] = [];
  let passes = true;
  page.on('dialog', async (prompt) => {
    prompts.push(prompt.message());
    await (passes ? prompt.accept() : prompt.dismiss());
  });
  const locked = page.getByRole('heading', { name: 'Marevo is locked' });
  const account = page.getByRole('button', { name: 'Account' });

  await openSignedIn();
  await account.click();
  await page.getByRole('button', { name: 'Sign-in & security' }).click();
  const lock = page.getByRole('switch', { name: 'Use biometrics to unlock Marevo' });
  await lock.click();
  await expect(lock).toBeChecked();

  passes = false;
  await page.reload();
  await expect(locked).toBeVisible();
  await page.getByRole('button', { name: 'Unlock' }).click();
  await expect.poll(() => prompts.slice(1)).toEqual(['Unlock Marevo', 'Unlock Marevo']);
  await expect(locked).toBeVisible();
  await expect(account).toBeHidden();

  passes = true;
  await page.getByRole('button', { name: 'Unlock' }).click();
  await expect(account).toBeVisible();
  await expect(locked).toBeHidden();
});

test('what was open stays as it was, out of sight and out of reach', async ({ page, openGallery }) => {
  page.on('dialog', (prompt) => prompt.accept());
  await openGallery('security/AppLockGate');
  await page.getByRole('button', { name: 'Turn on app lock' }).click();
  await expect(page.getByRole('button', { name: 'Turn off app lock' })).toBeVisible();
  await page.getByLabel('A note that is not sent yet').fill('Two bags of rice');
  await page.getByRole('button', { name: 'Open a dialog' }).click();
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeFocused();

  const goTo = (state: 'hidden' | 'visible') =>
    page.evaluate((next) => {
      Object.defineProperty(document, 'visibilityState', { value: next, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await goTo('hidden');
  await expect(page.getByRole('heading', { name: 'Marevo is locked' })).toBeVisible();
  // The lock lies above the dialog that was open.
  await expect(page.getByRole('button', { name: 'Confirm' }).click({ trial: true, timeout: 500 })).rejects.toThrow();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Unlock' })).toBeFocused();

  await goTo('visible');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByLabel('A note that is not sent yet')).toHaveValue('Two bags of rice');
});
