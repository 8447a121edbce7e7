export interface CustomerProfile {
  display_name?: string | null;
  /** Where the customer lives. */
  ward_id?: string | null;
  phone_number?: string | null;
}

export type FulfillmentPreference = 'PICKUP' | 'DELIVERY';

/** What weights the suggestions for a customer. */
export interface ShoppingPreferencesRecord {
  preferred_brands?: string[] | null;
  preferred_sizes?: string[] | null;
  /** Decimal texts. */
  budget_min?: string | null;
  budget_max?: string | null;
  fulfillment_preference?: FulfillmentPreference | null;
}

/** What changes them. Missing: none. */
export interface ShoppingPreferences {
  preferredBrands: string[];
  preferredSizes: string[];
  budgetMin?: number;
  budgetMax?: number;
  fulfillmentPreference?: FulfillmentPreference;
}
