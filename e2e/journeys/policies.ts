import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('an agent accepts the changed terms for a customer', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'TermsPolicies', assisted: '' });
  await expect(page.getByText('The terms have changed')).toBeVisible();
  await page.getByRole('button', { name: 'Accept the updated terms' }).dblclick();
  await expect(page.getByText(/^You accepted version 3\.0 on /)).toBeVisible();
  const sent = await world.requests({ method: 'POST', path: '/consumer/terms/accept' });
  expect(sent.map(({ body }) => body)).toEqual([{ termsVersionId: 'terms-3', method: 'REACCEPTANCE' }]);
});

test('a customer reports a scam and hides the number of who delivers', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'PrivacySecurity' });
  await page.getByLabel('The message').fill('You have won a phone! Send your PIN to 0752 000 111.');
  const check = page.getByRole('button', { name: 'Check it' });
  await check.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await check.click();
  await expect(page.getByText('Looks like a scam')).toBeVisible();
  await expect(page.getByText(/^Marevo never asks for this/)).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'Report suspicious message' }).dblclick();
  await expect(page.getByText('Thank you. Our safety team looks into it.')).toBeVisible();
  await expect(page.getByText('under review')).toBeVisible();
  await page.getByRole('button', { name: 'Hide the phone number' }).click();
  await expect(page.getByText("Your Delivery Partner's phone number is hidden.")).toBeVisible();
});
