import type { OrderLine } from '../../records/orders/orderRecord';
import { orderView } from './orderView';

/** A part in this state, with the state of its delivery; `null` if nobody brings it. */
const part = (line_state: string, fulfillmentGroup: OrderLine['fulfillmentGroup']): OrderLine => ({
  ...{ order_line_id: line_state, merchant_id: 'm1', line_subtotal: '4800' },
  ...{ line_state, fulfillmentGroup },
});
const confirmed = (state?: string) => ({ type: 'DELIVERY', state, pin_confirmed_at: '2026-03-02T12:00:00Z' });
const RECEIVED = part('SETTLEMENT_ELIGIBLE', confirmed('SETTLEMENT_ELIGIBLE'));

it.each<[string, boolean, OrderLine[]]>([
  ['the second parcel is on its way', true, [part('OUT_FOR_DELIVERY', confirmed())]],
  ['the second parcel is on its way, of which the shop says no more', true, [part('READY', confirmed('PICKED_UP'))]],
  ['nobody brings the second parcel yet', true, [part('READY', confirmed('UNASSIGNED'))]],
  ['nobody was there for the second parcel', true, [part('DELIVERY_FAILED', confirmed())]],
  ['a rider has brought it to its pickup point', true, [part('READY_FOR_PICKUP', confirmed('MARKED_DELIVERED'))]],
  ['the last parcel is there, and waits for the PIN', true, [part('CUSTOMER_CONFIRMATION_PENDING', confirmed())]],
  ['it was handed over, and the shop says no more', false, [part('PREPARING', confirmed('MARKED_DELIVERED'))]],
  ['it was handed over, and something is wrong with it', false, [part('DISPUTED', confirmed('MARKED_DELIVERED'))]],
  ['the sugar was handed over, and its airtime is there', false, [RECEIVED, part('SETTLEMENT_ELIGIBLE', null)]],
  ['the sugar was handed over, and its airtime is complete', false, [RECEIVED, part('COMPLETE', null)]],
  ['the sugar was handed over, and a repair is still to come', true, [RECEIVED, part('MERCHANT_ACCEPTED', null)]],
])('knows whether an order still needs its PIN once %s: %s', (_, needsPin, lines) => {
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '', fulfillment_type: 'DELIVERY' };
  const record = { order, lines, payment: { state: 'PAID' } };
  expect(orderView({ record, failed: false, online: true, pin: '0421', refresh: jest.fn() }).needsPin).toBe(needsPin);
});
