/*
 * Tests the workspace screen against canned answers for each request. Handlers given as functions
 * can change what a later read returns, which is how a write that reached the server without an
 * answer is played. The cases cover the team of a business, what a mere member sees, a user
 * without profiles, and the label of the registration button.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { noAnswer, openScreen, press, refusal } from '../../testing/openScreen';

const PROFILES = 'GET /consumer/assets/partner';
const RECEIVED = 'GET /consumer/assets/partner/enquiries';
const ASKED = 'GET /consumer/assets/service-enquiries';
const REMOVE = 'DELETE /consumer/assets/partner/p1/members/m1';
const ADD = 'POST /consumer/assets/partner/p1/members';

/**
 * An approved business profile seen by its owner, with one member. Each test overrides only the
 * fields it is about.
 */
const own = (changes: Partial<ProfessionalApplication> = {}): ProfessionalApplication => ({
  partner_id: 'p1',
  business_name: 'Namata',
  vertical: 'PROPERTY',
  kind: 'LAND_SURVEYOR',
  account_type: 'BUSINESS',
  state: 'APPROVED',
  role: 'OWNER',
  members: [{ member_id: 'm1', role: 'PROFESSIONAL', account_id: 'account-123456' }],
  ...changes,
});

const open = (answers: Record<string, unknown>) =>
  openScreen('ProfessionalWorkspace', undefined, answers, { assisted: false });

it('changes the team of a business, and asks before somebody is removed', async () => {
  let profiles = [own()];
  const { calls } = await open({
    // A function, so that each read returns the current value of profiles and not the one from the
    // start.
    [PROFILES]: () => ({ profiles }),
    [RECEIVED]: () => refusal(503, 'Try later.'),
    [ASKED]: { enquiries: [] },
    [ADD]: refusal(404, 'Nobody has this address.'),
    // The removal takes effect but its answer is lost. The screen can learn of it only by reading
    // the profiles again.
    [REMOVE]: () => {
      profiles = [own({ members: [] })];
      return noAnswer();
    },
  });
  await screen.findByText('Team');
  await press(/tap to remove/);
  // The tap on the row has only opened the dialog, so no request may have gone out yet.
  expect(calls(REMOVE)).toHaveLength(0);
  await press('Remove');
  expect(screen.queryByText(/tap to remove/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText(/^Add a team member/), 'joan@example.com');
  await press('Add administrator');
  expect(screen.getByText('Nobody has this address.')).toBeOnTheScreen();
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ email: 'joan@example.com', role: 'ADMIN' }]);

  // The refused list shows its failure and not the empty text, while the other list still shows
  // its own empty text.
  expect(screen.getByText('Try later.')).toBeOnTheScreen();
  expect(screen.queryByText('No enquiries yet.')).toBeNull();
  expect(screen.getByText(/^None yet\./)).toBeOnTheScreen();
});

it('shows a team member the work alone, and those without a profile how to begin', async () => {
  // The first booking has no enquiry and is listed here. The second belongs to enquiry e1 and must
  // not appear.
  const bookings = [
    { booking_id: 'b1', service: 'Survey', state: 'SCHEDULED', scheduled_at: '2026-03-01T22:30:00Z' },
    { booking_id: 'b2', enquiry_id: 'e1', service: 'Deed plan', state: 'REQUESTED' },
  ];
  const member = own({ role: 'PROFESSIONAL', bookings });
  await open({ [PROFILES]: { profiles: [member] }, [RECEIVED]: {}, [ASKED]: {} });
  await screen.findByText('land surveyor · Business · you are professional');
  // 22:30 UTC is 01:30 in Uganda, three hours ahead, so the date moves from 1 to 2 March.
  expect(screen.getByText('Booked from a listing · 2026-03-02 01:30 (Uganda time)')).toBeOnTheScreen();
  expect(screen.queryByText(/^Deed plan/)).toBeNull();
  for (const name of ['Edit profile', 'Taking new work', 'Add professional']) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
  // Removes the first screen, so that the queries below find only what the second one renders.
  screen.unmount();

  const { calls } = await open({ [PROFILES]: { profiles: [] }, [ASKED]: {} });
  expect(screen.getByRole('button', { name: 'Become a Professional' })).toBeOnTheScreen();
  expect(calls(RECEIVED)).toHaveLength(0);
});

// The refused profile is in PROPERTY. An approved one in MOTORS does not make up for it, but a
// second one in PROPERTY does.
it.each([
  ['Register again', [own({ state: 'REJECTED' })]],
  ['Register again', [own({ state: 'REJECTED' }), own({ partner_id: 'p2', vertical: 'MOTORS' })]],
  ['Register in another field', [own({ state: 'REJECTED' }), own({ partner_id: 'p2' })]],
])('offers "%s" by what Marevo has refused, and what it has approved since', async (name, profiles) => {
  await open({ [PROFILES]: { profiles }, [RECEIVED]: {}, [ASKED]: {} });
  await screen.findByRole('button', { name });
});
