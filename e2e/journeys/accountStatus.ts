import { expect, test } from '../support/test';

test.use({ situation: 'a restricted customer' });

test('an agent asks for a review of what a customer may not do', async ({ page, world, openGallery }) => {
  await openGallery('consumer/AppStack', { world: world.url, route: 'AccountStatus', assisted: '' });
  await page.getByLabel('If you believe this is a mistake, tell us why (optional)').first().fill('I brought it back.');
  await page.getByRole('button', { name: 'Ask for a review: You cannot sell second-hand things.' }).dblclick();
  await expect(page.getByText(/^You asked for a review on /)).toHaveCount(1);
  const asked = await world.requests({ method: 'POST', path: '/consumer/account/restrictions/*/review' });
  expect(asked.map(({ body }) => body)).toEqual([{ message: 'I brought it back.' }]);
});
