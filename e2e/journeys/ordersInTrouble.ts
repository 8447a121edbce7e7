import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

test.use({ situation: 'orders in trouble' });

const ORDERS: [what: string, number: string, texts: (string | RegExp)[]][] = [
  ['a part that came, one with a substitute and one that failed', '104404', ['Substitute offered', 'Delivery failed']],
  ['a parcel that its pickup point keeps back', '104403', [/^The label of the parcel can’t be read\./]],
  ['a trip between cities that is planned again', '104412', ['It missed the truck of yesterday evening.']],
  ['a delivery that is tried again', '104411', ['The Delivery Partner calls before.']],
  ['goods that went back to their shop', '104402', ['Returned to the merchant']],
  ['a meal without its dish that was sold out', '104408', ['Refund approved — not yet sent']],
];

const orderPage = (number: string) => ({
  route: 'OrderDetail',
  params: JSON.stringify({ orderId: idOf(`MRV-${number}`) }),
  assisted: '',
});

for (const [what, number, texts] of ORDERS) {
  test(`an order tells of ${what}`, async ({ page, openGallery, world }) => {
    await openGallery('consumer/AppStack', { world: world.url, ...orderPage(number) });
    for (const text of texts) await expect(page.getByText(text).first()).toBeVisible();
  });
}

test('a large order tells what was asked and decided since it came', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...orderPage('104401') });
  await page.getByRole('button', { name: 'More order details' }).click();
  for (const text of [
    'Reason given: The cup for the water was missing.',
    'Latest: Were the pens in the same bag as the books?',
    'Resolution: The motorcycle broke down. Another one brings it.',
    'Confirm equipment acceptance',
  ]) {
    await expect(page.getByText(text)).toBeVisible();
  }
});
