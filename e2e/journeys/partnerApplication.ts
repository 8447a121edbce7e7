import { expect, test } from '../support/test';

test.use({ situation: 'nobody yet' });

const APPLICATION = '/auth/marevo/applications/*';

test('an operator applies, and goes on after a refusal, a lost answer and a change on another phone', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('partners/ApplicantHome', { app: 'OPERATOR', world: world.url });
  await page.getByRole('button', { name: 'Apply for Operations access' }).click();

  const submit = page.getByRole('button', { name: 'Submit application' });
  await submit.click();
  await expect(page.getByText('Still needed: Your full name, Operations Confidentiality Agreement.')).toBeVisible();

  const name = page.getByLabel('Your full name');
  await name.fill('Ruth ');
  await world.loseAnswer({ method: 'PATCH', path: APPLICATION });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Saved.')).toBeVisible();
  await expect(name).toHaveValue('Ruth ');

  await world.changePartnerApplication({ fullName: 'R. Akello' });
  await name.fill('Ruth Akello');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Changed meanwhile. Check and save again.')).toBeVisible();
  await expect(name).toHaveValue('Ruth Akello');

  await page.getByRole('button', { name: /^Read:/ }).click();
  await page.getByRole('button', { name: /^I have read it and I accept/ }).click();
  await expect(page.getByText(/^Accepted on /)).toBeVisible();

  await world.loseAnswer({ method: 'POST', path: `${APPLICATION}/submit` });
  await submit.click();
  await expect(page.getByText('Waiting for review')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: `${APPLICATION}/submit` })).toHaveLength(2);

  await world.decidePartnerApplication({ decision: 'APPROVE' });
  await page.getByRole('button', { name: 'Check status' }).click();
  await expect(page.getByText('The app is open for OPERATOR.')).toBeVisible();
});

test('a start whose answer was lost makes no second application', async ({ page, world, openGallery }) => {
  await openGallery('partners/ApplicantHome', { app: 'MERCHANT', world: world.url });
  await world.loseAnswer({ method: 'POST', path: '/auth/marevo/applications' });
  await page.getByRole('button', { name: 'I own it' }).click();
  await expect(page.getByText('What does your business do?')).toBeVisible();
  await expect(page.getByText('Who owns the business?')).toBeHidden();
  expect(await world.requests({ method: 'POST', path: '/auth/marevo/applications' })).toHaveLength(1);
});
