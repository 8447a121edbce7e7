import type { FoodPickup } from '../../records/orders/orderRecord';
import { foodStage, kitchenDeadline, trackedFoodPin, trackedFoodStage, trackingFresh } from './foodStage';

const now = Date.parse('2026-03-02T09:00:00Z');

const line = (line_state: string, fulfillmentGroup?: object, estimated_ready_at?: string) => ({
  line_state,
  fulfillmentGroup,
  estimated_ready_at,
});
const pickup = (state: string, deadline?: string): FoodPickup => ({ group_id: 'g1', name: 'Kiosk', state, deadline });

it.each([
  ['a cancelled line in a dispute', line('CUSTOMER_CANCELLED', { state: 'DISPUTED' }), true, 'CLOSED'],
  ['an unpaid line whose delivery failed', line('PREPARING', { state: 'DELIVERY_FAILED' }), false, 'PROBLEM'],
  ['an unpaid line', line('PREPARING'), false, 'WAIT_PAYMENT'],
  ['a confirmed handover', line('PREPARING', { pin_confirmed_at: '2026-03-02T08:00:00Z' }), true, 'RECEIVED'],
  ['collected food without its PIN', line('READY', { state: 'CUSTOMER_COLLECTED' }), true, 'HANDOVER'],
  ['food to collect', line('PREPARING', { type: 'PICKUP', state: 'READY_FOR_PICKUP' }), true, 'READY'],
  ['a line that waits for a rider', line('AWAITING_RIDER_ASSIGNMENT', { state: 'RIDER_ASSIGNED' }), true, 'UNKNOWN'],
  ['a state newer than the app', line('constructor'), true, 'UNKNOWN'],
])('%s', (_, tracked, paid, stage) => expect(foodStage(tracked, paid)).toBe(stage));

it('ends a delivery at the place where the food waits', () => {
  const delivered = line('READY', { state: 'MARKED_DELIVERED' });
  const stages = ['ARRIVING', 'COLLECTED', 'REVIEW', 'READY'].map((state) =>
    trackedFoodStage(delivered, true, pickup(state)),
  );
  expect(stages).toEqual(['ON_WAY', 'RECEIVED', 'PROBLEM', 'READY']);
  expect(trackedFoodStage(delivered, false, pickup('COLLECTED'))).toBe('WAIT_PAYMENT');
});

it('needs the PIN while the food can be collected or is being handed over', () => {
  const delivered = line('READY', { state: 'MARKED_DELIVERED' });
  const needed = ['2026-03-02T09:00:01Z', '2026-03-02T09:00:00Z', undefined].map((deadline) =>
    trackedFoodPin(delivered, true, pickup('READY', deadline), now),
  );
  expect(needed).toEqual([true, false, false]);
  expect([delivered, line('READY')].map((one) => trackedFoodPin(one, true, undefined, now))).toEqual([true, false]);
});

it('estimates the kitchen only when every dish has an estimate', () => {
  const at = (time: string) => line('PREPARING', undefined, `2026-03-02T${time}:00Z`);
  expect(kitchenDeadline([at('08:40'), at('09:00'), line('READY')], true, now)).toEqual({
    at: '2026-03-02T09:00:00.000Z',
    overdue: true,
  });
  expect(kitchenDeadline([at('08:40'), line('PREPARING')], true, now)).toBeNull();
  expect(kitchenDeadline([line('READY')], true, now)).toBeNull();
});

it('takes an answer for current only while it is young', () => {
  const fresh = (readAt: number) => trackingFresh({ online: true, succeeded: true, readAt }, now);
  expect([now, now - 29_999, now - 30_000, now + 1, 0].map(fresh)).toEqual([true, true, false, false, false]);
});
