import type { FoodPickup, OrderLine } from '../../records/orders/orderRecord';
import { foodOrderView } from './foodOrderView';
import { foodPlaces } from './foodPlaces';

const NOW = Date.parse('2026-03-02T10:00:00Z');
const LATER = '2099-03-02T10:00:00Z';
const EARLIER = '2026-03-02T09:00:00Z';

const line = (id: string, type: string, state: string): OrderLine => ({
  order_line_id: id,
  merchant_id: 'r1',
  line_state: 'READY',
  line_subtotal: '5000',
  fulfillment_group_id: id,
  fulfillmentGroup: { type, state, pickup_address: `Kitchen ${id}` },
});
const pickup = (group_id: string, state: string, deadline: string): FoodPickup => ({
  group_id,
  name: `Point ${group_id}`,
  state,
  deadline,
});

const atPoints = [line('a', 'DELIVERY', 'MARKED_DELIVERED'), line('b', 'DELIVERY', 'MARKED_DELIVERED')];

it.each<[string, OrderLine[], FoodPickup[], string[]]>([
  [
    'waits at both points',
    atPoints,
    [pickup('a', 'READY', LATER), pickup('b', 'READY', LATER)],
    ['Point a', 'Point b'],
  ],
  ['waited too long at one', atPoints, [pickup('a', 'READY', EARLIER), pickup('b', 'READY', LATER)], ['Point b']],
  ['comes or was collected', atPoints, [pickup('a', 'COMING', LATER), pickup('b', 'COLLECTED', LATER)], []],
  ['waits at the restaurant', [line('a', 'PICKUP', 'READY_FOR_PICKUP')], [], ['your food']],
  [
    'waits at one of two restaurants',
    [line('a', 'PICKUP', 'READY_FOR_PICKUP'), line('b', 'PICKUP', 'PREPARING')],
    [],
    [],
  ],
])('names beside the PIN only where food is handed over for it: it %s', (_, lines, food_pickups, there) => {
  const order = { order_id: 'o1', state: 'READY', created_at: EARLIER, fulfillment_type: 'PICKUP' };
  const record = { order, lines, food_pickups, payment: { state: 'PAID' } };
  for (const isFresh of [true, false]) {
    const places = foodPlaces(foodOrderView(record, { isFresh, now: NOW })).filter(({ isThere }) => isThere);
    expect(places.map(({ title }) => title.replace(/^Collect (at )?/, ''))).toEqual(there);
    expect(places.filter(({ news }) => /^(Ready|Your food is ready)/.test(news))).toEqual(isFresh ? places : []);
  }
});

it('names no point for food that was cancelled, but one of which no part is known', () => {
  const record = {
    order: { order_id: 'o1', state: 'PREPARING', created_at: EARLIER, fulfillment_type: 'PICKUP' },
    lines: [{ ...line('a', 'DELIVERY', 'UNASSIGNED'), line_state: 'CANCELLED' }, line('b', 'DELIVERY', 'UNASSIGNED')],
    food_pickups: ['a', 'b', 'of-no-part'].map((group) => pickup(group, 'COMING', LATER)),
    payment: { state: 'PAID' },
  };
  const places = foodPlaces(foodOrderView(record, { isFresh: true, now: NOW }));
  expect(places.map(({ id }) => id)).toEqual(['b', 'of-no-part']);
});
