import type { OrderRecord } from '../../records/orders/orderRecord';
import { firstStep, nextStep } from './nextStep';
import { orderView } from './orderView';

const viewOf = (state: string, change: Partial<OrderRecord> = {}) => {
  const order = { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record: OrderRecord = { order, lines: [], payment: { state: 'PAID' }, ...change };
  return orderView({ record, failed: false, online: true, pin: null, refresh: () => undefined });
};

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
])('%s', (_, step, expected) => expect(step).toBe(expected));

it('begins with the same order again only where nothing of this one is left to do', () => {
  const fulfillmentGroup = { type: 'DELIVERY', state: 'DELIVERED', pin_confirmed_at: '2026-03-02T12:00:00Z' };
  const lines = [{ order_line_id: 'l1', merchant_id: 's1', line_state: 'READY', line_subtotal: '1', fulfillmentGroup }];
  const first = (state: string, change?: Partial<OrderRecord>) => firstStep(viewOf(state, change));
  expect(['COMPLETE', 'CANCELLED'].map((state) => first(state))).toEqual(['again', 'again']);
  expect(first('CUSTOMER_CONFIRMED', { lines })).toBe('again');
  expect([first('MARKED_DELIVERED'), first('DISPUTED', { lines })]).toEqual([undefined, undefined]);
});
