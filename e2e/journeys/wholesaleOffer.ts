import { buyFor } from '../support/buyFor';
import { expect, test } from '../support/test';

test.use({ situation: 'stock to buy' });

test('an offer is priced for a quantity and compared with other shops', async ({ page, world, openSignedIn }) => {
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  await page.getByLabel('What do you want to buy?').fill('super rice');
  await page.getByTestId('offer-bulk-super-rice-25-kg--owino').click();
  await expect(page.getByText('UGX 224,000')).toBeVisible();

  await world.answerLate({ method: 'GET', path: '*/wholesalers/offers/*', ms: 800 });
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await expect(page.getByText('Checking price…')).toBeVisible();
  await expect(page.getByText('UGX 336,000')).toBeVisible();
  await world.heal();

  await page.getByRole('button', { name: 'Enter another number' }).click();
  await page.getByLabel('Enter quantity').click();
  await page.keyboard.type('4');
  await page.getByRole('button', { name: 'Check price' }).click();
  await expect(page.getByText('UGX 448,000')).toBeVisible();

  await page.getByRole('button', { name: 'From 10: UGX 109,800 per sack' }).click();
  await expect(page.getByText('Price for this quantity')).toBeVisible();
  await expect(page.getByText('UGX 1,098,000')).toBeVisible();

  await page.getByRole('button', { name: 'Compare shop prices' }).click();
  await expect(page.getByText('UGX 1,098,000 for goods')).toBeVisible();
  // Only the other shop's offer has a page to go to.
  await expect(page.getByRole('button', { name: /^See product: Super Rice 25 kg/ })).toHaveAccessibleName(
    'See product: Super Rice 25 kg, Kasozi General Store',
  );
  await expect(page.getByRole('button', { name: 'Add to cart' })).toHaveCount(0);
});
