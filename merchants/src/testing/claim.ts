import type { WholesaleClaim } from '../records/WholesaleClaim';

/** A problem that waits for the shop. */
export const wholesaleClaim = (fields: Partial<WholesaleClaim> = {}): WholesaleClaim => ({
  claim_id: 'c1',
  purchase_order_id: 'po1',
  po_number: 'PO-00001',
  kind: 'DAMAGED',
  status: 'OPEN',
  outcome: null,
  refund_id: null,
  refund_status: null,
  payout_status: null,
  amount_claimed: '220000.00',
  payout_amount: null,
  quantity: 2,
  trade_unit: 'SACK',
  product_name: 'Super Rice 25 kg',
  photo_url: null,
  wholesaler: 'Owino Traders',
  buyer: 'Nansubuga Shop',
  reason: 'Two sacks are wet.',
  supplier_response: null,
  resolution_note: null,
  updated_at: '2026-09-05T09:00:00Z',
  ...fields,
});
