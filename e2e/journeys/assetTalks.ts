import { paste } from '../support/paste';
import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

test('buyer and seller agree on a price, once', async ({ page, world, openGallery }) => {
  const params = JSON.stringify({ listingId: 'toyota-premio-2008' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'AssetListing', params, assisted: '' });
  await page.getByRole('button', { name: 'Make an offer' }).click();
  await paste(page.getByLabel('Your price (UGX)'), 'UGX 22,000,000.00');
  await page.getByRole('button', { name: 'Review offer' }).click();
  await expect(page.getByText('Send an offer of UGX 22,000,000? No payment is taken now.')).toBeVisible();
  const offers = { method: 'POST', path: '/consumer/assets/listings/*/offers' };
  await world.loseAnswer(offers);
  await page.getByRole('button', { name: 'Send offer' }).dblclick();
  await expect(page.getByText('Waiting for a reply')).toBeVisible();
  expect(await world.requests(offers)).toHaveLength(1);

  await world.answerOffer({ action: 'COUNTER', amount: 23_500_000 });
  await expect(page.getByText('UGX 23,500,000')).toBeVisible({ timeout: 16_000 });
  const answers = { method: 'POST', path: '/consumer/assets/offers/*/respond' };
  await world.loseAnswer(answers);
  await page.getByRole('button', { name: 'Agree to price' }).click();
  await expect(page.getByText('Agree to UGX 23,500,000? No money has been paid yet.')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await expect(page.getByText('Price agreed')).toBeVisible();
  await expect(page.getByRole('button', { name: 'See purchase or sale' })).toBeVisible();
  expect(await world.requests(answers)).toHaveLength(1);
});

test.describe('on a phone set to another time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a visit keeps its hour in Uganda', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ vertical: 'MOTORS', section: 'visits' });
    await openGallery('consumer/AppStack', { world: world.url, route: 'AssetWorkspace', params, assisted: '' });
    await page.getByRole('button', { name: 'Coming up' }).click();
    await page.getByRole('button', { name: 'Choose another time: Toyota Premio 2008' }).click();
    await page.getByRole('button', { name: 'Tomorrow' }).click();
    await page.getByRole('button', { name: '10:00 AM' }).click();
    const time = await page.getByText('10:00 AM (Uganda time)').innerText();
    await world.loseAnswer({ method: 'POST', path: '/consumer/assets/appointments/*' });
    await page.getByRole('button', { name: 'Send new time' }).dblclick();
    await expect(page.getByText('Visit updated.')).toBeVisible();
    await expect(page.getByText('Waiting for the other person')).toBeVisible();
    const [sent, ...others] = await world.requests({ method: 'POST', path: '/consumer/assets/appointments/*' });
    expect(sent?.body).toMatchObject({ starts_at: expect.stringMatching(/T07:00:00.000Z$/) });
    expect(others).toHaveLength(0);

    await world.answerVisit({ visit: 'visit-premio' });
    await page.getByRole('button', { name: 'Check for new visits' }).click();
    await expect(page.getByText('Visit confirmed')).toHaveCount(2);
    await expect(page.getByText(time.replace(' (Uganda time)', ''))).toBeVisible();
  });
});

test('a long conversation is read back, and the seller answers', async ({ page, world, openGallery }) => {
  test.slow();
  const params = JSON.stringify({ leadId: 'lead-premio' });
  await openGallery('consumer/AppStack', { world: world.url, route: 'AssetLead', params, assisted: '' });
  await expect(page.getByText('Answer 65: two years.')).toBeVisible();
  await page.getByTestId('lead-messages').hover();
  const earlier = page.getByRole('button', { name: 'Earlier messages' });
  await expect(async () => {
    await page.mouse.wheel(0, -5000);
    if (await earlier.isVisible()) await earlier.click({ timeout: 2000 });
    await expect(page.getByText('Question 1: how old is this part?')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: 'Newest' }).click();

  await page.getByRole('button', { name: 'Still for sale?' }).click();
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick();
  await expect(page.getByText('Is this vehicle still available?')).toBeVisible();
  await expect(page.getByLabel('Message', { exact: true })).toHaveValue('');
  await world.writeMessage({ from: 'Ivan Mukasa', text: 'Yes, come and see it.' });
  await expect(page.getByText('Yes, come and see it.')).toBeVisible({ timeout: 16_000 });
  expect(await world.requests({ method: 'POST', path: '/consumer/assets/leads/*/messages' })).toHaveLength(1);
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('whoever answers one of several buyers stays beside that offer', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ vertical: 'MOTORS', section: 'offers' });
    await openGallery('consumer/AppStack', { world: world.url, route: 'AssetWorkspace', params, assisted: '' });
    const offer = 'Toyota Spacio 2003, UGX 9,500,000';
    await page.getByRole('button', { name: `Agree to price: ${offer}` }).click();
    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(page.getByText('UGX 9,500,000')).toBeInViewport();
    await page.getByRole('button', { name: `Decline: ${offer}` }).click();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await expect(page.getByText('Not accepted')).toBeInViewport();
  });

  test('a price that was suggested in return stands in sight', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ vertical: 'MOTORS', section: 'offers' });
    await openGallery('consumer/AppStack', { world: world.url, route: 'AssetWorkspace', params, assisted: '' });
    await page
      .getByRole('button', { name: /^Suggest another price/ })
      .first()
      .click();
    await page.getByLabel('Your proposed price (UGX)').fill('13,500,000');
    await page.getByRole('button', { name: 'Confirm' }).click();
    await expect(page.getByText('UGX 13,500,000')).toBeInViewport();
    await expect(page.getByText('Waiting for a reply').first()).toBeInViewport();
  });
});
