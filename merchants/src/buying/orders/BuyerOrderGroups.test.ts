/*
 * Checks that the search words pick the right orders, and that these fall into the three groups in
 * order of urgency.
 */
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { buyerOrderGroups } from './BuyerOrderGroups';

const order = (id: string, change: Partial<BuyerPurchaseOrderRow>): BuyerPurchaseOrderRow => ({
  purchase_order_id: id,
  po_number: `PO-${id}`,
  wholesaler: 'Owino Traders',
  lifecycle: 'PROCESSING',
  paid: true,
  payment_pending: false,
  tracking_attention: false,
  receipt_status: null,
  lines: 1,
  total: null,
  goods_total: '1000.00',
  item_names: ['Super Rice 25 kg'],
  ...change,
});

/**
 * "draft" stands before "to-pay" here but after it in the expected result, so the sorting is
 * tested too. The two COMPLETED orders differ in receipt_status, which alone parts them into
 * action and past.
 */
const ORDERS = [
  order('draft', { lifecycle: 'DRAFT' }),
  order('to-pay', { lifecycle: 'AWAITING_PAYMENT', wholesaler: 'Kasozi General Store' }),
  order('made', {}),
  order('lost', { tracking_attention: true }),
  order('to-count', { lifecycle: 'COMPLETED', receipt_status: 'AWAITING_RECEIPT', item_names: ['Sugar 1 kg'] }),
  order('counted', { lifecycle: 'COMPLETED', receipt_status: 'FULLY_RECEIVED' }),
];

// Empty words match every order. "po-count" finds PO-counted but not PO-to-count, as the letters
// must follow each other.
it.each([
  ['', [['to-pay', 'draft', 'lost', 'to-count'], ['made'], ['counted']]],
  ['kasozi', [['to-pay'], [], []]],
  ['po-count', [[], [], ['counted']]],
  ['sugar', [['to-count'], [], []]],
])('puts the orders with "%s" before the buyer, the most urgent first', (words, expected) => {
  const { action, ongoing, past } = buyerOrderGroups(ORDERS, words);
  expect([action, ongoing, past].map((rows) => rows.map((row) => row.purchase_order_id))).toEqual(expected);
});
