/** What a product search tells about one merchant's offer. */
export interface SearchOffer {
  /** "ROAD" if the distance was measured along roads. */
  proximity_basis?: string | null;
  road_distance_km?: number | null;
  /** How many packs cover the amount asked for, and what they cost together. */
  units_needed?: number | null;
  item_subtotal?: number | null;
  delivered_total?: number | null;
  /** "STALE" if the merchant has not confirmed the stock recently. */
  stock_freshness?: string | null;
  rating?: { average: number | null; count: number } | null;
  /** "OVER" if it costs more than the budget, "UNKNOWN" if that could not be checked. */
  budget_status?: string | null;
}

/** "DELIVERED_TOTAL" if the budget includes delivery. Any other basis stands for the items alone. */
export interface Budget {
  max: number;
  basis: string;
}

/** How the prices found compare with the customer's budget. */
export interface SearchBudget extends Budget {
  none_within: boolean;
  within: number;
  /** How many offers could not be checked. */
  unknown: number;
}
