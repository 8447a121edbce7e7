import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** On which terms a shop sells one of its products wholesale. */
export interface WholesaleOfferTerms {
  wholesale_offer_id: string;
  /** The price of one selling unit. */
  unit_price: MoneyString;
  /** In selling units, like the next field. Null counts as 1. */
  min_order_quantity: number | null;
  order_multiple: number | null;
  /** Null: sold one by one, as it stands in the shop's stock. */
  trade_unit: TradeUnit | null;
  /** How much of the stock one selling unit takes; null counts as 1. */
  units_per_trade_unit: number | null;
  /** Lower prices from a quantity on. */
  tiers: { min_quantity: number; unit_price: MoneyString }[];
  visibility: 'ALL_BUYERS' | 'RELATIONSHIP_ONLY';
  enabled: boolean;
  /** Sent back with each change, so that the server refuses a change to an older offer. */
  version: number;
  hidden_by_operations: { reason: string | null } | null;
}

/** A product of the shop, with its wholesale offer if it has one. */
export interface SellerListingRow {
  merchant_product_id: string;
  name: string;
  photo_url: string | null;
  physical: boolean;
  stock_tracked: boolean;
  available_stock: number | null;
  can_offer: boolean;
  offer: WholesaleOfferTerms | null;
}

export interface SellerListingsPage {
  listings: SellerListingRow[];
  /** Absent on the last page. */
  next_cursor?: string | null;
}
