import { expect, test } from '../support/test';

test.use({ situation: 'approved partner' });

test('a new e-mail with its code leaves the changed name of a pickup point in its field', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('partners/Profiles', { editor: 'Without payouts', world: world.url });
  const name = page.getByLabel('Facility name').first();
  await name.fill('Nakibuuka Corner');
  const email = page.getByLabel('Email', { exact: true }).first();
  await email.fill('corner@example.com');
  await page.getByRole('button', { name: /^Send code/ }).click();
  const code = page.getByLabel('Six-digit code');
  await expect(code).toBeVisible();
  await code.fill(await world.newestCode());
  await expect(code).toBeHidden();
  await expect(page.getByText('Verified')).toHaveCount(2);
  await expect(name).toHaveValue('Nakibuuka Corner');

  await world.loseAnswer({ method: 'PATCH', path: '/pudo-partners/nodes/*' });
  await page.getByRole('button', { name: 'Save changes: Nakibuuka Ntinda' }).dblclick();
  await expect(page.getByText('Saved.')).toBeVisible();
  await expect(name).toHaveValue('Nakibuuka Corner');
  expect(await world.requests({ method: 'PATCH', path: '/pudo-partners/nodes/*' })).toHaveLength(1);
});
