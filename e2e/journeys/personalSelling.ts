import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'things to sell' });

test('an agent hands over a sold thing for the PIN of the pickup point', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByRole('button', { name: 'Sell a spare part' }).click();
  await page.getByRole('button', { name: '2 items to hand over' }).click();
  await page.getByRole('button', { name: 'Enter handover PIN' }).click();
  await page.getByLabel('4-digit pickup point PIN').fill('1234');
  await world.loseAnswer({ method: 'POST', path: '/consumer/selling/sales/*/dropoff' });
  await page.getByRole('button', { name: 'Confirm handover' }).dblclick();
  await expect(page.getByText('Handover recorded. Marevo will arrange the next step.')).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '/consumer/selling/sales/*/dropoff' })).toHaveLength(1);
  await page.getByRole('button', { name: 'Back to Sell' }).click();
  await expect(page.getByRole('button', { name: '1 items to hand over' })).toBeVisible();
});
