import { expect, test } from '../support/test';

const APPLICATIONS = '/auth/marevo/applications';

test.describe('after a refusal', () => {
  test.use({ situation: 'refused applications' });

  test('a company with pickup points takes its application up again, or begins another one', async ({
    page,
    world,
    openGallery,
  }) => {
    await openGallery('partners/ApplicantHome', { app: 'PARTNER_ORG_USER', world: world.url });
    await page.getByRole('button', { name: 'I own it' }).dblclick();
    await expect(page.getByText('Individual application')).toBeInViewport();
    expect(await world.requests({ method: 'POST', path: APPLICATIONS })).toHaveLength(1);
    await expect(page.getByRole('button', { name: 'Correct and resubmit' })).toBeDisabled();

    await page.getByRole('tab', { name: 'Delivery' }).click();
    await world.loseAnswer({ method: 'POST', path: `${APPLICATIONS}/*/resubmit` });
    await page.getByRole('button', { name: 'Correct and resubmit' }).dblclick();
    await expect(page.getByText('Delivery agent application')).toBeInViewport();
    await expect(page.getByRole('button', { name: 'I deliver goods myself' })).toBeHidden();
    expect(await world.requests({ method: 'POST', path: `${APPLICATIONS}/*/resubmit` })).toHaveLength(1);
  });
});

test.describe('invited by companies', () => {
  test.use({ situation: 'invited by companies' });

  test('somebody with an application of their own declines one company and works for another', async ({
    page,
    world,
    openGallery,
  }) => {
    await openGallery('partners/ApplicantHome', { app: 'MERCHANT', world: world.url });
    await page.getByRole('button', { name: 'Decline: Owino Fresh Foods Ltd' }).click();
    await expect(page.getByText(/^Owino Fresh Foods Ltd invited you/)).toBeHidden();

    await page.getByRole('tab', { name: 'Pickup points' }).click();
    await page.getByRole('button', { name: 'A registered company' }).click();
    const name = page.getByLabel('Registered business name');
    await name.fill('Akello Parcels');
    await page.getByRole('button', { name: 'View work invitations' }).click();
    await expect(name).toBeHidden();
    await page.getByRole('button', { name: 'Back to application' }).click();
    await expect(name).toHaveValue('Akello Parcels');

    await page.getByRole('button', { name: 'View work invitations' }).click();
    await world.loseAnswer({ method: 'POST', path: '*/accept' });
    await page.getByRole('button', { name: /^Accept invitation/ }).click();
    await expect(page.getByText('The app is open for PARTNER_ORG_USER.')).toBeVisible();
  });
});
