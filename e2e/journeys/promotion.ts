import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'things to sell' });

test('a boost whose answer is lost is bought once', async ({ page, openSignedIn, world }) => {
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByTestId('vertical-MOTORS').click();
  await page.getByRole('button', { name: 'Sell a spare part' }).click();
  await page.getByRole('button', { name: 'Open Dining table with four chairs' }).click();
  await page.getByRole('button', { name: 'Promote this item' }).click();
  await page.getByRole('button', { name: 'First in its category' }).click();
  await page.getByRole('button', { name: '7 days' }).click();
  await expect(page.getByText('You will pay UGX 7,000 once, for 7 days.')).toBeInViewport();

  // The boost is bought, but neither the answer nor the look at it afterwards gets through.
  const campaign = '/consumer/advertising/campaigns/*';
  await world.loseAnswer({ method: 'POST', path: `${campaign}/submit` });
  await world.answerLate({ method: 'GET', path: campaign, ms: 1 });
  await world.loseAnswer({ method: 'GET', path: campaign });
  await page.getByRole('button', { name: 'Boost for UGX 7,000' }).dblclick();
  await expect(page.getByText('Retry uses the same promotion.', { exact: false })).toBeVisible();

  // A seller who closes the panel meanwhile still can't buy a second boost.
  await page.getByRole('button', { name: 'Close promotion' }).click();
  await page.getByRole('button', { name: 'Promote this item' }).click();
  await page.getByRole('button', { name: 'Check or resume this promotion' }).dblclick();
  await expect(page.getByText('Your boost is live. It ends on its own.')).toBeInViewport();
  await expect(page.getByText('Paid UGX 7,000.', { exact: false })).toHaveCount(1);
  expect(await world.requests({ method: 'POST', path: '/consumer/advertising/campaigns' })).toHaveLength(1);
  expect(await world.requests({ method: 'POST', path: `${campaign}/submit` })).toHaveLength(1);
});
