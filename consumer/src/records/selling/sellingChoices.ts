import type { SellingNode } from './SellingNode';

/** What a seller chooses from, and the rules for photos. */
export interface SellingCategories {
  tree: SellingNode[];
  /** Codes, in the order in which they are offered. */
  conditions: string[];
  photo_min?: number | null;
  photo_max?: number | null;
  /** What Marevo keeps of the price. */
  platform_fee_percent?: number | null;
  seller_delivery_subsidy_allowed?: boolean;
}

/** What is asked about the things of one category. */
export interface CategoryQuestion {
  key: string;
  label: string;
  required: boolean;
  /** "TEXT" or "YES_NO"; any other kind offers its choices. */
  kind: string;
  choices?: string[] | null;
}

export interface CategoryQuestions {
  category_id: string;
  questions: CategoryQuestion[];
}

/** Where a seller hands things in. */
export interface SellingPickupPoint {
  station_id: string;
  name: string;
  address?: string | null;
  operational?: boolean;
}

/** The seller's own place, from which an agent may fetch what was sold. */
export interface DirectPickup {
  /** True if the place has changed since the seller chose it. */
  requiresReconfirmation?: boolean;
  pickup?: { savedLocationId: string } | null;
}

/** What a photo shows, in words for its listing. */
export interface PhotoSuggestion {
  title?: string | null;
  description?: string | null;
  category_id?: string | null;
  /** The category with those above it, in one text. */
  category_path?: string | null;
}
