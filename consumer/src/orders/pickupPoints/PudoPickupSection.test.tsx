import { screen, within } from '@testing-library/react-native';
import type { OrderPickup } from '../../records/orders/orderPickup';
import { openPart, settle } from '../../testing/openScreen';
import { PudoPickupSection } from './PudoPickupSection';

const PAST = '2026-01-01T09:00:00Z';
const FUTURE = '2999-01-01T09:00:00Z';

const openSection = (...pickups: OrderPickup[]) =>
  openPart(<PudoPickupSection orderId="o" />, { 'GET /consumer/orders/o/pickup': { pickups } });

it.each<[string, Partial<OrderPickup>, string | RegExp]>([
  ['Going back to the merchant', { deadline: PAST, daysRemaining: 0, freeDays: 5 }, /^The 5 free days ended/],
  ['Going back to the merchant', { deadline: PAST, daysRemaining: 0 }, /^You get the item price back/],
  ['Waiting for you', { deadline: PAST, daysRemaining: 1 }, /- 1 day left$/],
  ['Waiting for you', { deadline: FUTURE, daysRemaining: 0 }, /- 0 days left$/],
  // Midnight in Kampala: a customer who comes on the first day of the year is too late.
  ['Waiting for you', { deadline: '2998-12-31T21:00:00Z', daysRemaining: 5 }, /^Collect free by 31 Dec 2998 -/],
  ['On the way', { freeDays: 5 }, /collect free for 5 days/],
])('%s: %j', async (badge, fields, text) => {
  await openSection({ stationId: 's1', state: 'WAITING', ...fields });
  expect(screen.getByText(badge)).toBeVisible();
  expect(screen.getByText(text)).toBeVisible();
});

it.each([
  ['AWAITING_RIDER_ASSIGNMENT', 0],
  ['OUT_FOR_DELIVERY', 1],
])('calls a parcel on the way only once somebody has fetched it: %s', async (line_state, count) => {
  const { queries } = await openSection({ stationId: 's1', state: 'IN_TRANSIT', freeDays: 7 });
  queries.setQueryData(['order-detail', 'o'], { order: {}, lines: [{ line_state }] });
  await settle();
  screen.getByText(/collect free for 7 days/);
  expect(screen.queryAllByText('On the way')).toHaveLength(count);
});

it('has a card for each pickup point, and no deadline for a parcel that was collected', async () => {
  await openSection(
    { stationId: 's1', state: 'COLLECTED', deadline: PAST, daysRemaining: 0 },
    { stationId: 's2', state: 'WAITING' },
  );
  expect(within(screen.getByTestId('pickup-s1')).getByText('Collected')).toBeVisible();
  expect(within(screen.getByTestId('pickup-s2')).getByText('On the way')).toBeVisible();
  expect(screen.queryByTestId('pickup-deadline')).toBeNull();
});

it('names the pickup point, and says that it is closed now, once the parcels of the order tell it', async () => {
  const hours = { status: 'TEMPORARILY_CLOSED', is_open_now: false, next_opening_at: FUTURE };
  const station = (id: string, name: string) => ({
    station: { station: { id, name, address: 'Acholi Road 9' }, ...hours },
  });
  const { queries } = await openSection({ stationId: 's1', state: 'WAITING', deadline: FUTURE, daysRemaining: 5 });
  queries.setQueryData(['order-packages', 'o'], { packages: [{}, station('s2', 'Ntinda'), station('s1', 'Gulu')] });
  await settle();
  expect(screen.getByText('Gulu, Acholi Road 9')).toBeVisible();
  expect(screen.getByText('Temporarily closed. Opens 1 Jan 2999, 12:00.')).toBeVisible();
});
