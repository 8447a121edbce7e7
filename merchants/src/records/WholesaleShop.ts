import type { MoneyString } from './MoneyString';

/** A shop in the results of a search. */
export interface WholesalerSummary {
  merchant_id: string;
  business_name: string;
  logo_url: string | null;
  banner_url: string | null;
  area: string | null;
  city: string | null;
  sponsored: boolean;
  /** "ACTIVE" for a regular buyer of this shop. */
  relationship: string | null;
  /** How many goods the shop lists for this buyer. */
  products: number;
  min_order_value: MoneyString | null;
  free_delivery_offered: boolean;
}

export interface WholesalerSearchPage {
  buyer_city: string | null;
  wholesalers: WholesalerSummary[];
  next_offset: number | null;
}

export interface WholesalerProfile {
  business_name: string;
  logo_url: string | null;
  banner_url: string | null;
  area: string | null;
  city: string | null;
  min_order_value: MoneyString | null;
  /** The shop pays Marevo for the delivery. */
  pays_marevo_delivery: boolean;
  free_delivery: {
    available_to_you: boolean;
    min_order_value: MoneyString | null;
    cities?: { name: string }[] | null;
    pudo_stations?: { operator_name: string }[] | null;
    terms: string | null;
  } | null;
  description: string | null;
  selling_terms: string | null;
}

export interface ShopCatalogueProduct {
  merchant_product_id: string;
  wholesale_offer_id: string;
  name: string;
  photo_url: string | null;
  price_at_minimum: { unit_price: MoneyString; quantity: number } | null;
  price_per: string | null;
  your_price: { unit_price: MoneyString; valid_until: string | null } | null;
  available_stock: number | null;
  order_multiple: number | null;
}

/** One page of a shop's goods. */
export interface WholesalerCataloguePage {
  wholesaler: WholesalerProfile;
  relationship: { status: string } | null;
  products: ShopCatalogueProduct[];
  next_offset: number | null;
}

/** The standing of a business with a shop where it buys regularly. */
export interface BuyerRelationship {
  relationship_id: string;
  seller_merchant_id: string;
  /** The shop's name. */
  wholesaler: string;
  logo_url: string | null;
  banner_url: string | null;
  /** "ACTIVE", "REQUESTED" or another word. */
  status: string;
}
