/*
 * Shows the parcels of an order, the card for parcels that wait at a pickup point, and the card
 * that explains how an order is made up. Factories for a station and a parcel supply defaults, and
 * the named parcels override only what sets them apart. These are gathered into lists, one for
 * each parcel sample, and handed to OrderPaymentSample as answers. Dates, shop names and tracking
 * numbers are shared across the data so that the cards tell one story.
 */
import { OrderPackagesSection, OrderStructureCard, ReadyForCollectionCard } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const AT = '2026-07-01T09:00:00Z';
const LATER = '2026-07-01T15:00:00Z';
/**
 * One object used in many places below, so treat it as read-only. It runs from 09:00 to 15:00 UTC,
 * which is 12:00 to 18:00 in Kampala.
 */
const WINDOW = { earliest: AT, latest: LATER };
const LONG_SHOP = 'Nakasero Fresh Fruit, Vegetables and Dairy';

/**
 * Whether the station is open is stated, not worked out from the hours, so an override has to set
 * status, hours and is_open_now together. The two spans leave a break from 13:00 to 14:00.
 */
const station = (fields: object = {}) => ({
  station: { id: 'ntinda', name: 'Ntinda Pickup Point', address: 'Ntinda Road, next to the fuel station' },
  status: 'OPEN',
  today_hours: [
    { opens_at: '08:00', closes_at: '13:00' },
    { opens_at: '14:00', closes_at: '20:00' },
  ],
  timezone: 'Africa/Kampala',
  exception: null,
  next_opening_at: LATER,
  is_open_now: true,
  note: 'Hours may change on public holidays.',
  ...fields,
});

/**
 * Keeps the name, address and next opening of the default station; the empty list replaces both
 * spans of hours.
 */
const CLOSED = station({
  status: 'TEMPORARILY_CLOSED',
  today_hours: [],
  exception: { reason: 'Heroes Day', from: '9 June 2026', to: '10 June 2026' },
  is_open_now: false,
});

/**
 * The merge is shallow: an estimate in the overrides replaces the default one entirely,
 * at_checkout included. The id ends the tracking number, so parcel '1' gets TRK-104231-1.
 */
const parcel = (package_id: string, fields: object) => ({
  package_id,
  label: '2 × Super Rice 5 kg',
  merchant: 'Kasozi General Store',
  tracking_number: `TRK-104231-${package_id}`,
  status: 'IN_TRANSIT',
  latest_event: { at: AT },
  estimate: { at_checkout: WINDOW },
  events: [
    { sequence: 1, at: AT, label: 'The shop has the order' },
    { sequence: 2, at: LATER, label: 'On the way', reason: 'Handed to the rider' },
  ],
  ...fields,
});

/**
 * Its tracking number is typed out again in COLLECTIONS and STRUCTURE, so a new id here must be
 * carried over to both.
 */
const READY = parcel('1', {
  status: 'READY_FOR_COLLECTION',
  collection: { how: 'Bring your delivery PIN.', collect_by: LATER },
  station: station(),
  inspection: {
    text: 'You may look at the goods at the counter before you take them.',
    eligible: true,
    what_you_may_check: 'That nothing is missing or broken.',
    state: 'REQUESTED',
    can_request: true,
  },
});

/**
 * Combines a delay, a failed attempt, a hold and a closed station in one parcel, with long names.
 * The delay moves the latest time from 09:00 to 15:00 UTC, six hours.
 */
const LATE = parcel('2', {
  label: 'Phone with Radio, Torch and a Battery for a Whole Week of Calls',
  merchant: LONG_SHOP,
  status: 'HELD_AT_STATION',
  tracking: {
    freshness: { state: 'ON_TRACK', expected_next: 'Loading', expected_by: LATER },
    delay: { reason: 'Heavy rain on Bombo Road.', updated_estimate: WINDOW, previous_estimate: { latest: AT } },
  },
  last_attempt: { at: AT, reason: 'Nobody was at home.', next_step: 'It waits at the pickup point.' },
  hold: { reason: 'The label is wet.', your_action: 'Show your order number.' },
  station: CLOSED,
  estimate: { current: WINDOW, note: 'Estimates are no guarantee.' },
});

/**
 * Overrides nothing but the journey, so the shop, the status IN_TRANSIT and the estimate at
 * checkout come from the defaults. The estimate inside the journey is a separate one.
 */
const FROM_GULU = parcel('3', {
  journey: {
    last_recorded_location: { text: 'On the road from Gulu.' },
    recorded_at: AT,
    previous_facility: { name: 'Gulu depot' },
    next_planned_facility: { name: 'Kampala depot' },
    destination_text: 'Its destination is the pickup point in Ntinda.',
    transport_leg: { scheduled_departure_at: AT, estimated_pudo_arrival: WINDOW },
    transport_delays: [{ status: 'OPEN', text: 'The truck waits for a ferry that has broken down at Laropi.' }],
    missed_dispatches: [{ text: 'It missed the truck of 6 a.m.' }],
    estimate: { original: WINDOW, unavailable: true },
    route_changes: { count: 1 },
  },
});

const PARTS = [
  { merchant_id: 'm1', merchant: 'Kasozi General Store', text: 'Comes in one parcel.' },
  { merchant_id: 'm2', merchant: LONG_SHOP, text: 'Comes in two parcels.' },
];

/**
 * The keys serve as sample names and as React keys. Object.entries returns such text keys in the
 * order written here, which is the order on the page; a key that looks like a whole number would
 * move to the front. The spread of PARTS[0] makes a copy, so the new text does not reach the other
 * samples.
 */
const SAMPLES = {
  'Three parcels of two shops': {
    several_packages: true,
    merchant_parts: PARTS,
    without_tracking_number: [{ merchant: LONG_SHOP, text: 'Fresh milk comes without a tracking number.' }],
    packages: [READY, LATE, FROM_GULU],
  },
  'Not packed yet': {
    several_packages: false,
    merchant_parts: [{ ...PARTS[0], text: 'Its parcel is packed when the order is paid.' }],
    without_tracking_number: [],
    packages: [],
  },
  'Handed over': {
    several_packages: false,
    merchant_parts: PARTS.slice(0, 1),
    without_tracking_number: [],
    packages: [parcel('4', { status: 'DELIVERED', estimate: { at_checkout: WINDOW, actual_at: LATER } })],
  },
};

/**
 * The entries of held_here and not_ready are empty objects, so only their number, one and two,
 * says anything. The summary names 2 parcels and must match the length of packages.
 */
const COLLECTIONS = {
  stations: [
    {
      station: station(),
      summary: '2 parcels wait for you',
      packages: [
        { package_id: '1', order_id: 'o', merchant: 'Kasozi General Store', tracking_number: 'TRK-104231-1' },
        { package_id: '2', order_id: 'o', merchant: LONG_SHOP, tracking_number: 'TRK-104231-2' },
      ],
      held_here: [{}],
      how: 'Bring your delivery PIN.',
    },
  ],
  not_ready: [{}, {}],
};

/**
 * The second shop has no order number and no packages yet, to show a part that is still being
 * prepared. merchant_count has to equal the number of merchant orders.
 */
const STRUCTURE = {
  order_number: 'MRV-104231',
  merchant_count: 2,
  explanation: 'Each shop packs and sends its part by itself.',
  merchant_orders: [
    {
      merchant: 'Kasozi General Store',
      merchant_order_number: 'MRV-104231-1',
      status_text: 'On the way',
      packages: [{ tracking_number: 'TRK-104231-1' }],
    },
    { merchant: LONG_SHOP, status_text: 'Being prepared', packages: [] },
  ],
};

const nothing = () => undefined;

/**
 * The three parcel samples use the same answer key with different lists, which works only as long
 * as each sample keeps its answers to itself. The tax total is the 18 % contained in a price of
 * 67000: 67000 × 18 / 118 = 10220.34.
 */
export function Page() {
  return (
    <>
      {Object.entries(SAMPLES).map(([name, list]) => (
        <OrderPaymentSample key={name} name={name} orderId="o" summary={null} answers={{ 'order-packages o': list }}>
          <OrderPackagesSection orderId="o" />
        </OrderPaymentSample>
      ))}
      <OrderPaymentSample
        name="Waiting at a pickup point"
        orderId="o"
        summary={null}
        answers={{ 'package-collections': COLLECTIONS }}
      >
        <ReadyForCollectionCard onOpenOrder={nothing} />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="How an order is made up"
        orderId="o"
        summary={null}
        answers={{
          'order-structure o': STRUCTURE,
          'order-tax o': { tax_total: '10220.34', note: 'VAT of 18 % is part of the prices.' },
          'order-customs o': { any_cross_border: true, parts: [{ applies: true, text: 'Duty is paid by the shop.' }] },
        }}
      >
        <OrderStructureCard orderId="o" />
      </OrderPaymentSample>
    </>
  );
}
