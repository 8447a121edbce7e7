/*
 * Runs the whole profile screen against prepared answers and checks what is sent, above all when
 * an answer is lost, a time has passed or the professional is busy. The constants name the
 * requests, and `calls` gives back those made to one of them, with their bodies. `open` starts
 * each test on the page of partner p1.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetProfessional } from '../../records/assets/AssetProfessional';
import { noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const PROFILE = 'GET /consumer/assets/professionals/profile/p1';
const ASK = 'POST /consumer/assets/professionals/profile/p1/enquiries';
const ASKED = 'GET /consumer/assets/service-enquiries';

/**
 * Property, listed and somebody else's by default, so the enquiry form shows; a test passes only
 * what differs.
 */
const profile = (changes: Partial<AssetProfessional> = {}): AssetProfessional => ({
  partnerId: 'p1',
  business_name: 'Namata',
  vertical: 'PROPERTY',
  listed: true,
  own: false,
  yearsExperience: 0,
  services: [{ code: 'deed', name: 'Deed plan', pricing_model: 'FROM', price: 150_000 }],
  ...changes,
});

const open = (answers: Record<string, unknown>, listingId?: string) =>
  openScreen('ProfessionalProfile', { partnerId: 'p1', listingId }, answers, { assisted: false });

/**
 * Has the same business name as the profile, so the name alone can't tell it from the new enquiry:
 * its id must have been known before.
 */
const earlier = { enquiry_id: 'e1', state: 'OPEN', partner: { business_name: 'Namata' } };

it('sends an enquiry once, though its answer was lost, and opens it', async () => {
  const enquiries = [earlier];
  const { calls, container } = await open(
    {
      [PROFILE]: profile(),
      // A function, so the list is read when it is asked for. The POST puts e2 in front and then
      // loses its answer, which leaves this list as the only sign that the enquiry arrived.
      [ASKED]: () => ({ enquiries }),
      [ASK]: () => {
        enquiries.unshift({ ...earlier, enquiry_id: 'e2' });
        return noAnswer();
      },
    },
    'house',
  );
  // Waits for the profile, and shows that zero years counts as known.
  await screen.findByText('0 years (stated by the professional)');
  await press('When are you available?');
  await press('Add location or preferred time');
  const time = screen.getByLabelText(/^Preferred date/);
  // One text that is no time and one time that has passed: both are refused with the same message,
  // and neither reaches the server.
  for (const refused of ['tomorrow', '2020-01-01 10:00']) {
    fireEvent.changeText(time, refused);
    await press('Send enquiry');
    expect(screen.getByText(/^Write a time that is still ahead/)).toBeOnTheScreen();
  }
  expect(calls(ASK)).toHaveLength(0);
  fireEvent.changeText(time, '2090-05-01 09:30');
  // Folding the optional part away doesn't drop what it holds: the typed time is still sent below.
  await press('Hide location and time');
  await press('Send enquiry');
  // One body means one request, although the answer was lost. 09:30 in Uganda is 06:30 UTC. The
  // empty district became undefined, which `toEqual` treats like a missing field.
  expect(calls(ASK).map(({ body }) => body)).toEqual([
    {
      service_code: null,
      requirement: 'When are you available?',
      preferred_date: '2090-05-01T06:30:00.000Z',
      listing_id: 'house',
    },
  ]);
  expect(container.getCurrentRoute()).toMatchObject({ name: 'ProfessionalEnquiry', params: { enquiryId: 'e2' } });
  await screen.findByText('Enquiry');
});

it('shows days later what an enquiry still holds, without a time that has passed', async () => {
  const answers = { [PROFILE]: profile({ vertical: 'MOTORS' }), [ASKED]: {}, [ASK]: refusal(409, 'No.') };
  const { calls, container } = await open(answers);
  await press('Add location or preferred time');
  fireEvent.changeText(screen.getByLabelText('District (optional)'), 'Wakiso');
  for (const name of ['Tomorrow', '10:00 AM', 'Use this time']) await press(name);
  expect(screen.getByText(/^Preferred time: /)).toBeVisible();
  await act(async () => container.goBack());
  // The real clock is still read for the sum, and after that it stands still three days ahead.
  // Tomorrow at 10:00 AM is less than two days away, so by then it has passed.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * 86_400_000);
  await act(async () => container.navigate('ProfessionalProfile', { partnerId: 'p1' }));
  await settle();
  // No press is needed to see the field: the district left in the draft unfolds the optional part.
  expect(screen.getByLabelText('District (optional)')).toHaveProp('value', 'Wakiso');
  expect(screen.queryByText(/^Preferred time: /)).toBeNull();
  await press('Can you tell me the cost?');
  await press('Send enquiry');
  clock.mockRestore();
  expect(calls(ASK)[0]?.body).toEqual({
    service_code: null,
    requirement: 'Can you tell me the cost?',
    district: 'Wakiso',
  });
});

// The 409 keeps the page and its draft in place, so a second enquiry can be sent from the same
// form.
it('sends the time that stands in the picker, and none that was taken back', async () => {
  const { calls } = await open({ [PROFILE]: profile({ vertical: 'MOTORS' }), [ASKED]: {}, [ASK]: refusal(409, 'No.') });
  await press('Can you tell me the cost?');
  await press('Add location or preferred time');
  for (const name of ['Tomorrow', '10:00 AM', 'Send enquiry']) await press(name);
  // A day that was just chosen has no hour yet.
  for (const name of ['Today', 'Send enquiry']) await press(name);
  // `slice(10)` cuts off the date, which depends on the day of the run, and leaves the hour: 10:00
  // AM in Uganda is 07:00 UTC. The second body has no time, because choosing Today took the
  // earlier one back.
  expect(calls(ASK).map(({ body }) => body.preferred_date?.slice(10))).toEqual(['T07:00:00.000Z', undefined]);
});

it('takes no enquiry for somebody who is busy, but a report', async () => {
  const REPORT = 'POST /consumer/assets/professionals/profile/p1/complaints';
  const answers = { [PROFILE]: profile({ availabilityStatus: 'NOT_ACCEPTING' }), [ASKED]: {}, [REPORT]: null };
  const { calls } = await open(answers);
  await screen.findByText('Not taking new work right now.');
  await press('Can you tell me the cost?');
  // The text is filled in by now, so it is the availability that disables the button.
  expect(screen.getByRole('button', { name: 'Send enquiry' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('What happened?'), 'Never came');
  await press('Send report');
  expect(screen.getByText('Reported. Marevo will review it.')).toBeOnTheScreen();
  expect(calls(REPORT).map(({ body }) => body)).toEqual([{ description: 'Never came' }]);
});
