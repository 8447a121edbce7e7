/*
 * Checks the rules for orders, routes and parcels as plain functions, without a server or a
 * screen. Times are passed in from one fixed moment, so the results depend neither on the day of
 * the run nor on the time zone of the machine.
 */
import { calcVolumetric } from './calcVolumetric';
import { handoffInstruction, routeBadge, transitLabel } from './deliveryRoute';
import { orderAgeLabel } from './orderAgeLabel';
import { datePresetRange, EMPTY_ORDER_FILTERS, orderFilterQuery } from './orderFilters';
import { orderGroupFor } from './orderGroups';

/**
 * This is 07:00 in UTC. The Ugandan day began at 21:00 UTC on the 19th, which is where the ranges
 * below get their odd hours.
 */
const NOW = Date.parse('2026-12-20T10:00:00+03:00');

// A state that the table doesn't know must still give a group, so 'SOMETHING_NEW' is tried as
// well.
it.each([
  ['ITEM_UNAVAILABLE', 'packing'],
  ['REDELIVERY_SCHEDULED', 'transit'],
  ['DELIVERY_FAILED', 'disputes'],
  ['COMPLETE', 'past'],
  ['SOMETHING_NEW', 'past'],
])('sorts %s into %s', (state, group) => expect(orderGroupFor(state)).toBe(group));

// "last7" counts today as one of the seven, so it goes back six days. The 30th of February drops
// only its own end of the range. '2026-13-01' has the right form but no such month, and '2026-1-5'
// fails on its form.
it.each([
  ['all', {}, {}],
  ['today', {}, { from: '2026-12-19T21:00:00.000Z' }],
  ['yesterday', {}, { from: '2026-12-18T21:00:00.000Z', to: '2026-12-19T20:59:59.999Z' }],
  ['last7', {}, { from: '2026-12-13T21:00:00.000Z' }],
  [
    'custom',
    { from: '2026-12-01', to: '2026-12-03' },
    { from: '2026-11-30T21:00:00.000Z', to: '2026-12-03T20:59:59.999Z' },
  ],
  ['custom', { from: '2026-02-30', to: '2026-12-03' }, { to: '2026-12-03T20:59:59.999Z' }],
  ['custom', { from: '2026-13-01', to: '2026-1-5' }, {}],
] as const)('counts the days of "%s" in Uganda, case %#', (preset, custom, range) =>
  expect(datePresetRange(preset, NOW, custom)).toEqual(range),
);

it('writes filters as a query, without those that say nothing', () => {
  expect(orderFilterQuery({ ...EMPTY_ORDER_FILTERS, q: '  ' }, NOW)).toBe('');
  expect(orderFilterQuery({ ...EMPTY_ORDER_FILTERS, q: ' rice ', preset: 'today', shipping: ['A', 'B'] }, NOW)).toBe(
    'q=rice&from=2026-12-19T21%3A00%3A00.000Z&shipping=A%2CB',
  );
});

// Minutes are rounded down, so 59.9 stays below an hour. A time ahead of the clock, as with -5,
// reads as just now. 2879 minutes are 47 full hours, hence one day.
it.each([
  [-5, 'just now'],
  [0.9, 'just now'],
  [59.9, '59 min ago'],
  [60, '1 h 0 min ago'],
  [1439, '23 h 59 min ago'],
  [2879, '1 d ago'],
])('after %d minutes an order was placed %s', (minutes, text) =>
  expect(orderAgeLabel(new Date(NOW - minutes * 60_000).toISOString(), NOW)).toBe(`Placed ${text}`),
);

// The legs are listed backwards on purpose: only sorting by `sequence` puts the van, not the bus,
// at the shop.
it('reads the legs of a route in their order', () => {
  const legs = [
    { sequence: 2, from: 'PUDO_STATION', to: 'CUSTOMER', status: 'PENDING', vehicleClass: 'BUS' },
    { sequence: 1, from: 'MERCHANT', to: 'PUDO_STATION', status: 'PENDING', vehicleClass: 'VAN' },
  ];
  expect(routeBadge(legs)).toBe('Store → PUDO → Customer');
  expect(transitLabel(legs)).toBe('🚐 Van');
  expect(handoffInstruction(legs, 'PREPARING')).toBe('Pack next — first leg goes to PUDO');
  expect(handoffInstruction(legs, 'READY')).toMatch(/^Hand over to the PUDO leg when collected/);
  // 'toString' is a name that every plain object inherits, so the lookup must not take it for a
  // vehicle. 'DEPOT' has no label and is shown as its code.
  const gone = legs.map((leg) => ({ ...leg, status: 'DONE', to: 'DEPOT', vehicleClass: 'toString' }));
  expect([handoffInstruction(gone, 'READY'), transitLabel(gone), routeBadge([])]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(routeBadge(gone)).toBe('Store → DEPOT → DEPOT');
});

// 40 × 30 × 20 is 24000 cm³, and divided by 4000 that is 6 kg, more than the 2 kg weighed. One
// side of 0 leaves no volume to charge, so the weight alone counts.
it.each([
  [['2', '40', '30', '20'], { volumetricKg: 6, billableKg: 6 }],
  [['9', '40', '30', '0'], { volumetricKg: undefined, billableKg: 9 }],
  [['heavy', '', ' ', 'x'], { volumetricKg: undefined, billableKg: 0 }],
])('charges a parcel of %j', ([weightKg = '', lengthCm = '', widthCm = '', heightCm = ''], charged) =>
  expect(calcVolumetric({ weightKg, lengthCm, widthCm, heightCm }, 4000)).toEqual(charged),
);
