import { expect, test } from '../support/test';

const APPLICATION = '/auth/marevo/applications/*';

test.describe('a rider', () => {
  test.use({ situation: 'nobody yet' });

  test('applies stage by stage, and loses neither a word nor an account with an answer', async ({
    page,
    world,
    openGallery,
  }) => {
    await openGallery('partners/ApplicantHome', { app: 'RIDER', world: world.url });
    await page.getByRole('button', { name: 'I deliver goods myself' }).dblclick();
    const next = page.getByRole('button', { name: 'Save and continue' });
    const name = page.getByLabel('Your full legal name');

    await name.fill('Ruth Akello ');
    await page.getByRole('radio', { name: 'Motorcycle' }).click();
    await page.getByLabel('Number plate').fill('ueb 123a');
    await page.getByRole('button', { name: 'Vehicle make and model' }).click();
    await page.getByText('Bajaj Boxer').click();
    await world.loseAnswer({ method: 'PATCH', path: APPLICATION });
    await next.click();

    await expect(page.getByText('Step 2 of 5')).toBeInViewport();
    await page.getByRole('button', { name: 'City or town' }).click();
    await page.getByText('Kampala', { exact: true }).click();
    await page.getByRole('button', { name: 'Ntinda' }).click();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await expect(name).toHaveValue('Ruth Akello ');
    await next.click();
    await expect(page.getByRole('button', { name: 'Ntinda, selected' })).toBeVisible();
    // A new locator: by the one before, this tap would come at once, and count as the second half of a double tap.
    await page.getByRole('button', { name: 'Save and continue' }).click();

    await page.getByRole('radio', { name: 'MTN Mobile Money' }).click();
    await page.getByLabel('Mobile money number').fill('0701234567');
    await world.loseAnswer({ method: 'POST', path: `${APPLICATION}/payout-accounts` });
    await page.getByRole('button', { name: 'Add payout account' }).click();
    await expect(page.getByText('MTN Mobile Money: •••• 4567')).toHaveCount(1);
    await next.click();

    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByRole('button', { name: 'Add National ID (front)' }).click(),
    ]);
    await chooser.setFiles('sandbox/pictures/receipt.jpg');
    await expect(page.getByText('Uploaded; Marevo looks at it after you submit.')).toBeVisible();
    await next.click();

    await expect(page.getByText('Areas: Ntinda')).toBeVisible();
    await page.getByRole('button', { name: 'Send application' }).click();
    await expect(page.getByText('Still needed: Delivery Partner Agreement.')).toBeVisible();
    await page.getByRole('button', { name: /^Read:/ }).click();
    await page.getByRole('button', { name: /^I have read it and I accept/ }).click();
    await page.getByRole('button', { name: 'Send application' }).click();
    await expect(page.getByText('Waiting for review')).toBeVisible();

    await world.decidePartnerApplication({ decision: 'APPROVE' });
    await page.getByRole('button', { name: 'Check application' }).click();
    await expect(page.getByText('The app is open for RIDER.')).toBeVisible();
  });
});

test.describe('a company with sixty pickup points', () => {
  test.use({ situation: 'sixty pickup points' });

  test('removes one with a double tap, and reads what is still missing', async ({ page, world, openGallery }) => {
    await openGallery('partners/ApplicantHome', { app: 'PARTNER_ORG_USER', world: world.url });
    const next = page.getByRole('button', { name: 'Save and continue' });
    await next.click();
    await expect(page.getByText('Pickup points (60)')).toBeVisible();
    await page.getByRole('button', { name: 'Choose a pickup point' }).click();
    await page.getByPlaceholder('Search…').fill('Aloet');
    await page.getByText('58. Aloet 58').click();
    await page.getByRole('button', { name: 'Remove this pickup point' }).dblclick();
    await expect(page.getByText('Pickup points (59)')).toBeVisible();

    await page.getByRole('button', { name: 'Add another pickup point' }).click();
    const name = page.getByLabel('Name of your pickup point');
    await name.fill('Kisenyi market');
    await expect(page.getByText(/^Tap Save to add this pickup point/)).toBeVisible();
    await world.loseAnswer({ method: 'PATCH', path: APPLICATION });
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await expect(page.getByText('Saved.')).toBeVisible();
    await expect(page.getByText('Where is your pickup point?')).toBeVisible();
    await expect(name).toHaveValue('Kisenyi market');

    await next.click();
    await page.getByRole('radio', { name: 'One account for all pickup points' }).click();
    await next.click();
    await expect(page.getByText('60. Kisenyi market')).toBeVisible();
    await expect(page.getByText('Aloet 58')).toBeHidden();
    await expect(page.getByText('Still needed at last save: Bukoto 1: this place on the map')).toBeVisible();
  });
});
