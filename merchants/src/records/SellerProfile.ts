import type { MoneyString } from './MoneyString';

/** How a shop sells wholesale. */
export interface WholesaleSellerProfile {
  /** "PENDING", "ACTIVE", or another word for a shop that may not sell. */
  status: string;
  /** Sent back as `expected_version` with each change. */
  version: number;
  business_description: string | null;
  selling_terms: string | null;
  /** Null: any amount. */
  min_order_value: MoneyString | null;
  free_delivery: FreeDelivery;
  /** The shop pays the platform's delivery for its buyers. */
  pays_marevo_delivery: boolean;
  decision_reason: string | null;
}

/** The shop brings goods itself, for nothing. */
export interface FreeDelivery {
  offered: boolean;
  /** Null: from any amount on. */
  min_order_value: MoneyString | null;
  city_ids: string[];
  pudo_station_ids: string[];
  /** Only for regular buyers whom the shop chose. */
  relationship_only: boolean;
  terms: string | null;
}

export interface SellerShop {
  /** Null while the business has not asked to sell. */
  profile: WholesaleSellerProfile | null;
  /** As registered. */
  business: {
    business_name: string;
    logo_url: string | null;
    banner_url: string | null;
    area: string | null;
    city: string | null;
  };
}

/** Where a shop may deliver for nothing. */
export interface DeliveryDestinations {
  cities: { city_id: string; name: string }[];
  stations: { station_id: string; operator_name: string; address: string }[];
}

/** What a shop still needs before it can trade. */
export interface SellerReadiness {
  /** "READY_TO_TRADE", "MISSING_SETUP", "PENDING_REVIEW" or another word. */
  state: string;
  checks: { key: string; ok: boolean; required: boolean; label: string; action: string }[];
}
