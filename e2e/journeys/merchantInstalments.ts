import { buyFor } from '../support/buyFor';
import { orderStock } from '../support/orderStock';
import { expect, test } from '../support/test';

test.describe('an agent', () => {
  test.use({ situation: 'stock to buy' });

  test('learns that an order can’t be paid bit by bit, without a call to the server', async ({
    page,
    world,
    openSignedIn,
  }) => {
    const id = await orderStock(world);
    await world.answerPurchaseOrder();
    await page.clock.install();
    await openSignedIn();
    await buyFor(page, 'Amina Nansubuga');
    await page.getByRole('button', { name: 'My orders' }).click();
    await page.getByTestId(`po-${id}`).click();
    await page.getByRole('button', { name: 'See Pay bit by bit option' }).click();
    const answer = page.getByText('Pay bit by bit is not available for this order.');
    await expect(answer).toBeVisible();

    const reads = { method: 'GET', path: `*/purchase-orders/${id}` };
    const before = await world.requests(reads);
    await page.clock.runFor(70_000);
    await expect.poll(async () => (await world.requests(reads)).length).toBeGreaterThan(before.length);
    await expect(answer).toBeVisible();
    expect(await world.requests({ path: '*instalments*' })).toEqual([]);
  });
});
