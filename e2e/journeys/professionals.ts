import { join } from 'node:path';
import { expect, test } from '../support/test';

const PHOTO = join(__dirname, '../../consumer/src/assets/asset-discovery-photos/motors-discovery-motorcycle.jpg');

test.use({ situation: 'vehicles and property' });

test.describe('on a phone set to another time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a customer finds a professional, agrees on a price, books a time once, and rates the work', async ({
    page,
    world,
    openGallery,
  }) => {
    test.slow();
    const params = JSON.stringify({ vertical: 'MOTORS' });
    await openGallery('consumer/AppStack', { world: world.url, route: 'AssetProfessionals', params });
    await page.getByRole('button', { name: 'Check a vehicle' }).click();
    await page.getByRole('link', { name: /^Kato Vehicle Checks/ }).click();

    const asked = { method: 'POST', path: '/consumer/assets/professionals/profile/*/enquiries' };
    await world.loseAnswer(asked);
    await page.getByRole('button', { name: 'Can you inspect this vehicle?' }).click();
    await page.getByRole('button', { name: 'Send enquiry' }).dblclick();
    await expect(page.getByText('Not about a specific vehicle or property.')).toBeVisible();
    expect(await world.requests(asked)).toHaveLength(1);

    /** The enquiry is read again when it comes to the front. */
    const lookAwayAndBack = async () => {
      await page.getByRole('button', { name: 'View profile' }).click();
      await page.getByTestId('screen-back').last().click();
    };
    await world.sendQuotation({ amount: 120_000 });
    await lookAwayAndBack();
    await page.getByRole('button', { name: 'Tomorrow' }).click();
    await page.getByRole('button', { name: '10:00 AM' }).click();
    const time = await page.getByText('10:00 AM (Uganda time)').innerText();
    const booked = { method: 'POST', path: '/consumer/assets/service-enquiries/*/book' };
    await world.loseAnswer(booked);
    await page.getByRole('button', { name: 'Accept price and request time' }).dblclick();
    await expect(page.getByText('Booking: requested')).toBeVisible();
    await expect(page.getByText(`requested · ${time}`)).toBeVisible();
    const [sent, ...others] = await world.requests(booked);
    expect(sent?.body).toMatchObject({ scheduled_at: expect.stringMatching(/T07:00:00.000Z$/) });
    expect(others).toHaveLength(0);

    await world.moveBooking('ACCEPTED');
    await world.moveBooking('REPORT_SUBMITTED');
    await lookAwayAndBack();
    await page.getByRole('button', { name: '5★' }).click();
    await page.getByRole('button', { name: 'Send rating' }).click();
    await expect(page.getByText('Rated 5★')).toBeVisible();
  });
});

test.describe('a customer without a profile', () => {
  test.use({ situation: 'two customers', viewport: { width: 360, height: 640 } });

  test('registers as a mechanic, with one of each paper and one application', async ({ page, world, openGallery }) => {
    test.slow();
    const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
    const isOn = (step: string) => expect(page.getByText(`${step}. Your progress is saved`)).toBeVisible();
    await openGallery('consumer/AppStack', { world: world.url, route: 'ProfessionalWorkspace' });
    await press('Become a Professional');
    await press('motors');
    await press('Continue');
    await press('Continue');
    await press('Mechanic');
    await world.loseAnswer({ method: 'POST', path: '/consumer/assets/partner' });
    await press('Start my application');
    await page.getByLabel('Your professional name').fill('Amina repairs');
    await page.getByLabel('Phone').fill('0772345678');
    await press('Save and continue');
    await page.getByLabel('About you or your business').fill('Cars and vans');
    await press('Save and continue');
    await press('Brake repair');
    await press('From');
    await page.getByLabel('Price (UGX)').fill('60,000.00');
    await press('Add service');
    await expect(page.getByText('From UGX 60,000')).toBeInViewport();
    await press('Save and continue');
    await press('My place is not listed: Add a place');
    await page.getByRole('textbox', { name: 'Add a place' }).fill('Kampala');
    await press('Add place');
    await press('Save and continue');
    await isOn('Work samples');
    await press('Save and continue');

    await isOn('Documents');
    const papers = { method: 'POST', path: '/consumer/assets/partner/*/credentials' };
    await world.loseAnswer(papers);
    const chooser = page.waitForEvent('filechooser');
    await press('Upload a photo of the document');
    await (await chooser).setFiles(PHOTO);
    await expect(page.getByText('identity · identity').last()).toBeInViewport();
    await press('Save and continue');
    await isOn('Review & terms');
    await page.getByRole('button', { name: /^I accept the Marevo professional terms/ }).click();
    const sent = { method: 'POST', path: '/consumer/assets/partner/*/submit' };
    await world.loseAnswer(sent);
    await page.getByRole('button', { name: 'Send application' }).dblclick();
    await expect(page.getByText('Amina repairs · Motors')).toBeVisible();
    await expect(page.getByText('Submitted', { exact: true })).toBeVisible();
    for (const one of [papers, sent]) expect(await world.requests(one)).toHaveLength(1);

    await world.reviewProfessional();
    await press('Preview profile');
    await expect(page.getByText('Approved by Marevo')).toBeVisible();
    await page.getByTestId('screen-back').last().click();
    await expect(page.getByRole('button', { name: 'Taking new work' })).toBeVisible();
  });
});
