import type { PurchaseOrderLine, WholesalePurchaseOrder } from '../records/PurchaseOrder';

export const orderLine = (fields: Partial<PurchaseOrderLine> = {}): PurchaseOrderLine => ({
  merchant_product_id: 'rice',
  product_name: 'Super Rice 25 kg',
  photo_url: null,
  quantity: 4,
  trade_unit: 'SACK',
  units_per_trade_unit: null,
  unit_price: '110000.00',
  line_total: '440000.00',
  price_source: 'STANDARD',
  ...fields,
});

/** A purchase order that the shop has accepted, with a place to go to. */
export const purchaseOrder = (fields: Partial<WholesalePurchaseOrder> = {}): WholesalePurchaseOrder => ({
  purchase_order_id: 'po1',
  po_number: 'PO-00001',
  version: 3,
  status: 'ACCEPTED',
  lifecycle: 'AWAITING_PAYMENT',
  submitted_at: '2026-09-05T09:00:00Z',
  rejection_reason: null,
  rfq_id: null,
  wholesaler: { merchant_id: 'owino', business_name: 'Owino Traders' },
  lines: [orderLine()],
  goods_total: '440000.00',
  total: '455000.00',
  payment_limit: '5000000.00',
  payment_pending: false,
  tracking_attention: false,
  receipt_status: null,
  cost_centre: null,
  approval: null,
  payment_review: null,
  delivery: {
    mode: 'MAREVO_DELIVERY',
    destination_type: 'MERCHANT_LOCATION',
    pudo_station_id: null,
    delivery_location_id: 'business-1',
    destination: { label: 'My business', address: 'Bombo Road' },
    fulfilment_party: 'MAREVO',
    fee_payer: 'BUYER',
    quoted_fee: '15000.00',
    locked_fee: '15000.00',
  },
  order: { order_id: 'o1', paid: false, payment: null, refunds: [] },
  invoice: null,
  history: [{ at: '2026-09-05T09:00:00Z', action: 'SENT_TO_SHOP', note: 'Before noon' }],
  ...fields,
});

/** The fields that make a purchase order a paid one. */
export const PAID = { order: { order_id: 'o1', paid: true, payment: null, refunds: [] } };
