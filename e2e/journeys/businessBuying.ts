import { askAsMember } from '../support/askAsMember';
import { expect, test } from '../support/test';

test.use({ situation: 'a business account' });

const BUSINESS = '/consumer/businesses/nansubuga-catering';
const ASK = { method: 'POST', path: `${BUSINESS}/buying/requests` };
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

  // The server answers the limit with decimals, which the field leaves out.
  await page.getByRole('tab', { name: 'Money and buying rules' }).click();
  await page.getByRole('button', { name: /^Who is this money for/ }).click();
  await page.getByRole('menuitem', { name: 'Whole business' }).click();
  await expect(page.getByLabel('Monthly limit (UGX)')).toHaveValue('5000000');
  await page.getByRole('button', { name: 'Save limit' }).click();
  await expect(page.getByText('Spending limit saved.')).toBeVisible();
});

test('a second tap on "Confirm choice" does not send the order that it has allowed', async ({
  page,
  world,
  openGallery,
}) => {
  const ask = await askAsMember(world, 'CUSTOMER');
  const { list_id: sourceId } = await ask('POST', `${BUSINESS}/wholesale/lists`, { name: 'For weddings' });
  const flour = { wholesale_offer_id: 'bulk-maize-flour-2-kg--owino', quantity: 10 };
  await ask('PUT', `${BUSINESS}/wholesale/lists/${sourceId}/items`, flour);
  await ask('POST', `${BUSINESS}/buying/rules`, { version: 1, selfLimit: 1_000_000 });
  await ask('POST', ASK.path, { title: 'Flour', amount: 700_000, sourceKind: 'WHOLESALE_LIST', sourceId });
  await openGallery('consumer/AppStack', { world: world.url, ...WORKSPACE });
  await page.getByRole('tab', { name: 'Buying and money' }).click();
  await page.getByRole('button', { name: 'Approve spending: Flour' }).click();
  const confirm = page.getByRole('button', { name: 'Confirm choice' });
  await expect(confirm).toBeVisible();
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await confirm.click();
  // The button comes up about where the finger is.
  const send = page.getByRole('button', { name: 'Send approved order: Flour' });
  await expect(async () => {
    await page.clock.runFor(50);
    expect(await send.isVisible()).toBe(true);
  }).toPass({ intervals: [50] });
  // Later than a double tap, whose second half no button takes.
  await page.clock.runFor(500);
  await send.click({ force: true });
  await page.clock.runFor(3000);
  const sent = () => world.requests({ method: 'POST', path: `${ASK.path}/*/submit` });
  expect(await sent()).toEqual([]);
  await send.click();
  await expect.poll(sent).toHaveLength(1);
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
