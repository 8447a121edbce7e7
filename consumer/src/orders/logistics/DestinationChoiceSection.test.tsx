import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openPart, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { DestinationChoiceSection } from './DestinationChoiceSection';

const OPTIONS = 'GET /consumer/orders/o1/destination-options';
const CHOOSE = 'POST /consumer/orders/o1/groups/g1/destination';
const FIELD = 'Another PUDO (optional, its id)';

const group = (current: string, door: string) => ({
  fulfillment_group_id: 'g1',
  at_destination_pudo: true,
  current,
  can_change: true,
  options: [
    { option: 'COLLECT_AT_PUDO', available: true, difference: '-2000.00' },
    { option: 'OTHER_PUDO', available: false, difference: '0', reason: 'Name the PUDO.' },
    { option: 'DOOR', available: true, difference: door },
  ],
});

const open = (answers: Answers) => openPart(<DestinationChoiceSection orderId="o1" />, answers);

/** Waits until the typed pickup point is looked up. */
async function pause() {
  await act(() => new Promise((resolve) => setTimeout(resolve, 550)));
  await settle();
}

it('shows nothing for a parcel that is not in the city yet', async () => {
  await open({ [OPTIONS]: [{ ...group('COLLECT_AT_PUDO', '0'), at_destination_pudo: false }] });
  expect(screen.queryByLabelText(FIELD)).toBeNull();
});

it('offers all that the server does, also for a parcel whose free days are over', async () => {
  const late = { stationId: 'p1', state: 'READY', deadline: '2026-01-02T09:00:00Z', daysRemaining: 0 };
  await open({ [OPTIONS]: [group('COLLECT_AT_PUDO', '3000')], 'GET /consumer/orders/o1/pickup': { pickups: [late] } });
  screen.getByRole('button', { name: /^Deliver to my door/ });
});

it('names places that are newer than the app in plain words', async () => {
  const options = [{ option: 'PARCEL_LOCKER', available: true, difference: '0' }];
  await open({ [OPTIONS]: [{ ...group('FRONT_DESK', '0'), options }] });
  screen.getByText('Now: Front desk');
  screen.getByRole('button', { name: 'Parcel locker (no change in price)' });
});

it('sends the price that was seen, and shows the new one after a refusal', async () => {
  const answers: Answers = {
    [OPTIONS]: [group('COLLECT_AT_PUDO', '3000.00')],
    [CHOOSE]: () => {
      answers[OPTIONS] = [group('COLLECT_AT_PUDO', '3500.00')];
      return refusal(409, 'The price has changed.');
    },
  };
  const { calls } = await open(answers);
  expect(screen.getByText('Now: Collect at this PUDO')).toBeVisible();
  expect(screen.getByText('Collect at another PUDO: Name the PUDO.')).toBeVisible();
  await press('Deliver to my door (UGX 3,000 more)');
  expect(screen.getByRole('alert')).toHaveTextContent('The price has changed.');

  // The answer is lost, but the choice shows in what is read next.
  answers[CHOOSE] = () => {
    answers[OPTIONS] = [group('DOOR', '0')];
    return refusal(502, 'Lost');
  };
  await press('Deliver to my door (UGX 3,500 more)');
  expect(calls(CHOOSE).map(({ body }) => body)).toEqual([
    { option: 'DOOR', expectedDifference: '3000.00' },
    { option: 'DOOR', expectedDifference: '3500.00' },
  ]);
  expect(screen.getByText('Changed.')).toBeVisible();

  answers[CHOOSE] = { refund: '2000.00' };
  await press('Collect at this PUDO (UGX 2,000 back)');
  expect(screen.getByText('Changed. UGX 2,000 will be refunded.')).toBeVisible();
});

it('knows a lost choice by a parcel that has left for the door', async () => {
  const answers: Answers = {
    [OPTIONS]: [group('COLLECT_AT_PUDO', '3000')],
    [CHOOSE]: () => {
      answers[OPTIONS] = [{ ...group('DOOR', '0'), at_destination_pudo: false }];
      return refusal(504, 'Lost');
    },
  };
  await open(answers);
  await press('Deliver to my door (UGX 3,000 more)');
  expect(screen.getByText('Changed.')).toBeVisible();
  expect(screen.queryByLabelText(FIELD)).toBeNull();
});

it('says of no parcel that it goes to this pickup point because it goes to some other', async () => {
  const options = [{ option: 'OTHER_PUDO', available: true, difference: '0' }];
  const answers: Answers = { [OPTIONS]: [{ ...group('COLLECT_AT_PUDO', '0'), options }] };
  answers[CHOOSE] = () => {
    answers[OPTIONS] = [{ ...group('OTHER_PUDO', '0'), options }];
    return refusal(504, 'Lost');
  };
  await open(answers);
  fireEvent.changeText(screen.getByLabelText(FIELD), 'pudo-y');
  await pause();
  await press(/^Collect at another PUDO/);
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
});

it('keeps the field and the options while another pickup point is typed and looked up', async () => {
  const answers: Answers = {
    [OPTIONS]: ({ query }: SentCall) =>
      query === 'stationId=pudo-x' ? refusal(404, 'This pickup point is closed.') : [group('COLLECT_AT_PUDO', '3000')],
    [CHOOSE]: null,
  };
  const { calls } = await open(answers);
  const door = () => screen.getByRole('button', { name: 'Deliver to my door (UGX 3,000 more)' });
  for (const text of ['p', 'pudo', 'pudo-x']) fireEvent.changeText(screen.getByLabelText(FIELD), text);
  expect(door()).toBeDisabled();
  await pause();
  expect(calls(OPTIONS).map(({ query }) => query)).toEqual(['', 'stationId=pudo-x']);
  expect(screen.getByText('This pickup point is closed.')).toBeVisible();
  expect(door()).toBeDisabled();

  fireEvent.changeText(screen.getByLabelText(FIELD), 'pudo-y');
  await pause();
  fireEvent.press(door());
  await settle();
  expect(calls(CHOOSE)[0]?.body).toEqual({ option: 'DOOR', stationId: 'pudo-y', expectedDifference: '3000' });
});

it('says whose parcel goes elsewhere, where an order has several', async () => {
  const owino = { ...group('COLLECT_AT_PUDO', '3000'), fulfillment_group_id: 'g2' };
  const { queries } = await open({ [OPTIONS]: [group('COLLECT_AT_PUDO', '3000'), owino] });
  const lineOf = (id: string, business_name: string) => ({ fulfillment_group_id: id, merchant: { business_name } });
  const lines = [lineOf('g1', 'Kasozi'), lineOf('g2', 'Owino'), lineOf('g2', 'Pece')];
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines }));
  await settle();
  screen.getByText('Parcel from Kasozi');
  screen.getByRole('button', { name: 'Deliver to my door (UGX 3,000 more): Owino, Pece' });
});

it('asks nobody for an id because the places could not be read', async () => {
  const answers: Answers = {
    [OPTIONS]: [group('COLLECT_AT_PUDO', '3000')],
    'GET /consumer/saved-locations': () => refusal(503, 'Busy'),
  };
  await open(answers);
  expect(screen.queryByLabelText(FIELD)).toBeNull();
  answers['GET /consumer/saved-locations'] = [];
  await press('Try again');
  screen.getByLabelText(FIELD);
});

it('sends no parcel to a door that nobody knows, and waits until that is known', async () => {
  let answer = (_: object[]) => {};
  const places = new Promise((resolve) => (answer = resolve));
  await open({ [OPTIONS]: [group('COLLECT_AT_PUDO', '3000')], 'GET /consumer/saved-locations': () => places });
  expect(screen.getByRole('button', { name: /^Deliver to my door/ })).toBeDisabled();
  await act(async () => answer([]));
  await settle();
  screen.getByText('Deliver to my door: add a place first');
  expect(screen.queryByText('One tap changes it at once.')).toBeNull();
  screen.getByRole('button', { name: 'My places' });
});

it('offers the pickup points near the place of the customer by their names', async () => {
  const place = { saved_location_id: 'work', label: 'Work', latitude: '0.3', longitude: '32.6' };
  const { calls } = await open({
    [OPTIONS]: [group('COLLECT_AT_PUDO', '3000')],
    [CHOOSE]: null,
    'GET /consumer/saved-locations': [{ ...place, saved_location_id: 'home', label: 'Home', latitude: '2.7' }, place],
    'GET /consumer/delivery-location': { active: { saved_location_id: 'work' } },
    'GET /consumer/pudo-stations': ({ query }: SentCall) =>
      query === 'lat=0.3&lng=32.6' ? [{ station_id: 'pudo-n', operator_name: 'Ntinda', address: 'Plot 4' }] : [],
  });
  expect(screen.queryByLabelText(FIELD)).toBeNull();
  await press('Another PUDO (optional)');
  await press('Ntinda, Plot 4', 'menuitem');
  await pause();
  await press(/^Deliver to my door/);
  expect(calls(CHOOSE)[0]?.body).toMatchObject({ stationId: 'pudo-n' });
});
