import { formatDateTime } from '@marevo/ui';
import { render, screen } from '@testing-library/react-native';
import type { PackageJourneyInfo } from '../../records/orders/packageJourney';
import type { PackageStation } from '../../records/orders/packageStation';
import { openPart, press } from '../../testing/openScreen';
import { PackageJourney } from './journey/PackageJourney';
import { OrderStructureCard } from './OrderStructureCard';
import { ParcelEstimate } from './ParcelEstimate';
import { ReadyForCollectionCard } from './ReadyForCollectionCard';
import { StationHours } from './StationHours';
import { PackageTrackingStatus } from './tracking/PackageTrackingStatus';

const EARLY = '2026-07-01T09:00:00Z';
const LATE = '2026-07-01T15:00:00Z';
const [early, late] = [EARLY, LATE].map((time) => formatDateTime(time));

const JOURNEY: PackageJourneyInfo = {
  last_recorded_location: { text: 'At the Gulu depot' },
  recorded_at: EARLY,
  destination_text: 'Going to Kampala',
  transport_leg: { scheduled_departure_at: EARLY, estimated_pudo_arrival: {} },
  transport_delays: [
    { status: 'OPEN', text: 'The truck waits.' },
    { status: 'CLOSED', delay_minutes: 0, text: 'Long over.' },
  ],
  missed_dispatches: [],
  estimate: { original: { latest: LATE }, current: { latest: LATE }, unavailable: false },
  route_changes: { count: 0 },
};

const ON_TRACK = { state: 'ON_TRACK', explanation: 'As planned.', expected_next: 'Loading', expected_by: LATE };
const DELAY = { reason: 'Rain.', previous_estimate: { latest: EARLY } };

const STATION: PackageStation = {
  station: { id: 's1', name: 'Ntinda Pickup Point', address: ' ntinda pickup point ' },
  status: 'OPEN',
  today_hours: [],
  timezone: 'Africa/Kampala',
  exception: { reason: 'Heroes Day', from: '9 June', to: '9 June' },
  next_opening_at: LATE,
  is_open_now: true,
  note: 'Bring your PIN.',
};

it.each([
  [
    'a parcel now expected at another time than at checkout',
    <ParcelEstimate key="e" estimate={{ current: { earliest: EARLY, latest: LATE }, at_checkout: { latest: LATE } }} />,
    [`Estimated now: ${early} to ${late}`],
  ],
  [
    'a parcel expected as at checkout',
    <ParcelEstimate
      key="e"
      estimate={{ current: { earliest: EARLY, latest: LATE }, at_checkout: { earliest: EARLY, latest: LATE } }}
    />,
    [`Estimated at checkout: ${early} to ${late}`],
  ],
  [
    'a parcel on time',
    <PackageTrackingStatus key="t" tracking={{ freshness: ON_TRACK }} />,
    ['As planned.', `Next update expected: Loading, by ${late}`],
  ],
  [
    'a late parcel without a new time',
    <PackageTrackingStatus key="t" tracking={{ freshness: ON_TRACK, delay: DELAY }} />,
    ['Delayed', 'Rain.', `Next update expected: Loading, by ${late}`],
  ],
  [
    'a late parcel',
    <PackageTrackingStatus
      key="t"
      tracking={{
        freshness: { state: 'UNKNOWN', explanation: 'x' },
        delay: { ...DELAY, updated_estimate: { latest: LATE } },
      }}
    />,
    ['Delayed', 'Rain.', `Updated delivery estimate: ${late}`, `Previous estimate: ${early}`],
  ],
  [
    'a trip between cities',
    <PackageJourney key="j" journey={JOURNEY} />,
    [
      'At the Gulu depot',
      `Recorded ${early}`,
      'Going to Kampala',
      `Scheduled departure: ${early}`,
      'Recorded departure: none yet',
      'Transport delayed',
      'The truck waits.',
      `Estimated at checkout: ${late}`,
    ],
  ],
  [
    'a pickup point',
    <StationHours key="s" place={STATION} />,
    ['Ntinda Pickup Point', 'Open now', 'Closed today (Africa/Kampala)', 'Heroes Day (9 June)', 'Bring your PIN.'],
  ],
  [
    'a pickup point that is closed all day, where an empty list is left out',
    <StationHours
      key="s"
      place={{ ...STATION, status: 'CLOSED', is_open_now: false, today_hours: undefined, exception: null, note: '' }}
    />,
    ['Ntinda Pickup Point', 'Closed now', 'Closed today (Africa/Kampala)', `Opens ${late}`],
  ],
  [
    'a pickup point whose hours nobody knows, where they are left out',
    <StationHours
      key="s"
      place={{
        ...STATION,
        status: 'HOURS_NOT_RECORDED',
        is_open_now: false,
        next_opening_at: null,
        today_hours: undefined,
        exception: null,
        note: '',
      }}
    />,
    ['Ntinda Pickup Point', 'Hours not recorded'],
  ],
  [
    'a pickup point whose status is newer than the app',
    <StationHours key="s" place={{ ...STATION, status: 'MOVED_AWAY', today_hours: null, exception: null, note: '' }} />,
    ['Ntinda Pickup Point', 'Moved away'],
  ],
])('tells of %s exactly what is known', (_, part, texts) => {
  render(part);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});

it('shows the parts of an order with the tax, and customs only for goods from abroad', async () => {
  await openPart(<OrderStructureCard orderId="o1" />, {
    'GET /consumer/orders/o1/structure': {
      order_number: 'MRV-1',
      merchant_count: 1,
      explanation: 'Each shop sends its part.',
      merchant_orders: [{ merchant: 'Kasozi', status_text: 'Packed', packages: [{ tracking_number: 'T-1' }] }],
    },
    'GET /consumer/orders/o1/tax': { tax_total: '12000.50', note: 'VAT' },
    'GET /consumer/orders/o1/customs': { any_cross_border: false, parts: [{ applies: true, text: 'Duty' }] },
  });
  await press('Order MRV-1, expand');
  for (const text of ['Order MRV-1', 'Kasozi — Packed', 'Tracking T-1', 'Tax included: UGX 12,000.5. VAT']) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.queryByText(/Each shop|Duty/)).toBeNull();
});

it('leads from a pickup point to the orders whose parcels wait there', async () => {
  const onOpenOrder = jest.fn();
  await openPart(<ReadyForCollectionCard onOpenOrder={onOpenOrder} />, {
    'GET /consumer/packages/collections': {
      stations: [
        {
          station: STATION,
          summary: '1 parcel at Ntinda',
          packages: [{ package_id: 'p1', order_id: 'o1', tracking_number: 'T-1' }],
          held_here: [{}],
          how: 'Show your PIN.',
        },
      ],
      not_ready: [{}, {}],
    },
  });
  expect(screen.getByText('1 more parcel is held at this PUDO station and cannot be collected yet.')).toBeVisible();
  expect(screen.getByText('2 other parcels are still on the way and cannot be collected yet.')).toBeVisible();
  await press('Parcel · T-1');
  expect(onOpenOrder).toHaveBeenCalledWith('o1');
});
