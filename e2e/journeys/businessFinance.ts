import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const BUSINESS = '/consumer/businesses/nansubuga-catering';
const WORKSPACE = { route: 'BusinessWorkspace', params: JSON.stringify({ businessId: 'nansubuga-catering' }) };

test('a member reads the money of the month, looks into an order and takes its records along', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, ...WORKSPACE });
  await page.getByRole('tab', { name: 'Money and records' }).click();
  await expect(page.getByText('Payments: UGX 1,460,000', { exact: true })).toBeVisible();
  await expect(page.getByText('Net: UGX 1,460,000')).toBeVisible();

  // A long list draws its rows once it is near the screen.
  await page.getByText('Orders, bills and deliveries').scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'See records: WPO-2029' }).dblclick();
  await expect(page.getByText('Ordered 100 · Billed 100 · Good 92 · Problems 8')).toBeVisible();
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Export document records' }).dblclick(),
  ]);
  expect(file.suggestedFilename()).toBe('marevo-development-wpo-2029.json');
  await page.getByRole('link', { name: 'Back to records' }).click();
  await expect(page.getByRole('button', { name: 'See records: WPO-2029' })).toBeInViewport();
  expect(await world.requests({ path: `${BUSINESS}/finance/orders/*` })).toHaveLength(1);
});

test('an owner invites somebody with duties, and keeps what was typed after a refusal', async ({
  page,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, ...WORKSPACE });
  const pages = page.getByRole('tablist', { name: 'Pages of the business' });
  await pages.getByRole('tab', { name: 'My staff and places' }).click();
  await page.getByRole('button', { name: 'Invite someone' }).click();
  const email = page.getByLabel('Their Marevo Google email');
  await email.fill('grace.auma@gmail');
  await page.getByRole('button', { name: 'Handle payments' }).click();
  await page.getByRole('button', { name: 'Check records' }).click();
  await page.getByRole('button', { name: 'Send invitation' }).click();
  await expect(page.getByText('Check the email address.')).toBeInViewport();

  // What was typed also stays after a look at another page.
  await pages.getByRole('tab', { name: 'Business details' }).click();
  await pages.getByRole('tab', { name: 'My staff and places' }).click();
  await expect(page.getByText('Selected duties: See purchases, Pay, See money, See the history')).toBeVisible();
  await expect(email).toHaveValue('grace.auma@gmail');
  await email.fill(' grace.auma@gmail.com ');
  const invite = { method: 'POST', path: `${BUSINESS}/staff` };
  await world.loseAnswer(invite);
  await page.getByRole('button', { name: 'Send invitation' }).dblclick();
  // The record shows a new person but no address, so the owner decides whether this is the one.
  const answer = page.getByText(/It may have gone through.* Waiting for them to accept: Grace Auma\.$/);
  await expect(answer).toBeInViewport({ timeout: 20_000 });
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('Staff · Waiting for them to accept')).toBeVisible();
  expect((await world.requests(invite)).map(({ body }) => body)).toEqual([
    expect.objectContaining({ email: 'grace.auma@gmail' }),
    {
      email: 'grace.auma@gmail.com',
      role: 'MEMBER',
      tasks: ['purchasing.view', 'purchasing.pay', 'finance.view', 'audit.view'],
      departmentId: null,
      projectId: null,
      locationId: null,
    },
  ]);
});
