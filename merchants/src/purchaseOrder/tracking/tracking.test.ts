/*
 * Checks what the buyer is told about an order and under which group it is listed. The tables run
 * `buyerTracking` and `buyerTrackingGroup` directly on plain objects, without rendering anything.
 * Several rows fit more than one case on purpose, and so fix which case wins.
 */
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';
import { buyerOrderAction, buyerOrderPriority, buyerTrackingGroup } from './buyerOrderStates';
import { buyerTracking } from './buyerTracking';

const paid = { paid: true };

// Each row holds the state, the other facts, then the expected title, step, `pin` and `issue`. The
// first rows pin down the order of the checks: a dispute beats the need for attention, which in
// turn beats 'PAID' and 'DRAFT'.
it.each([
  ['DISPUTED', { ...paid, needsAttention: true }, 'Order problem', -1, false, true],
  ['CANCELLED', { paid: false }, 'Cancelled', -1, false, false],
  ['PAID', { ...paid, needsAttention: true }, 'Delivery needs attention', -1, false, true],
  ['DRAFT', { paid: false, needsAttention: true }, 'Delivery needs attention', -1, false, true],
  ['AWAITING_REVIEW', { paid: false }, 'Waiting for shop', 0, false, false],
  ['AWAITING_PAYMENT', { paid: false }, 'Pay for goods', 1, false, false],
  ['AWAITING_PAYMENT', { paid: false, paymentPending: true }, 'Checking your money', 1, false, false],
  ['PAID', { paid: false }, 'Check order status', -1, false, true],
  ['PROCESSING', paid, 'Shop preparing goods', 2, false, false],
  ['AT_PUDO', { ...paid, toPickupPoint: true }, 'Collect your goods', 3, true, false],
  ['DISPATCHED', { ...paid, toPickupPoint: true }, 'Goods on the way', 3, false, false],
  ['DISPATCHED', paid, 'Goods on the way', 3, true, false],
  ['COMPLETED', paid, 'Order complete', 4, false, false],
  ['LOADED', paid, 'Check order status', -1, false, true],
] as const)('tracks %s with %j', (lifecycle, order, title, step, pin, issue) => {
  // The cast lets 'LOADED' through, which is not among the known states. The instruction is not
  // compared here.
  expect(buyerTracking({ lifecycle: lifecycle as PurchaseOrderLifecycle, ...order })).toMatchObject({
    title,
    step,
    pin,
    issue,
  });
});

it('points to the refund of an order that was paid before it ended', () => {
  expect(buyerTracking({ lifecycle: 'EXPIRED', paid: true }).instruction).toMatch(/refund/);
  expect(buyerTracking({ lifecycle: 'EXPIRED', paid: false }).instruction).toMatch(/other goods/);
});

// The first column only names the reader in the test's title. The patterns match the start of the
// instruction, so its later words may change freely.
it.each([
  ['a storekeeper at the door', 'DISPATCHED', { mayOrder: false }, /^Someone allowed to order/],
  ['a storekeeper at the pickup point', 'AT_PUDO', { mayOrder: false }, /^Someone allowed to order/],
  ['a storekeeper with the goods', 'DELIVERED', { receiptStatus: 'AWAITING_RECEIPT' }, /^Count and check/],
  ['whoever may not count them', 'DELIVERED', { mayCount: false }, /^A member of the business must count/],
  ['whoever has counted them', 'DELIVERED', { receiptStatus: 'FULLY_RECEIVED' }, /^See your goods/],
  [
    'a storekeeper with goods that were never counted',
    'COMPLETED',
    { receiptStatus: 'AWAITING_RECEIPT' },
    /^Count and/,
  ],
  ['whoever looks at an order without a count', 'COMPLETED', { receiptStatus: null }, /^See your goods/],
  [
    'a storekeeper before the payment',
    'AWAITING_PAYMENT',
    { paid: false, mayPay: false },
    /^The shop accepted\. Someone/,
  ],
  ['whoever comes after the count', 'DELIVERED', { receiptStatus: 'CLOSED', mayCount: false }, /^See your goods/],
] as const)('asks %s for nothing that is done, or that they may not do', (_, lifecycle, reader, instruction) => {
  // `reader` is spread last, so that its `paid: false` replaces the default in the row about a
  // missing payment.
  expect(buyerTracking({ lifecycle, ...paid, ...reader }).instruction).toMatch(instruction);
});

// A completed order is past unless a receipt status says that its count is still open; having no
// status at all leaves it past.
it.each([
  [{ lifecycle: 'PAID' }, 'ongoing'],
  [{ lifecycle: 'PAID', tracking_attention: true }, 'action'],
  [{ lifecycle: 'COMPLETED' }, 'past'],
  [{ lifecycle: 'COMPLETED', receipt_status: 'CLOSED' }, 'past'],
  [{ lifecycle: 'COMPLETED', receipt_status: 'AWAITING_RECEIPT' }, 'action'],
] as const)('groups %j under %s', (order, group) => expect(buyerTrackingGroup(order)).toBe(group));

// 'constructor' is a property that plain objects inherit, so a bare index into the table of states
// would find a function there instead of nothing, and the fallback would not be used.
it('takes a word that it does not know', () => {
  const lifecycle = 'constructor' as PurchaseOrderLifecycle;
  expect([buyerOrderAction(lifecycle), buyerOrderPriority(lifecycle), buyerTrackingGroup({ lifecycle })]).toEqual([
    'See order',
    3,
    'past',
  ]);
});
