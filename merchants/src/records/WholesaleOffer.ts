import type { CatalogueNode } from '@marevo/ui/catalogue';
import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** The size of one item, such as 500 ml. */
export interface ItemPack {
  quantity: number;
  unit?: string | null;
}

/** What tells a vehicle part from others. */
export interface PartDetails {
  part_number?: string | number | null;
  vehicle_make?: string | null;
  vehicle_model?: string | null;
  vehicle_year?: string | number | null;
  part_size?: string | null;
  part_specification?: string | null;
}

/** An offer in a list, priced for the smallest order. */
export interface WholesaleOfferRow {
  wholesale_offer_id: string;
  name: string;
  photo_url?: string | null;
  part_details?: PartDetails | null;
  /** Missing when only the normal price is known. `source` "NEGOTIATED": this buyer's own price. */
  price_at_minimum?: { unit_price: MoneyString; quantity: number; source: string } | null;
  standard_unit_price: MoneyString;
  /** The server's own words for the unit. */
  price_per?: string | null;
  trade_unit?: TradeUnit | null;
  units_per_trade_unit?: number | null;
  minimum_valid_quantity?: number | null;
  min_order_quantity?: number | null;
  pack?: ItemPack | null;
  stock_sufficient_for_minimum?: boolean;
  available_trade_units?: number | null;
  wholesaler: { business_name: string; city?: string | null };
}

export interface WholesaleOfferPage {
  offers: WholesaleOfferRow[];
  next_offset?: number | null;
}

/** One offer priced for one quantity. */
export interface WholesaleOfferReview {
  offer: {
    wholesale_offer_id: string;
    merchant_product_id: string;
    product_id?: string | null;
    name: string;
    photo_url: string | null;
    trade_unit?: TradeUnit | null;
    units_per_trade_unit?: number | null;
    minimum_valid_quantity: number;
    order_multiple?: number | null;
    pack?: ItemPack | null;
  };
  quote: {
    quantity: number;
    unit_price: MoneyString;
    line_total: MoneyString;
    /** "NEGOTIATED", "TIER" or the normal price. */
    price_source: string;
    contained_units?: number | null;
    next_tier?: { min_quantity: number; unit_price: MoneyString } | null;
  };
  availability: { available_trade_units: number };
  supplier: {
    merchant_id: string;
    business_name: string;
    city?: string | null;
    area?: string | null;
    logo_url?: string | null;
    banner_url?: string | null;
    min_order_value?: MoneyString | null;
    selling_terms?: string | null;
    /** "ACTIVE" for a regular buyer of this shop. */
    relationship?: string | null;
  };
  product: {
    gallery: { url: string }[];
    brand?: string | null;
    description?: string | null;
    category_path: CatalogueNode[];
    part_details?: PartDetails | null;
    health_details?: { facts: { key: string; label: string; value: string }[] } | null;
  };
}

/** One step of the wholesale catalogue. */
export interface WholesaleCategoryLevel {
  children: (CatalogueNode & { offer_count: number })[];
  breadcrumb: { id: string; name: string }[];
  /** Missing at the top. */
  node?: { id: string; name: string; offer_count: number } | null;
  leaf: boolean;
  buyer_city?: string | null;
  scope: SearchScope;
}

/** The buyer's own city, or everywhere. */
export type SearchScope = 'local' | 'all';

export interface ShopPriceOffer {
  wholesale_offer_id: string;
  product_name: string;
  photo_url: string | null;
  wholesaler: string;
  area?: string | null;
  city?: string | null;
  trade_unit: TradeUnit | null;
  units_per_trade_unit: number | null;
  pack: ItemPack | null;
  /** Why this shop can't sell that quantity, in the server's words. */
  quantity_problem: string | null;
  unit_price: MoneyString;
  goods_total: MoneyString;
  private_price: boolean;
  in_stock: number;
  enough_stock: boolean;
  meets_shop_minimum: boolean;
  /** The smallest order that the shop takes. */
  min_order_value: MoneyString | null;
}

/** What several shops ask for the same goods. */
export interface ShopPriceComparison {
  offers: ShopPriceOffer[];
  next_offset?: number | null;
}
