import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';
import type { ReceiptStatus } from './PurchaseOrder';

/** What of an order has been counted, and what is still to be. */
export interface ReceivingSheet {
  can_receive: boolean;
  receipt_status: ReceiptStatus;
  lines: ReceivingLine[];
  receipts: SavedReceipt[];
}

/** Quantities are in selling units. */
export interface ReceivingLine {
  line_id: string;
  product_name: string;
  photo_url: string | null;
  trade_unit: TradeUnit | null;
  units_per_trade_unit: number | null;
  outstanding: number;
  accepted: number;
  damaged: number;
  rejected: number;
  missing: number;
  /** Pieces in the buyer's stock already. */
  base_units_posted: number;
  stock_listing_note?: string | null;
  /** The products of the buyer's own stock that match. */
  stock_listing_choices?: { id: string; label: string }[] | null;
}

export interface SavedReceipt {
  receipt_id: string;
  receipt_number: string;
  at: string;
  lines: {
    receipt_line_id: string;
    po_line_id: string;
    accepted: number;
    base_units: number;
    posted_at: string | null;
    posting_note: string | null;
    buyer_merchant_product_id?: string | null;
  }[];
}

/** One count. A retry sends it unchanged, so that it counts once. */
export interface GoodsReceipt {
  idempotency_key: string;
  lines: {
    po_line_id: string;
    expected_outstanding: number;
    accepted: number;
    damaged: number;
    rejected: number;
    missing: number;
    excess: number;
  }[];
}

export interface ReceivingReconciliation {
  money: { paid: MoneyString; refunded: MoneyString; refunds_pending: MoneyString };
  /** `match` "MATCHED" or another word. */
  lines: { line_id: string; product_name: string; match: string; issues: string[]; short_value: MoneyString }[];
}
