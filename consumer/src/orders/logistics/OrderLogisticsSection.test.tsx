import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderLogisticsSection } from './OrderLogisticsSection';

const NEWS = 'GET /consumer/orders/o1/logistics';
const REROUTE = 'POST /consumer/logistics/cases/c1/reroute-response';
const RECEIPT = 'POST /consumer/logistics/split-legs/l1/receipt';

const open = (answers: Answers) => openPart(<OrderLogisticsSection orderId="o1" />, answers);
const reroute = { case_id: 'c1', message: 'The point is full.', pickup_point: 'Ntinda', can_respond: true };
const leg = (leg_id: string, status: string, parallel_index: number) => ({
  leg_id,
  status,
  parallel_index,
  items: [{ quantity: 2, name: 'Rice' }],
});

it('answers a reroute once, also when the answer of the server was lost', async () => {
  const answers: Answers = {
    [NEWS]: { updates: [reroute] },
    [REROUTE]: () => {
      answers[NEWS] = { updates: [{ ...reroute, can_respond: false }] };
      return refusal(504, 'Lost');
    },
  };
  const { calls } = await open(answers);
  expect(screen.getByText('Pickup point: Ntinda')).toBeVisible();
  const accept = screen.getByRole('button', { name: 'Accept pickup point' });
  fireEvent.press(accept);
  fireEvent.press(accept);
  await press('Decline');
  expect(calls(REROUTE).map(({ body }) => body)).toEqual([{ accept: true }]);
  expect(screen.queryByRole('button', { name: 'Decline' })).toBeNull();
  expect(screen.queryByRole('alert')).toBeNull();
});

it('asks for the receipt of delivered parts only, and says when that was refused', async () => {
  const delivery = { fulfillment_group_id: 'g1', split: true, legs: [leg('l1', 'ARRIVED', 0), leg('l2', 'MOVING', 1)] };
  const answers: Answers = {
    [NEWS]: { updates: [], split_deliveries: [delivery, { ...delivery, fulfillment_group_id: 'g2', split: false }] },
    [RECEIPT]: refusal(409, 'Already answered.'),
  };
  const { calls } = await open(answers);
  expect(screen.getByText('Part 2: 2× Rice')).toBeVisible();
  await press('Not received');
  expect(calls(RECEIPT)[0]?.body).toEqual({ received: false });
  expect(calls(NEWS)).toHaveLength(2);
  expect(screen.getByRole('alert')).toHaveTextContent('Already answered.');
  answers[RECEIPT] = null;
  await press('I got this part');
  expect(screen.getByRole('button', { name: 'I got this part', selected: true })).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();

  await press('I got this part');
  expect(calls(RECEIPT)).toHaveLength(2);
  answers[NEWS] = { updates: [], split_deliveries: [{ ...delivery, legs: [leg('l1', 'MOVING', 0)] }] };
  await press('Not received');
  expect(screen.getByText('You told Marevo that you have not received this part.')).toBeVisible();
});

const trip = { fulfillment_group_id: 'g1', status: 'MOVING' };
const arrival = { earliest: '2026-07-01T09:00:00Z', latest: '2026-07-01T15:00:00Z' };
it('has nobody give the PIN to who brings a part to a pickup point', async () => {
  const split_deliveries = [{ fulfillment_group_id: 'g1', split: true, legs: [leg('l1', 'MOVING', 0)] }];
  const { queries } = await open({ [NEWS]: { updates: [], split_deliveries } });
  screen.getByText(/^Each part comes with its own Delivery Partner/);
  const order = { order_id: 'o1', state: 'OUT_FOR_DELIVERY', created_at: '', fulfillment_type: 'PICKUP' };
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order, lines: [] }));
  await settle();
  expect(screen.queryByText(/your delivery PIN/)).toBeNull();
  screen.getByText('Part 1: 2× Rice');
});

it.each([
  ['on its way', { ...trip, estimated_arrival: arrival }, /^Travelling between cities.* – .*guarantee\)\.$/],
  ['without an estimate', trip, /is being replanned/],
  ['replanned', { ...trip, status: 'BEING_REPLANNED', estimated_arrival: arrival }, /is being replanned/],
])('tells of a trip between cities: %s', async (_, intercity, text) => {
  await open({ [NEWS]: { updates: [], intercity: [intercity] } });
  expect(screen.getByText(text)).toBeVisible();
});
