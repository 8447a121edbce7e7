/*
 * Checks where the reason for a refused answer appears, for vehicles and property: on the card of
 * its visit, or under the visit's name once that card has gone.
 */
import { screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';

const LIST = 'GET /consumer/assets/appointments';
/**
 * The hour is a single digit in UTC, so 8 becomes 08:00Z, shown as 11:00 in Uganda. A state other
 * than "REQUESTED" raises the version to 2, as a change by the other side would.
 */
const visit = (id: string, hour: number, state = 'REQUESTED') => ({
  appointment_id: id,
  version: state === 'REQUESTED' ? 1 : 2,
  kind: 'VIEWING',
  role: 'SELLER',
  requested_by: 'BUYER',
  state,
  starts_at: `2099-01-01T0${hour}:00:00Z`,
  listing: { title: 'Premio', state: 'ACTIVE' },
});

it.each([
  ['MOTORS', 'Cannot meet: Premio, Thu, 1 Jan 2099, 11:00 AM', 'Confirm', 'Premio, Thu, 1 Jan 2099, 11:00 AM'],
  [
    'PROPERTY',
    'Decline: Premio, 2099-01-01 11:00 (Uganda time)',
    'Yes, decline',
    'Premio, 2099-01-01 11:00 (Uganda time)',
  ],
] as const)('says beside its own visit why an answer failed: %s', async (vertical, answer, yes, name) => {
  const answers: Answers = { [LIST]: { appointments: [visit('v1', 7), visit('v2', 8)] } };
  await openScreen('AssetWorkspace', { vertical, section: 'visits' }, answers);
  await settle();
  const textsAfter = async (appointments: object[]) => {
    // The list changes before the refusal returns, so a read after the failed write already finds
    // the new state.
    answers['POST /consumer/assets/appointments/v2'] = () => {
      answers[LIST] = { appointments };
      return refusal(400, 'Busy');
    };
    await press(answer);
    await press(yes);
    return screen.getAllByText(/^Premio|^Busy/).map(({ props }) => props.children);
  };
  expect(await textsAfter([visit('v1', 7), visit('v2', 8)])).toEqual(['Premio', 'Premio', 'Busy']);
  // The buyer has cancelled it: its card is not in sight any more.
  expect(await textsAfter([visit('v1', 7), visit('v2', 8, 'CANCELLED')])).toEqual([name, 'Busy', 'Premio']);
});
