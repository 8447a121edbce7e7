/** What a product search tells about one merchant's offer. */
export interface SearchOffer {
  /** "ROAD": the distance was measured along roads. */
  proximity_basis?: string | null;
  road_distance_km?: number | null;
  /** How many packs cover the amount asked for, and what they cost together. */
  units_needed?: number | null;
  item_subtotal?: number | null;
  delivered_total?: number | null;
  /** "STALE": the merchant has not confirmed the stock recently. */
  stock_freshness?: string | null;
  rating?: { average: number | null; count: number } | null;
  /** "OVER", or "UNKNOWN" if it could not be checked. */
  budget_status?: string | null;
}

/** "DELIVERED_TOTAL": with delivery. Any other basis: the items alone. */
export interface Budget {
  max: number;
  basis: string;
}

/** How the offers stand against the customer's budget. */
export interface SearchBudget extends Budget {
  none_within: boolean;
  within: number;
  /** Offers that could not be checked. */
  unknown: number;
}
