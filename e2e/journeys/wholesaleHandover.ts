import { buyFor } from '../support/buyFor';
import { orderStock } from '../support/orderStock';
import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

test('the buyer shows one delivery PIN at the pickup point, also after a time offline', async ({
  page,
  context,
  world,
  openSignedIn,
}) => {
  const id = await orderStock(world, { toPickupPoint: true });
  await world.answerPurchaseOrder();
  await world.settlePurchasePayment();
  await world.advancePurchaseOrder('DISPATCHED');
  const tap = (name: string) => page.getByRole('button', { name }).click();
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  await tap('My orders');
  await page.getByTestId(`po-${id}`).click();

  await expect(page.getByText('Goods sent — now')).toBeVisible();
  await expect(page.getByText('Delivery PIN')).toHaveCount(0);
  await world.advancePurchaseOrder('AT_PUDO');
  await tap('Check order status');
  await expect(page.getByText('Collect your goods')).toBeVisible();
  await tap('Goods are here — show PIN');
  await page.getByRole('button', { name: 'Yes, show PIN' }).dblclick();
  const pin = page.getByLabel(/^Delivery PIN( \d){4}$/);
  const digits = (await pin.textContent()) ?? '';

  await context.setOffline(true);
  await expect(page.getByText('Connect to see the current order and make changes.')).toBeVisible();
  await expect(pin).toHaveCount(0);
  await context.setOffline(false);
  await expect(pin).toHaveText(digits);
  expect(await world.requests({ method: 'POST', path: '*/delivery-pin' })).toHaveLength(1);

  await tap('Hide PIN');
  await expect(pin).toHaveCount(0);
});
