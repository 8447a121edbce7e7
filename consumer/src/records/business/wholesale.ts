import type { OfBusiness } from './marketplace';

type Money = string;

export interface BusinessWholesaler {
  merchant_id: string;
  business_name: string;
  city?: string | null;
  products: number;
  sponsored?: boolean;
  /** The state of the relationship with this wholesaler. Missing if there is none. */
  relationship?: string | null;
}

export interface BusinessWholesaleCategory {
  id: string;
  name: string;
  image_url?: string | null;
  offer_count: number;
  has_children: boolean;
}

export interface BusinessWholesaleOffer {
  wholesale_offer_id: string;
  name: string;
  photo_url?: string | null;
  wholesaler: { business_name: string };
  /** The price of one trade unit if the smallest quantity is bought. */
  price_at_minimum: { unit_price: Money };
  price_per: string;
  available_trade_units?: number | null;
  minimum_valid_quantity: number;
}

/** An offer with its price for one quantity. Quantities count trade units, such as cartons. */
export interface BusinessOfferDetail extends OfBusiness {
  offer: {
    wholesale_offer_id: string;
    name: string;
    photo_url?: string | null;
    minimum_valid_quantity: number;
    order_multiple?: number | null;
  };
  product: { gallery: { url: string }[]; brand?: string | null; description?: string | null };
  supplier: {
    merchant_id: string;
    business_name: string;
    city?: string | null;
    min_order_value?: Money | null;
    relationship?: string | null;
  };
  quote: {
    quantity: number;
    unit_price: Money;
    trade_unit: string;
    line_total: Money;
    /** How many pieces this quantity holds. */
    contained_units?: number | null;
    next_tier?: { min_quantity: number; unit_price: Money } | null;
  };
  availability: { available_trade_units: number };
}

export interface BusinessWholesaleList {
  list_id: string;
  name: string;
  items: BusinessListItem[];
}

export interface BusinessListItem {
  item_id: string;
  wholesale_offer_id: string;
  name: string;
  quantity: number;
  trade_unit: string | null;
  wholesaler: { business_name: string };
  available: boolean;
  available_trade_units: number;
  line_total: Money | null;
  /** Why this quantity can't be bought now. */
  quantity_problem: string | null;
}

export interface BusinessRelationship {
  relationship_id: string;
  wholesaler: string;
  /** "REQUESTED", "ACTIVE", "SUSPENDED" or "ENDED". */
  status: string;
  free_delivery_enabled: boolean;
}

interface PricedLine {
  merchant_product_id: string;
  product_name: string;
  quantity: number;
  trade_unit: string | null;
}

export interface BusinessPriceRequest {
  rfq_id: string;
  /** The wholesaler. */
  other_party: string;
  status: string;
  /** Whether the business may answer the latest price. */
  can_accept: boolean;
  lines: PricedLine[];
  /** The oldest price comes first. */
  quotes: BusinessPriceQuote[];
}

export interface BusinessPriceQuote {
  quote_id: string;
  status: string;
  goods_total: Money;
  valid_until: string;
  terms?: string | null;
  lines: (PricedLine & { unit_price: Money | null })[];
}

export interface PriceComparisonRow {
  wholesale_offer_id: string;
  product_name: string;
  wholesaler: string;
  quantity: number;
  trade_unit: string | null;
  units_per_trade_unit?: number | null;
  goods_total: Money;
  unit_price: Money;
  quantity_problem: string | null;
  enough_stock: boolean;
  meets_shop_minimum: boolean;
}
