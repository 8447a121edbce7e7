import type { OrderPackage } from '../../records/orders/orderPackages';
import type { OrderPickup } from '../../records/orders/orderPickup';
import type { OrderLine, OrderRecord } from '../../records/orders/orderRecord';
import type { OrderTracking, TrackedParcel } from '../../records/orders/orderTracking';
import type { PackageStation } from '../../records/orders/packageStation';
import { orderView } from './orderView';
import { shopNews } from './shopNews';

jest.useFakeTimers({ now: Date.parse('2026-03-02T15:00:00Z') });

const line = (shop: string, line_state: string): OrderLine => ({
  order_line_id: shop,
  merchant_id: shop,
  merchant: { business_name: shop },
  line_state,
  line_subtotal: '4000',
});

const estimate = { earliest: '2026-03-02T13:00:00Z', latest: '2026-03-02T14:00:00Z' };
const parcel = (more: Partial<TrackedParcel> = {}): TrackedParcel => ({
  parcel_id: 'p1',
  label: 'Parcel 1',
  estimate,
  finished: false,
  delivery_partner_assigned: false,
  ...more,
});

const sent = (merchant: string, status: string, more: Partial<OrderPackage> = {}): OrderPackage => ({
  package_id: merchant,
  label: merchant,
  merchant,
  tracking_number: 'T1',
  status,
  estimate: {},
  events: [],
  ...more,
});

const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' };

const shown = (record: OrderRecord) =>
  orderView({ record, failed: false, online: true, pin: null, refresh: () => undefined });

/** What the card says, line by line. */
function newsOf(
  lines: OrderLine[],
  parcels: TrackedParcel[] = [],
  change: Partial<OrderRecord> = {},
  packages?: OrderPackage[],
  toBeCancelled?: string,
  pickups?: OrderPickup[],
) {
  const view = shown({ order, lines, payment: { state: 'PAID' }, ...change });
  const tracking: OrderTracking = { order_id: 'o1', arrives_separately: lines.length > 1, parcels, timeline: [] };
  const isToBeCancelled = ({ order_line_id }: OrderLine) => order_line_id === toBeCancelled;
  return shopNews(view, tracking, packages, isToBeCancelled, pickups).map(
    ({ shop, state, time, why, until, goesTo }, _, { length }) =>
      [`${shop}: ${state}`, time, why, until, length === 1 && goesTo].filter(Boolean).join(', '),
  );
}

const medicine = { order_line_item_id: 'i1', order_line_id: 'Owino', quantity: 1, health_purchase: {} };
const RAIN = {
  reason: 'Heavy rain.',
  updated_estimate: { earliest: '2026-03-02T20:45:00Z', latest: '2026-03-02T22:45:00Z' },
};
const point = (is_open_now = true): PackageStation => ({
  station: { id: 's1', name: 'Ntinda Point' },
  status: is_open_now ? 'OPEN' : 'TEMPORARILY_CLOSED',
  today_hours: null,
  timezone: 'Africa/Kampala',
  exception: null,
  next_opening_at: null,
  is_open_now,
  note: '',
});
/** A parcel that lies at its pickup point. */
const waits = (shop: string, collect_by: string, station = point()) =>
  sent(shop, 'READY_FOR_COLLECTION', { station, collection: { how: '', collect_by } });
const [YESTERDAY, FRIDAY, SUNDAY] = ['2026-03-01T09:00:00Z', '2026-03-06T09:00:00Z', '2026-03-08T09:00:00Z'];
const ATTEMPT = { at: '2026-03-02T13:30:00Z', reason: 'Nobody was there.' };

const AT_FOUR = 'Estimated: 2 Mar 2026, 16:00 to 17:00';

it.each<[string, string[], string[]]>([
  [
    'names no shop that nothing tells apart',
    newsOf([line('Kasozi', 'SETTLEMENT_ELIGIBLE'), line('Owino', 'COMPLETE')]),
    ['Kasozi: Completed'],
  ],
  [
    'no shop whose medicines have other words for the same state',
    newsOf([line('Owino', 'NEW'), line('Kasozi', 'NEW')], [], { purchased_items: [medicine] }),
    ['Owino: Waiting for the shop'],
  ],
  [
    'each shop with its state, and the time of what is still to be brought',
    newsOf(
      [line('Nakasero', 'COMPLETE'), line('Kasozi', 'DELIVERY_FAILED'), line('Owino', 'OUT_FOR_DELIVERY')],
      ['Kasozi', 'Owino'].map((merchant) => parcel({ merchant })),
    ),
    ['Kasozi: Delivery failed', `Owino: Out for delivery, ${AT_FOUR}`, 'Nakasero: Completed'],
  ],
  [
    'no shop of which no more is known than of the others',
    newsOf([line('Kasozi', 'READY'), line('Owino', 'READY')], [parcel({ merchant: 'Owino', late: true })]),
    [`Owino: Ready, ${AT_FOUR} · late`],
  ],
  ['the only parcel of the only shop', newsOf([line('Owino', 'READY')], [parcel()]), [`Owino: Ready, ${AT_FOUR}`]],
  [
    'no time from before a delivery that failed',
    newsOf([line('Owino', 'REDELIVERY_SCHEDULED')], [parcel({ late: true })]),
    ['Owino: Redelivery scheduled'],
  ],
  [
    'no time for a parcel that its pickup point keeps back',
    newsOf(
      [line('Kasozi', 'READY'), line('Owino', 'READY')],
      ['Kasozi', 'Owino'].map((merchant) => parcel({ merchant, late: true })),
      {},
      [sent('Kasozi', 'IN_TRANSIT'), sent('Owino', 'HELD_AT_STATION')],
    ),
    [`Kasozi: Ready, ${AT_FOUR} · late`],
  ],
  [
    'each shop where one of them was stopped, and of its parcels the one that was',
    newsOf([line('Kasozi', 'DELIVERY_FAILED'), line('Owino', 'DELIVERY_FAILED')], [], {}, [
      sent('Kasozi', 'DELIVERY_ATTEMPTED', { label: 'Rice', last_attempt: ATTEMPT }),
      sent('Kasozi', 'IN_TRANSIT'),
    ]),
    [
      'Kasozi: Delivery failed, Rice: Delivery attempted 2 Mar 2026, 16:30. Nobody was there.',
      'Owino: Delivery failed',
    ],
  ],
  [
    'that one of two parts is to be cancelled, and not both',
    newsOf([line('Kasozi', 'NEW'), line('Owino', 'NEW')], [parcel({ merchant: 'Kasozi' })], {}, [], 'Kasozi'),
    ['Kasozi: Placed, Cancellation requested.', 'Owino: Placed'],
  ],
  [
    'no request to cancel what has arrived',
    newsOf([line('Owino', 'SETTLEMENT_ELIGIBLE')], [], {}, [], 'Owino'),
    ['Owino: Completed'],
  ],
  [
    'where all parcels wait, and until when the first of them does',
    newsOf([line('Kasozi', 'READY_FOR_PICKUP'), line('Owino', 'READY_FOR_PICKUP')], [], {}, [
      waits('Kasozi', SUNDAY),
      waits('Owino', FRIDAY),
    ]),
    [`Kasozi: Ready for pickup, Collect at Ntinda Point, ${FRIDAY}`],
  ],
  [
    'that a pickup point is closed, and that a parcel goes back',
    newsOf([line('Kasozi', 'READY_FOR_PICKUP'), line('Owino', 'READY_FOR_PICKUP')], [], {}, [
      waits('Kasozi', SUNDAY, point(false)),
      waits('Owino', YESTERDAY),
    ]),
    [
      'Kasozi: Ready for pickup, Collect at Ntinda Point, Temporarily closed.',
      'Owino: Ready for pickup, Going back to the merchant, It had to be collected by 1 Mar 2026, 12:00.',
    ],
  ],
  [
    'that a parcel can be collected while the server still counts days',
    newsOf([line('Owino', 'READY_FOR_PICKUP')], [], {}, [waits('Owino', YESTERDAY)], undefined, [
      { stationId: 's1', state: 'READY', deadline: YESTERDAY, daysRemaining: 1 },
    ]),
    ['Owino: Ready for pickup, Collect at Ntinda Point'],
  ],
  [
    'why a parcel was stopped whose shop the server does not name',
    newsOf([line('Kasozi', 'DELIVERY_FAILED'), line('Owino', 'COMPLETE')], [], {}, [
      { ...sent('Rice', 'DELIVERY_ATTEMPTED', { last_attempt: ATTEMPT }), merchant: null },
    ]),
    ['Kasozi: Delivery failed, Rice: Delivery attempted 2 Mar 2026, 16:30. Nobody was there.', 'Owino: Completed'],
  ],
  [
    'that the parts of two shops arrive separately, in one line that has room',
    newsOf(
      [line('Kasozi', 'READY'), line('Owino', 'READY')],
      ['Kasozi', 'Owino'].map((merchant) => parcel({ merchant })),
    ),
    [`Kasozi: Ready, ${AT_FOUR}, Its parts arrive separately.`],
  ],
  [
    'which pickup point all parcels are on their way to',
    newsOf(
      [line('Kasozi', 'PREPARING'), line('Owino', 'PREPARING')],
      ['Kasozi', 'Owino'].map((merchant) => parcel({ merchant })),
      {},
      ['Kasozi', 'Owino'].map((merchant) => sent(merchant, 'BEING_PREPARED', { station: point(false) })),
    ),
    [`Kasozi: Being prepared, ${AT_FOUR}, To Ntinda Point`],
  ],
  [
    'the time after the rain, and why',
    newsOf([line('Owino', 'OUT_FOR_DELIVERY')], [parcel({ late: true })], {}, [
      sent('Owino', 'IN_TRANSIT', { estimate: null, tracking: { freshness: { state: 'ON_TRACK' }, delay: RAIN } }),
    ]),
    ['Owino: Out for delivery, New estimate: 2 Mar 2026, 23:45 to 01:45, Heavy rain.'],
  ],
  [
    'neither the rain nor a later time from before a delivery that failed',
    newsOf([line('Owino', 'REDELIVERY_SCHEDULED')], [parcel()], {}, [
      sent('Owino', 'IN_TRANSIT', {
        estimate: { current: estimate },
        tracking: { freshness: { state: 'ON_TRACK' }, delay: RAIN },
        last_attempt: ATTEMPT,
      }),
    ]),
    ['Owino: Redelivery scheduled'],
  ],
  [
    'the time of the next try after a delivery that failed',
    newsOf([line('Owino', 'REDELIVERY_SCHEDULED')], [parcel({ late: true })], {}, [
      sent('Owino', 'RETRY_SCHEDULED', { estimate: { at_checkout: estimate, current: RAIN.updated_estimate } }),
    ]),
    ['Owino: Redelivery scheduled, New estimate: 2 Mar 2026, 23:45 to 01:45'],
  ],
  [
    'where goods wait in their shop',
    newsOf([
      { ...line('Owino', 'READY_FOR_PICKUP'), fulfillmentGroup: { type: 'PICKUP', pickup_address: 'Nakasero Road' } },
    ]),
    ['Owino: Ready for pickup, Collect at Owino, Nakasero Road'],
  ],
  [
    'no shop to go to where a rider fetches the goods there',
    newsOf([
      { ...line('Owino', 'READY_FOR_PICKUP'), fulfillmentGroup: { type: 'DELIVERY', pickup_address: 'Nakasero Road' } },
    ]),
    ['Owino: Ready for pickup'],
  ],
  [
    'no time for a parcel that has come',
    newsOf([line('Owino', 'READY')], [parcel({ finished: true })]),
    ['Owino: Ready'],
  ],
  [
    'no time before the payment, and no shop that waits for it',
    newsOf([line('Owino', 'NEW')], [parcel()], { payment: null, purchased_items: [medicine] }),
    ['Owino: Placed'],
  ],
  [
    'medicines in their own words',
    newsOf([line('Owino', 'NEW')], [], { purchased_items: [medicine] }),
    ['Owino: Waiting for the shop'],
  ],
])('%s', (_, news, expected) => expect(news).toEqual(expected));

it('is alarmed by what was cancelled, but not by a substitute that waits for an answer', () => {
  const lines = [line('Kasozi', 'SUBSTITUTION_OFFERED'), line('Owino', 'CUSTOMER_CANCELLED')];
  expect(shopNews(shown({ order, lines })).map(({ isOff }) => isOff)).toEqual([false, true]);
});
