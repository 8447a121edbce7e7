import { expect, test } from '../support/test';

test.use({ situation: 'agent with customers and orders' });

test('a screen that could not be loaded opens on a second try, and signing out needs no connection', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn();
  await page.getByText('What do you want to do?').waitFor();
  await page.route('**/moneyScreens*.js', (route) => route.abort());
  await page.getByRole('tab', { name: 'Money' }).click();
  await page.getByText("Couldn't load this").waitFor();
  await page.unroute('**/moneyScreens*.js');
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('Money you can withdraw').first().waitFor();

  await context.setOffline(true);
  await page.getByRole('button', { name: 'Account', exact: true }).click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('button', { name: 'Continue with Google' })).toBeVisible();
});
