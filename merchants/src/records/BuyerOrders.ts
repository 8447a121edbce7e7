import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';
import type { PurchaseOrderLifecycle, ReceiptStatus } from './PurchaseOrder';

/** A purchase order in the buyer's list. */
export interface BuyerPurchaseOrderRow {
  purchase_order_id: string;
  po_number: string;
  /** The shop's name. */
  wholesaler: string;
  lifecycle: PurchaseOrderLifecycle;
  paid: boolean;
  payment_pending: boolean;
  tracking_attention: boolean;
  receipt_status: ReceiptStatus | null;
  display_items?: { name: string; quantity: number; thumbnailUrl?: string | null }[] | null;
  /** How many products the order holds. */
  lines: number;
  total: MoneyString | null;
  goods_total: MoneyString;
  /** The names by which the search finds the order. */
  item_names: string[];
}

/** Goods bought before. */
export interface RecentWholesaleProduct {
  offer_id: string;
  product_name: string;
  supplier_name: string | null;
  photo_url: string | null;
  last_quantity: number | null;
  last_trade_unit: TradeUnit | null;
}

export interface BuyerOrdersOverview {
  purchase_orders: BuyerPurchaseOrderRow[];
  recent_products: RecentWholesaleProduct[];
}
