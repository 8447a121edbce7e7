import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const ASK = { method: 'POST', path: '/consumer/businesses/nansubuga-catering/buying/requests' };
const WORKSPACE = {
  route: 'BusinessWorkspace',
  params: JSON.stringify({ businessId: 'nansubuga-catering' }),
};

test('staff ask for money, and the owner approves it', async ({ page, world, openGallery }) => {
  const open = async (customer: string) => {
    await openGallery('consumer/AppStack', { world: world.url, customer, ...WORKSPACE });
    await page.getByRole('tab', { name: 'Buying and money' }).click();
  };
  await open('Charles Okot');
  await page.getByRole('button', { name: 'Ask to buy something' }).click();
  await page.getByLabel('Things you need').fill('Chairs for the hall');
  await page.getByLabel('Maximum amount to spend (UGX), including delivery').fill('500000');
  await page.getByRole('button', { name: 'Save request' }).dblclick();
  await expect(page.getByText('Request saved. Nothing has been ordered or paid.')).toBeVisible();
  await expect(page.getByText('You · Waiting for permission').first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^Approve spending/ })).toHaveCount(0);
  expect(await world.requests(ASK)).toHaveLength(1);

  await open('Amina');
  await page.getByRole('button', { name: 'Approve spending: Chairs for the hall' }).click();
  await expect(page.getByText('Set aside up to UGX 500,000? This will not pay or send an order.')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm choice' }).click();
  await expect(page.getByText('Buying request updated.')).toBeVisible();
  await expect(page.getByText('Charles Okot · Approved — not paid').first()).toBeVisible();

  // The limit is shown with decimals, and goes back without them.
  await page.getByRole('tab', { name: 'Money and buying rules' }).click();
  await page.getByRole('button', { name: /^Who is this money for/ }).click();
  await page.getByRole('menuitem', { name: 'Whole business' }).click();
  await expect(page.getByLabel('Monthly limit (UGX)')).toHaveValue('5000000');
  await page.getByRole('button', { name: 'Save limit' }).click();
  await expect(page.getByText('Spending limit saved.')).toBeVisible();
});

test('a request survives a lost answer and the way back online, and is made once', async ({
  page,
  context,
  world,
  openGallery,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, ...WORKSPACE });
  await page.getByRole('tab', { name: 'Buying and money' }).click();
  await page.getByRole('button', { name: 'Ask to buy something' }).click();
  await page.getByLabel('Things you need').fill('Chairs for the hall');
  await context.setOffline(true);
  await expect(page.getByText('Connect to the internet to open your business safely.')).toBeVisible();
  await context.setOffline(false);
  const amount = page.getByLabel('Maximum amount to spend (UGX), including delivery');
  await expect(amount).toBeVisible({ timeout: 25_000 });
  await amount.fill('500000');
  await world.loseAnswer(ASK);
  await page.getByRole('button', { name: 'Save request' }).click();

  await expect(page.getByText(/^Your request may have been saved/)).toBeVisible({ timeout: 25_000 });
  await expect(page.getByLabel('Things you need')).toHaveValue('Chairs for the hall');
  await page.getByRole('button', { name: 'Save request' }).click();
  await expect(page.getByText('Request saved. Nothing has been ordered or paid.')).toBeVisible();
  await expect(page.getByText('Chairs for the hall')).toHaveCount(1);
  const keys = (await world.requests(ASK)).map(({ body }) => (body as { requestKey: string }).requestKey);
  expect([keys.length, new Set(keys).size]).toEqual([2, 1]);
});
