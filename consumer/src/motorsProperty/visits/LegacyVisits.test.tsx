/*
 * Runs the property visits screen against canned answers and follows one buyer through two
 * choices: another time, which is left with the back button, and cancelling, which is carried out.
 * The answers are changed during the test, so that what is loaded after saving differs from what
 * was loaded first.
 */
import { screen } from '@testing-library/react-native';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { type Answers, openScreen, press, pressBack, settle } from '../../testing/openScreen';

/**
 * A visit that isn't confirmed gets version 2, as if it had been changed once since it was
 * confirmed.
 */
const visit = (id: string, startsAt: string, state = 'CONFIRMED') =>
  ({
    appointment_id: id,
    version: state === 'CONFIRMED' ? 1 : 2,
    kind: 'VIEWING',
    role: 'BUYER',
    requested_by: 'BUYER',
    state,
    starts_at: startsAt,
    listing: { title: 'Plot', state: 'ACTIVE' },
  }) as AssetAppointment;

it('cancels a visit in place of moving it, and says so where the next one to the same plot takes its place', async () => {
  const next = visit('next', '2099-01-02T07:00:00Z');
  const answers: Answers = {
    'GET /consumer/assets/appointments': { appointments: [visit('first', '2099-01-01T07:00:00Z'), next] },
    'POST /consumer/assets/appointments/first': () => {
      // Saving swaps the list that the next GET returns. Without this, the first visit would come
      // back as confirmed and keep its cancel button.
      const cancelled = visit('first', '2099-01-01T07:00:00Z', 'CANCELLED');
      answers['GET /consumer/assets/appointments'] = { appointments: [cancelled, next] };
      return {};
    },
  };
  await openScreen('AssetWorkspace', { vertical: 'PROPERTY', section: 'visits' }, answers);
  await settle();
  // 07:00 UTC is 10:00 in Uganda, which is three hours ahead.
  await press('Suggest another time: Plot, 2099-01-01 10:00 (Uganda time)');
  screen.getByText('If you send a new time, the visit on 2099-01-01 10:00 (Uganda time) is cancelled.');
  await pressBack();
  expect(screen.queryByText('Send new time')).toBeNull();
  await press('Cancel visit: Plot, 2099-01-01 10:00 (Uganda time)');
  await press('Yes, cancel visit');
  screen.getByText('Visit updated.');
  // Only the next visit still offers to be cancelled; the cancelled one has left the active cards.
  expect(screen.getAllByRole('button', { name: /^Cancel visit/ })).toHaveLength(1);
});
