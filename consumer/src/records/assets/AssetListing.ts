import type { AssetTrustCheck, InspectionReport } from './AssetTrust';

export type AssetVertical = 'MOTORS' | 'PROPERTY';

/** Sellers give most facts in their own words, and the server passes them on as they came. */
export type AssetFact = string | number | boolean | null;

/** A vehicle as its seller describes it. */
export interface VehicleFacts {
  make?: string | null;
  model?: string | null;
  trim?: string | null;
  model_year?: number | null;
  registration_year?: AssetFact;
  engine_cc?: AssetFact;
  condition?: string | null;
  import_status?: string | null;
  fuel_type?: string | null;
  transmission?: string | null;
  mileage?: number | string | null;
  mileage_unit?: string | null;
  logbook_available?: AssetFact;
  outstanding_finance?: AssetFact;
  accident_history?: AssetFact;
  flood_damage?: AssetFact;
  fire_damage?: AssetFact;
  known_defects?: AssetFact;
  mechanical_issues?: AssetFact;
  service_history?: AssetFact;
  repairs?: AssetFact;
  /** Only a part of it can be read; the rest is masked. */
  registration_number?: string | null;
}

/** A property as its seller describes it. */
export interface PropertyFacts {
  area?: number | string | null;
  area_unit?: string | null;
  area_sqm?: number | string | null;
  bedrooms?: number | null;
  bathrooms?: number | null;
  tenure?: string | null;
  title_available?: AssetFact;
  road_access?: AssetFact;
  village_locality?: string | null;
  parish_ward?: string | null;
  town?: string | null;
  district?: string | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
  locationNote?: string | null;
  pricePerAcre?: number | string | null;
  pricePerDecimal?: number | string | null;
  occupancy?: AssetFact;
  water?: AssetFact;
  electricity?: AssetFact;
  construction_status?: AssetFact;
  survey_available?: AssetFact;
  deed_plan_available?: AssetFact;
  mortgages?: AssetFact;
  caveats?: AssetFact;
  boundary_disputes?: AssetFact;
  known_claims?: AssetFact;
  other_encumbrances?: AssetFact;
  flood_risk?: AssetFact;
}

export interface AssetSeller {
  /** "C2C" for a private person, "B2C" for a business. */
  channel?: string | null;
  /** "OWNER" or "AUTHORISED_REPRESENTATIVE". */
  relationship?: string | null;
  /** "DEALER" or "BROKER". */
  sellerType?: string | null;
  isOwnerDeclared?: boolean;
}

/** A vehicle or property listing, as lists and comparisons show it. */
export interface AssetListingSummary {
  listingId: string;
  vertical: AssetVertical;
  title: string;
  kind: string;
  /** Buyers can act on "ACTIVE" and "UNDER_OFFER". */
  state: string;
  /** Missing if the page says "Price on request". */
  askingPrice?: number | string | null;
  currency?: string | null;
  negotiable?: boolean | null;
  media?: { url: string }[] | null;
  town?: string | null;
  district?: string | null;
  seller?: AssetSeller | null;
  sponsored?: boolean;
  ad_campaign_id?: string | null;
  ad_placement_code?: string | null;
  ad_subject_type?: string | null;
  vehicle?: VehicleFacts | null;
  property?: PropertyFacts | null;
  trust?: AssetTrustCheck[] | null;
}

/** A vehicle or property listing, as its own page shows it. */
export interface AssetListing extends AssetListingSummary {
  description?: string | null;
  media?: { url: string; slot?: string | null; caption?: string | null }[] | null;
}

export interface AssetListingDetail {
  listing: AssetListing;
  trust?: AssetTrustCheck[] | null;
  inspections?: InspectionReport[] | null;
  /** Whether the customer has saved it. */
  saved?: boolean;
  /** Two warnings by the server. */
  stale?: string | null;
  safety?: string | null;
}

export interface AssetSearchPage {
  results: AssetListingSummary[];
  /** How many the whole search has found. */
  total: number;
}

/** A listing chosen for a comparison. */
export interface CompareChoice {
  listingId: string;
  title: string;
}

export interface AssetComparison {
  vertical?: AssetVertical;
  listings?: AssetListingSummary[] | null;
}

export interface DueDiligenceChecklist {
  checklist: string[] | null;
  disclaimer: string;
}

/** A profession that helps with a listing. */
export interface ProfessionalHelpAction {
  /** Such as "LAND_SURVEYOR". */
  code: string;
  /** What the professional does. */
  action: string;
  reason: string;
  /** How many such professionals Marevo has approved. */
  available?: number | null;
}

/** A search that the customer has saved. They may be told of new matches. */
export interface AssetSavedSearch {
  search_id: string;
  name: string;
  alerts: boolean;
  last_matched_at?: string | null;
}
