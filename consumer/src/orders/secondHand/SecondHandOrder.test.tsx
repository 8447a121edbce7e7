import { screen } from '@testing-library/react-native';
import type { C2cCollectionEntry } from '../../records/orders/orderRecord';
import { openPart, press } from '../../testing/openScreen';
import { orderView } from '../detail/orderView';
import { SecondHandOrder } from './SecondHandOrder';

const entry = (state: string, more: Partial<C2cCollectionEntry> = {}): C2cCollectionEntry => ({
  line_id: state,
  name: `A lamp (${state})`,
  price: '20000',
  state,
  ...more,
});

const open = (c2c_collection: C2cCollectionEntry[], failed = false, refresh = () => Promise.resolve()) => {
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record = { order, lines: [], c2c_collection };
  const view = orderView({ record, failed, online: true, pin: '0421', refresh });
  return openPart(<SecondHandOrder view={view} />, {});
};

const shown = () => ({
  title: screen.queryByText(/^Your (collection|delivery) PIN$/)?.props.children,
  pin: screen.queryByLabelText('Collection PIN 0 4 2 1') !== null,
  code: screen.queryByLabelText('Pickup PIN QR code') !== null,
});

it.each<[string[], ReturnType<typeof shown>]>([
  [['READY'], { title: 'Your collection PIN', pin: true, code: true }],
  [['READY', 'DIRECT_HANDOVER_READY'], { title: 'Your delivery PIN', pin: true, code: true }],
  [['DIRECT_HANDOVER_READY'], { title: 'Your delivery PIN', pin: true, code: false }],
  [['COLLECTED'], { title: undefined, pin: false, code: false }],
])('shows the PIN of things that are %s', async (states, expected) => {
  await open(states.map((state) => entry(state)));
  expect(shown()).toEqual(expected);
});

it('hides the PIN while the order may have changed, and says where to collect', async () => {
  const station = { name: 'Ntinda Point', address: ' ntinda point' };
  await open([entry('READY', { station, deadline: '2026-03-05T09:05:00Z' })], true);
  expect(shown().pin).toBe(false);
  screen.getByText('Could not refresh this order. Do not rely on an old collection status.');
  screen.getByText('Collect at Ntinda Point');
  expect(screen.queryByText(/ntinda point/)).toBeNull();
  screen.getByText(/^Collect by 5 Mar 2026/);
});

it('shows that the order is being read again', async () => {
  await open([], false, () => new Promise(() => undefined));
  await press('Refresh');
  screen.getByRole('button', { name: 'Refresh', busy: true });
});
