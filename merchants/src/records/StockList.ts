import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** The cart of a business, or one of its saved sets of goods. */
export interface StockList {
  list_id: string;
  name: string;
  is_cart: boolean;
  items: StockListItem[];
  /** What the goods of each shop cost, by its `merchant_id`. Shops without priced goods are left out. */
  estimated_goods_totals: Record<string, MoneyString>;
}

export interface StockListItem {
  item_id: string;
  wholesale_offer_id: string;
  name: string;
  photo_url: string | null;
  quantity: number;
  trade_unit: TradeUnit | null;
  units_per_trade_unit: number | null;
  buyer_unit_price: MoneyString | null;
  line_total: MoneyString | null;
  available: boolean;
  /** Why the quantity can't be bought, in the server's words. */
  quantity_problem: string | null;
  available_trade_units: number | null;
  minimum_valid_quantity?: number | null;
  order_multiple?: number | null;
  offer_version: number | null;
  wholesaler: { merchant_id: string; business_name: string; min_order_value?: MoneyString | null };
}

/** The goods of one shop, to be made into one order. */
export interface ShopOrderGroup {
  seller_merchant_id: string;
  items: { item_id: string; quantity: number; offer_version: number }[];
}

export interface ShopOrderPreparation {
  /** An order was prepared if there is a `purchase_order_id`. */
  results: { seller_merchant_id: string; seller_name: string; purchase_order_id?: string; reason?: string | null }[];
  excluded: { wholesale_offer_id: string; product_name: string; reason: string }[];
}

/** What to put into the cart, at the terms that the buyer saw. */
export interface CartCopyItem {
  wholesale_offer_id: string;
  quantity: number;
  offer_version: number;
}

export interface CartCopyResult {
  /** `status` is "ADDED", or another word for goods that were in the cart already. A `reason` is shown instead. */
  results: { wholesale_offer_id: string; status: string; reason?: string | null }[];
}
