import { expect, test } from '../support/test';

test.use({ situation: 'vehicles and property' });

test.describe('on a phone set to another time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a customer finds a professional, agrees on a price, books a time once, and rates the work', async ({
    page,
    world,
    openGallery,
  }) => {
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
