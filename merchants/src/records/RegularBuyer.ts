import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** A business that buys from the shop again and again. */
export interface WholesaleRelationship {
  relationship_id: string;
  buyer: string;
  buyer_area: string | null;
  logo_url: string | null;
  banner_url: string | null;
  status: 'REQUESTED' | 'ACTIVE' | 'SUSPENDED' | 'ENDED';
  /** Why Marevo has stopped this relationship. */
  suspended_by_operations: string | null;
  /** The buyer may qualify for the shop's own free delivery. */
  free_delivery_enabled: boolean;
  /** Sent back with each change, so that the server refuses a change to an older record. */
  updated_at: string;
  negotiated_prices: NegotiatedPrice[];
}

/** What one buyer pays in place of the usual price. */
export interface NegotiatedPrice {
  negotiated_price_id: string;
  wholesale_offer_id: string;
  product: string;
  unit_price: MoneyString;
  trade_unit: TradeUnit | null;
  valid_from: string | null;
  /** Null: no end. */
  valid_until: string | null;
  version: number;
}

export interface RegularBuyers {
  relationships: WholesaleRelationship[];
  /** They bought from the shop, and are no regular buyers yet. */
  buyers_without_relationship: {
    merchant_id: string;
    business_name: string;
    buyer_area: string | null;
    logo_url: string | null;
    banner_url: string | null;
  }[];
}
