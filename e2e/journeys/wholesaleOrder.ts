import type { Page } from '@playwright/test';
import { buyFor } from '../support/buyFor';
import { orderStock } from '../support/orderStock';
import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

const CUSTOMER = 'Amina Nansubuga';

const tapIn = (page: Page) => (name: string | RegExp) => page.getByRole('button', { name }).click();

async function openOrder(page: Page, id: string) {
  await buyFor(page, CUSTOMER);
  await tapIn(page)('My orders');
  await page.getByTestId(`po-${id}`).click();
}

test('an agent sends an order for the price that the customer agreed to', async ({ page, world, openSignedIn }) => {
  const id = await orderStock(world, { asDraft: true });
  const tap = tapIn(page);
  await openSignedIn();
  await openOrder(page, id);

  await tap('My business');
  await tap('Marevo delivers: UGX 15,000');
  await tap('Send order to shop');
  await expect(page.getByText('Send order for UGX 463,000 to Owino Traders?')).toBeVisible();
  await world.changeWholesaleOffer({ offer: 'bulk-super-rice-25-kg--owino', price: 113_000 });
  await tap('Yes, send order');
  await expect(page.getByText('The price has changed. Check the new total before you send the order.')).toBeVisible();
  await expect(page.getByText('UGX 467,000', { exact: true })).toBeVisible();

  await tap('Send order to shop');
  await world.loseAnswer({ method: 'POST', path: '*/submit' });
  await tap('Yes, send order');
  await expect(page.getByText('Order sent — now')).toBeVisible();
});

test('a typed number takes the place of the ordered one', async ({ page, world, openSignedIn }) => {
  const id = await orderStock(world, { asDraft: true });
  const tap = tapIn(page);
  await openSignedIn();
  await openOrder(page, id);
  await tap('Change quantities');
  await page.getByLabel('Quantity (0 to remove)').click();
  await page.keyboard.type('5');
  await tap('Save quantities');
  await expect(page.getByText('Goods: UGX 560,000')).toBeVisible();
});

test('free delivery to one town is not taken along to another', async ({ page, world, openSignedIn }) => {
  const id = await orderStock(world, { asDraft: true });
  const tap = tapIn(page);
  await openSignedIn();
  await openOrder(page, id);

  const send = page.getByRole('button', { name: 'Send order to shop' });
  await tap('My business');
  await tap('Shop delivers free');
  await expect(send).toBeEnabled();
  await tap('Change place');
  await tap('Collect at a pickup point');
  await tap('Gulu Pickup Point');
  await expect(page.getByText('Choose delivery first')).toBeVisible();
  await expect(send).toBeDisabled();

  await tap('Marevo delivers: UGX 15,000');
  await send.click();
  await expect(page.getByText('Send order for UGX 463,000 to Owino Traders?')).toBeVisible();
  await tap('Yes, send order');
  await expect(page.getByText('Order sent — now')).toBeVisible();
  const sent = await world.requests({ method: 'POST', path: '*/submit' });
  expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ expected_total: '463000.00' })]);
});

test('an order is paid once, also by those who leave it and come back', async ({ page, world, openSignedIn }) => {
  const id = await orderStock(world);
  await world.answerPurchaseOrder();
  const tap = tapIn(page);
  await openSignedIn();
  await openOrder(page, id);

  // The second tap falls on the question, which has come up there, and must not answer it.
  await tap('Visa card');
  await page.getByRole('button', { name: 'Review payment' }).dblclick({ position: { x: 60, y: 48 } });
  await expect(page.getByText('Pay UGX 463,000 with Visa?')).toBeVisible();

  await tap('MTN Mobile Money');
  await tap('Review payment');
  // The request never arrives, but the app can't know that.
  await world.refuse({ method: 'POST', path: '*/pay', status: 504 });
  await page.getByRole('button', { name: 'Yes, pay UGX 463,000' }).dblclick();
  await expect(page.getByText('Check payment status before trying again.')).toBeVisible();
  await page.getByRole('link', { name: 'Buy stock' }).click();
  await expect(page.getByTestId(`po-${id}`)).toContainText('Checking your money');
  await page.getByTestId(`po-${id}`).click();
  await expect(page.getByText('Check payment status before trying again.')).toBeVisible();
  await expect(page.getByText('How will you pay?')).toHaveCount(0);

  await tap('Check payment');
  await tap('MTN Mobile Money');
  await tap('Review payment');
  await tap('Yes, pay UGX 463,000');
  await expect(page.getByText(/^Check the phone that is paying.* Do not pay again\.$/)).toBeVisible();
  expect(await world.requests({ method: 'POST', path: '*/pay' })).toHaveLength(2);

  await world.settlePurchasePayment();
  await tap('Check payment');
  await expect(page.getByText('Paid — shop prepares — now')).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('a check that found no payment leads back to the ways to pay', async ({ page, world, openSignedIn }) => {
    const id = await orderStock(world);
    await world.answerPurchaseOrder();
    const tap = tapIn(page);
    await openSignedIn();
    await openOrder(page, id);
    await tap('MTN Mobile Money');
    await tap('Review payment');
    await world.refuse({ method: 'POST', path: '*/pay', status: 504 });
    await tap('Yes, pay UGX 463,000');
    await expect(page.getByText('Check payment status before trying again.')).toBeVisible();
    // The agent looks at the goods meanwhile, and the page holds them where they are.
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(500);
    await tap('Check payment');
    await expect(page.getByText('How will you pay?')).toBeInViewport();
  });

  test('"Buy from a past order" leads past the open ones', async ({ page, world, openSignedIn }) => {
    for (let order = 0; order < 4; order++) await orderStock(world);
    await openSignedIn();
    await buyFor(page, CUSTOMER);
    const tap = tapIn(page);
    await tap('Buy again');
    await tap('Buy from a past order');
    await expect(page.getByText('Order complete')).toBeInViewport();
    await tap('Find goods');
    await tap('My orders');
    await expect(page.getByText('Waiting for goods (4)')).toBeInViewport();
  });
});
