import { expect, test } from '../support/test';

test.use({ situation: 'nobody yet' });

test('somebody without a workspace asks for approval, and gets in soon after it is given', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await page.getByRole('button', { name: 'Request approval' }).dblclick();
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '/agents/applications/COMMERCE/submit' })).toHaveLength(1);

  await world.decideApplication({ decision: 'RETURN', note: 'Which city do you work in?' });
  await page.getByRole('button', { name: 'Refresh application status' }).click();
  await expect(page.getByText('Which city do you work in?')).toBeVisible();
  await page.getByRole('textbox', { name: 'Your response' }).fill('Kampala');
  await page.getByRole('button', { name: 'Resubmit request' }).click();
  await expect(page.getByText('Waiting for approval')).toBeVisible();

  await world.decideApplication({ decision: 'APPROVE' });
  await expect(page.getByRole('heading', { name: 'What do you want to do?' })).toBeVisible({ timeout: 17_000 });
});

test('a master agent application with a lost answer is sent once, and opens the workspace of its business', async ({
  page,
  openSignedIn,
  world,
}) => {
  await openSignedIn();
  await page.getByRole('button', { name: 'Master Agent' }).click();
  const details = {
    'Authorized representative': 'Ruth Akello',
    'Contact phone': '0772 345 678',
    'Registered business name': 'Akello Traders Ltd',
    'Where the business is': 'Plot 4, Nakasero Road',
    'Partnership agreement reference': 'PA-2026-118',
  };
  for (const [name, text] of Object.entries(details)) await page.getByRole('textbox', { name }).fill(text);
  await page.getByRole('button', { name: 'City' }).click();
  await page.getByText('Kampala', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Find an area' }).fill('buk');
  await page.getByRole('button', { name: 'Bukoto · Kampala', exact: true }).click();
  await expect(page.getByText('1 ward selected')).toBeVisible();

  const save = page.getByRole('button', { name: 'Save draft' });
  await save.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await save.click();
  await expect(page.getByText('These details are saved.')).toBeInViewport({ ratio: 1 });

  const submit = '/agents/applications/MASTER/submit';
  await world.loseAnswer({ method: 'POST', path: submit });
  await page.getByRole('button', { name: 'Submit for review' }).click();
  await expect(page.getByText('submitted', { exact: true })).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await world.requests({ path: submit })).toHaveLength(1);

  await world.decideApplication({ decision: 'APPROVE' });
  await page.getByRole('button', { name: 'Refresh application status' }).click();
  await expect(page.getByRole('heading', { name: 'Akello Traders Ltd' })).toBeVisible();
});
