import { expect, test } from '../support/test';

test.use({ situation: 'a business account', viewport: { width: 360, height: 640 } });

const ORDER = '/consumer/businesses/nansubuga-catering/orders/order-rice';
const PAY = { method: 'POST', path: `${ORDER}/pay` };

for (const isLost of [false, true]) {
  test(`a business pays for its order once${isLost ? ', although the answer is lost' : ''}, collects and counts the goods`, async ({
    page,
    world,
    openGallery,
  }) => {
    await openGallery('consumer/AppStack', {
      world: world.url,
      route: 'BusinessWorkspace',
      params: JSON.stringify({ businessId: 'nansubuga-catering' }),
    });
    const tap = (name: string | RegExp) => page.getByRole('button', { name }).click();
    await page.getByRole('link', { name: 'Go to personal shopping' }).scrollIntoViewIfNeeded();
    await page.waitForTimeout(300); // once at rest, the page keeps what is in view in its place
    await tap('Orders and deliveries');
    await expect(page.getByRole('button', { name: 'See order: WPO-2041' })).toBeVisible();
    await expect(page.getByRole('heading', { name: 'Orders and deliveries' })).toBeInViewport();
    await tap('See order: WPO-2041');
    await tap('MTN Mobile Money');
    await page.getByLabel('Mobile Money number').fill('0772 345 678');
    await tap('Review payment');
    if (isLost) await world.loseAnswer(PAY);
    await page.getByRole('button', { name: 'Pay UGX 945,000' }).dblclick();

    // After a lost answer the order shows by itself what became of the payment.
    await expect(page.getByRole('button', { name: 'Check payment' })).toBeVisible({ timeout: 25_000 });
    await expect(page.getByRole('button', { name: 'Review payment' })).toHaveCount(0);
    await world.skipTime(5);
    await tap('Check payment');
    await expect(page.getByText('Payment confirmed')).toBeInViewport();
    expect((await world.requests(PAY)).map(({ body }) => body)).toEqual([
      { version: 1, total: '945000.00', provider: 'MTN', msisdn: '0772 345 678' },
    ]);

    await tap('Get collection PIN');
    await expect(page.getByText('Collection PIN: 4826. Show it only when collecting your goods.')).toBeVisible();
    await page.getByLabel('Good: Super rice 25 kg').fill('9');
    await page.getByLabel('Extra: Super rice 25 kg').fill('4');
    await tap('Save what arrived');
    await expect(page.getByText('Your count was saved. Check the updated receipt.')).toBeVisible();
    await expect(page.getByText('Still to count: 0')).toBeVisible();
    await tap('Finish counting');
    await expect(page.getByText('Receiving closed.')).toBeVisible();
  });
}
