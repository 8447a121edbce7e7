import type { OrderRecord } from '../../records/orders/orderRecord';
import { firstStep, type NextStep, nextStep, stepAfter } from './nextStep';
import { orderView } from './orderView';

const viewOf = (state: string, change: Partial<OrderRecord> = {}) => {
  const order = { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record: OrderRecord = { order, lines: [], payment: { state: 'PAID' }, ...change };
  return orderView({ record, failed: false, online: true, pin: null, refresh: () => undefined });
};

const part = (line_state: string) => ({ order_line_id: line_state, merchant_id: 's1', line_state, line_subtotal: '1' });

const stepOf = (state: string, payment: OrderRecord['payment'] = { state: 'PAID' }) =>
  nextStep(viewOf(state, { payment }));

it.each([
  ['a substitute, before the payment', stepOf('SUBSTITUTION_OFFERED', null), 'decide'],
  ['a payment that nobody has begun', stepOf('NEW', null), 'pay'],
  ['a payment that failed', stepOf('READY_FOR_PICKUP', { state: 'FAILED' }), 'pay'],
  ['paid goods that wait for the customer', stepOf('READY_FOR_PICKUP'), 'collect'],
  ['paid goods on their way', stepOf('OUT_FOR_DELIVERY'), undefined],
  ['an order that was cancelled unpaid', stepOf('CANCELLED', null), undefined],
  ['an order that the shop declined before the payment', stepOf('MERCHANT_REJECTED', null), undefined],
  [
    'one part that waits',
    nextStep(viewOf('PREPARING', { lines: [part('READY'), part('READY_FOR_PICKUP')] })),
    'collect',
  ],
  ['a part of what was cancelled', nextStep(viewOf('CANCELLED', { lines: [part('SUBSTITUTION_OFFERED')] })), undefined],
])('%s', (_, step, expected) => expect(step).toBe(expected));

it.each<[string, { state: string; step?: NextStep; asksReroute?: boolean }, NextStep | undefined]>([
  [
    'asks whether a parcel may go elsewhere before it is collected',
    { state: 'READY_FOR_PICKUP', asksReroute: true },
    'reroute',
  ],
  ['keeps what was decided about that', { state: 'READY_FOR_PICKUP', step: 'reroute' }, 'reroute'],
  ['keeps what came of a payment', { state: 'PREPARING', step: 'pay' }, 'pay'],
  ['goes on to what the order waits for next', { state: 'READY_FOR_PICKUP', step: 'pay' }, 'collect'],
  ['lets its customer choose first', { state: 'SUBSTITUTION_OFFERED', asksReroute: true }, 'decide'],
])('%s', (_, { state, step, asksReroute = false }, expected) =>
  expect(stepAfter(viewOf(state), { step, asksReroute })).toBe(expected),
);

it('puts no payment where a substitute was just decided on, until the page is opened again', () => {
  const unpaid = viewOf('NEW', { payment: null });
  expect(stepAfter(unpaid, { step: 'decide', asksReroute: false })).toBe('decide');
  expect(firstStep(unpaid)).toBe('pay');
});

it('begins with the same order again only where nothing of this one is left to do', () => {
  const fulfillmentGroup = { type: 'DELIVERY', state: 'DELIVERED', pin_confirmed_at: '2026-03-02T12:00:00Z' };
  const lines = [{ order_line_id: 'l1', merchant_id: 's1', line_state: 'READY', line_subtotal: '1', fulfillmentGroup }];
  const first = (state: string, change?: Partial<OrderRecord>) => firstStep(viewOf(state, change));
  expect(['COMPLETE', 'CANCELLED'].map((state) => first(state))).toEqual(['again', 'again']);
  expect(first('CUSTOMER_CONFIRMED', { lines })).toBe('again');
  expect([first('MARKED_DELIVERED'), first('DISPUTED', { lines })]).toEqual([undefined, undefined]);
});
