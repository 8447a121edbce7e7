import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';
import type { SellerMoney } from './SellerMoney';

/** The state of order, payment and delivery in one word. A server may send words that are not known here. */
export type PurchaseOrderLifecycle =
  | 'DRAFT'
  | 'AWAITING_REVIEW'
  | 'AWAITING_PAYMENT'
  | 'PAID'
  | 'PROCESSING'
  | 'READY_FOR_DISPATCH'
  | 'DISPATCHED'
  | 'AT_PUDO'
  | 'DELIVERED'
  | 'COMPLETED'
  | 'DISPUTED'
  | 'REJECTED'
  | 'EXPIRED'
  | 'PAYMENT_EXPIRED'
  | 'CANCELLED'
  | 'ORDER_CANCELLED';

/** One order from one shop, as its buyer or the shop reads it. What one of the two does not see is absent. */
export interface WholesalePurchaseOrder {
  purchase_order_id: string;
  po_number: string;
  /** Rises with every change. Each write names the version on screen, and the server refuses an older one. */
  version: number;
  /** "DRAFT", "AWAITING_REVIEW", "ACCEPTED" or another word. */
  status: string;
  lifecycle: PurchaseOrderLifecycle;
  submitted_at: string | null;
  rejection_reason: string | null;
  /** The order came from an agreed price, so its quantities are fixed. */
  rfq_id: string | null;
  wholesaler: { merchant_id: string; business_name: string };
  lines: PurchaseOrderLine[];
  goods_total: MoneyString;
  /** The amount to pay. None while no delivery is chosen. */
  total: MoneyString | null;
  /** The most that mobile money may pay. */
  payment_limit: MoneyString;
  payment_pending: boolean;
  tracking_attention: boolean;
  receipt_status: ReceiptStatus | null;
  cost_centre: string | null;
  approval: OrderApproval | null;
  /** `checkout_url` is the page of a card payment in progress. */
  payment_review: { approval?: PurchaseOrderApprovalCheck; checkout_url?: string | null } | null;
  delivery: PurchaseOrderDelivery;
  order: MarketplaceOrder | null;
  invoice: WholesaleInvoice | null;
  history: { at: string; action: string; note: string | null }[];
  /** Only the shop gets the fields below. */
  buyer?: { business_name: string };
  lifecycle_label?: string;
  next_steps?: string[] | null;
  seller_money?: SellerMoney;
  can_reaccept?: boolean;
  can_reject_accepted?: boolean;
  review_expires_at?: string | null;
}

export interface PurchaseOrderLine {
  /** If absent, the product's id names the line. */
  line_id?: string;
  merchant_product_id: string;
  product_name: string;
  photo_url: string | null;
  quantity: number;
  trade_unit: TradeUnit | null;
  units_per_trade_unit: number | null;
  unit_price: MoneyString | null;
  line_total: MoneyString | null;
  price_source: 'STANDARD' | 'TIER' | 'NEGOTIATED';
}

export type DeliveryMode = 'MAREVO_DELIVERY' | 'WHOLESALER_FREE_DELIVERY';

export interface PurchaseOrderDelivery {
  mode: DeliveryMode | null;
  destination_type: 'PUDO_STATION' | 'MERCHANT_LOCATION' | null;
  pudo_station_id: string | null;
  delivery_location_id: string | null;
  destination: { label: string; address: string } | null;
  /** "WHOLESALER" when the shop carries the goods itself; else Marevo does. */
  fulfilment_party: string | null;
  /** "WHOLESALER" when the shop pays for the delivery; else the buyer does. */
  fee_payer: string | null;
  quoted_fee: MoneyString | null;
  locked_fee: MoneyString | null;
  /** Only the shop gets the fields below. */
  dispatched_at?: string | null;
  pudo_drop_off?: { status?: string | null } | null;
}

/** The order and its payment, which the server makes once the shop has accepted. */
export interface MarketplaceOrder {
  order_id: string;
  paid: boolean;
  payment: { state: string; provider: string } | null;
  refunds: { amount: MoneyString; status: string }[];
}

export type ReceiptStatus = 'AWAITING_RECEIPT' | 'FULLY_RECEIVED' | 'CLOSED' | (string & {});

export interface OrderApproval {
  status: 'PENDING' | 'APPROVED' | 'REJECTED' | 'CHANGES_REQUESTED';
  approved_total?: MoneyString | null;
  note?: string | null;
}

/** What the spending rules of the business say about sending or paying an order. */
export interface PurchaseOrderApprovalCheck {
  can_submit: boolean;
  centre_missing: boolean;
  cost_centres: string[];
  required: boolean;
  /** The approval on record still covers the order as it is now. */
  current: boolean;
  can_decide: boolean;
  reason?: string | null;
}

export interface WholesaleInvoice {
  invoice_number: string;
  /** "PAID" or another word. */
  payment_status: string;
  issued_at: string;
  seller: InvoiceParty;
  buyer: InvoiceParty;
  lines: {
    description: string;
    quantity: number;
    unit_price: MoneyString;
    line_total: MoneyString;
    tax_amount: MoneyString;
  }[];
  goods_subtotal: MoneyString;
  delivery_fee: MoneyString;
  /** The tax that the amounts contain. */
  tax_total: MoneyString;
  total: MoneyString;
  credit_notes: { credit_note_number: string; amount: MoneyString; reason: string }[];
  statutory_note: string;
}

interface InvoiceParty {
  business_name: string | null;
  tin: string | null;
}
