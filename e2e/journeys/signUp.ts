import type { Page } from '@playwright/test';
import { passGoogle } from '../support/passGoogle';
import { expect, test } from '../support/test';

const LOCATIONS = { path: '/auth/marevo/administrative-units' };
const SIGN_UP = { method: 'POST', path: '/auth/marevo/google/signup' };

async function choose(app: Page, field: string, option: string) {
  await app.getByRole('button', { name: field, exact: true }).click();
  await app.getByRole('menuitem', { name: option, exact: true }).click();
}

test.use({ situation: 'new person' });

test('a new person creates an account, though the first call for the regions is lost', async ({
  page,
  openApp,
  world,
}) => {
  await world.loseAnswer(LOCATIONS);
  await openApp();
  const app = await passGoogle(page, 'Sarah Namutebi');
  const name = app.getByLabel('Full name');
  await expect(name).toHaveValue('Sarah Namutebi');
  await name.fill('  Sarah   Nakato ');
  await expect(app.getByText('Could not load locations. Check your internet connection and try again.')).toBeVisible();
  await app.getByRole('button', { name: 'Try again' }).click();

  const create = app.getByRole('button', { name: 'Create account' });
  await create.click();
  for (const error of [
    'Choose your day, month and year of birth.',
    'Enter a valid phone number, for example 0701 234 567.',
    'Choose your region.',
    'Choose your district or city.',
  ]) {
    await expect(app.getByText(error)).toBeVisible();
  }

  await choose(app, 'Day', '9');
  await choose(app, 'Month', 'April');
  await choose(app, 'Year', String(new Date().getUTCFullYear() - 17));
  await app.getByLabel('Phone number').fill('0701 234 567');
  await choose(app, 'Region', 'Central');
  await choose(app, 'District / City', 'Wakiso');
  await create.click();
  const tooYoung = app.getByTestId('registration-dob-error');
  await expect(tooYoung).toHaveText('You must be 18 or older to create a Marevo account.');
  expect(await world.requests(SIGN_UP)).toHaveLength(0);

  await choose(app, 'Year', '1999');
  await create.dblclick();
  await expect(app.getByText('Refresh application status')).toBeVisible();
  const sent = await world.requests(SIGN_UP);
  expect(sent).toHaveLength(1);
  expect(sent[0]?.body).toMatchObject({
    fullName: 'Sarah Nakato',
    dateOfBirth: '1999-04-09',
    phoneNumber: '+256701234567',
    region: 'CENTRAL',
    administrativeUnitId: 'wakiso',
  });
});
