import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** A buyer's question for a better price, as either side reads it. */
export interface MerchantPriceRequest {
  rfq_id: string;
  /** "OPEN", "QUOTED", "COUNTERED", "ACCEPTED", "WITHDRAWN", "DECLINED" or another word. */
  status: string;
  other_party: string;
  note?: string | null;
  lines: PriceRequestLine[];
  /** Oldest first. */
  quotes: PriceQuote[];
  /** This side may agree to the latest price now. */
  can_accept: boolean;
  /** The order that was prepared at the agreed price; null before. */
  purchase_order_id: string | null;
}

export interface PriceRequestLine {
  merchant_product_id: string;
  product_name: string;
  photo_url: string | null;
  /** In trade units. */
  quantity: number;
  trade_unit?: TradeUnit | null;
  /** Items in one trade unit. */
  stock_factor?: number | null;
  /** Only the lines of a quote have a price. */
  unit_price?: MoneyString;
}

export interface PriceQuote {
  quote_id: string;
  by: 'SUPPLIER' | 'BUYER';
  /** "EXPIRED" if the price has lapsed. */
  status: string;
  valid_until: string;
  goods_total: MoneyString | null;
  terms?: string | null;
  lines: PriceRequestLine[];
}
