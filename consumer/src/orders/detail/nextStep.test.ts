import type { OrderRecord } from '../../records/orders/orderRecord';
import { nextStep } from './nextStep';
import { orderView } from './orderView';

const stepOf = (state: string, payment: OrderRecord['payment'] = { state: 'PAID' }) => {
  const order = { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record: OrderRecord = { order, lines: [], payment };
  return nextStep(orderView({ record, failed: false, online: true, pin: null, refresh: () => undefined }));
};

it.each([
  ['a substitute, before the payment', stepOf('SUBSTITUTION_OFFERED', null), 'decide'],
  ['a payment that nobody has begun', stepOf('NEW', null), 'pay'],
  ['a payment that failed', stepOf('READY_FOR_PICKUP', { state: 'FAILED' }), 'pay'],
  ['paid goods that wait for the customer', stepOf('READY_FOR_PICKUP'), 'collect'],
  ['paid goods on their way', stepOf('OUT_FOR_DELIVERY'), undefined],
  ['an order that was cancelled unpaid', stepOf('CANCELLED', null), undefined],
  ['an order that the shop declined before the payment', stepOf('MERCHANT_REJECTED', null), undefined],
])('%s', (_, step, expected) => expect(step).toBe(expected));
