/*
 * Checks what saleSteps offers, with one table for the answers to an order and one for the steps
 * after that. Rows build their orders through the local `steps` helper while the tables are set
 * up, and name just the fields that matter to them. toMatchObject compares only the fields a row
 * lists, so the others may change without failing it.
 */
import type { PurchaseOrderDelivery, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { purchaseOrder } from '../../testing/purchaseOrder';
import { saleSteps } from './saleSteps';

/**
 * Delivery fields come separately and are spread over the delivery that the fixture made: {
 * fee_payer: 'WHOLESALER' } replaces one field and keeps the rest.
 */
const steps = (fields: Partial<WholesalePurchaseOrder>, delivery: Partial<PurchaseOrderDelivery> = {}) => {
  const sale = purchaseOrder(fields);
  return saleSteps({ ...sale, delivery: { ...sale.delivery, ...delivery } });
};

/**
 * Both fields are needed because they open different answers: the lifecycle allows accepting, the
 * status allows rejecting and paying for the delivery.
 */
const NEW = { status: 'AWAITING_REVIEW', lifecycle: 'AWAITING_REVIEW' } as const;
const READY = { lifecycle: 'READY_FOR_DISPATCH' } as const;
const OWN = { fulfilment_party: 'WHOLESALER' };
const all = { mayAccept: true, mayPayDelivery: true, mayReject: true };

it.each([
  ['a new order', steps(NEW), all],
  ['one whose delivery the shop pays', steps(NEW, { fee_payer: 'WHOLESALER' }), { ...all, mayPayDelivery: false }],
  [
    'one that the shop brings',
    steps(NEW, { ...OWN, mode: 'WHOLESALER_FREE_DELIVERY' }),
    { ...all, mayPayDelivery: false },
  ],
  [
    'one whose status has moved on',
    steps({ ...NEW, status: 'ACCEPTED' }),
    { mayAccept: true, mayPayDelivery: false, mayReject: false },
  ],
  ['one that may be accepted again', steps({ lifecycle: 'REJECTED', can_reaccept: true }), { mayAccept: true }],
  ['an accepted one', steps({ can_reject_accepted: true }), { mayAccept: false, mayReject: true }],
])('offers the answers to %s', (_, { decision, isOver }, expected) => {
  expect(decision).toMatchObject(expected);
  // Matters most for the REJECTED row: that lifecycle counts as ended, and only can_reaccept keeps
  // the order from being over.
  expect(isOver).toBe(false);
});

it.each([
  ['is over', steps({ lifecycle: 'PAYMENT_EXPIRED' }), { isOver: true, decision: undefined }],
  ['is for Marevo to carry', steps(READY), { handover: 'Order handover', maySend: false }],
  ['is for the shop to carry', steps(READY, OWN), { handover: 'Order handover', maySend: true }],
  ['was sent', steps(READY, { ...OWN, dispatched_at: '2026-09-05T09:00:00Z' }), { maySend: false }],
  [
    'goes to a pickup point',
    steps(READY, { ...OWN, destination_type: 'PUDO_STATION' }),
    { handover: 'Drop off at PUDO', dropsOff: true },
  ],
  ['is on its way', steps({ lifecycle: 'DISPATCHED' }, OWN), { handover: 'Track goods', mayDeliver: true }],
  ['has no page of its own yet', steps({ ...READY, order: null }), { handover: undefined }],
])('knows what comes next for an order that %s', (_, next, expected) => expect(next).toMatchObject(expected));
