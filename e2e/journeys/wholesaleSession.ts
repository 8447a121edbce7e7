import { buyFor } from '../support/buyFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

test('buying for a business ends with its time, and starts afresh for the next one', async ({
  page,
  world,
  openSignedIn,
}) => {
  await openSignedIn();
  await buyFor(page, 'Amina Nansubuga');
  await expect(page.getByTestId('wholesale-screen')).toBeVisible();
  await page.getByRole('button', { name: 'Back to Agent' }).first().click();
  await expect(page.getByText('Buying stock for Amina Nansubuga')).toHaveCount(0);

  await world.endContext(3);
  await buyFor(page, 'Charles Okot');
  await expect(page.getByText('Amina')).toHaveCount(0);
  await expect(page.getByText('Buying stock for Charles Okot')).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Customers' })).toBeVisible();
});
