export interface CustomerProfile {
  display_name?: string | null;
  /** Where the customer lives. */
  ward_id?: string | null;
  phone_number?: string | null;
}

export type FulfillmentPreference = 'PICKUP' | 'DELIVERY';

/** What the customer prefers. The server orders its suggestions by this. */
export interface ShoppingPreferencesRecord {
  preferred_brands?: string[] | null;
  preferred_sizes?: string[] | null;
  /** Two amounts as decimal texts. */
  budget_min?: string | null;
  budget_max?: string | null;
  fulfillment_preference?: FulfillmentPreference | null;
}

/** New preferences, as they are sent. What is left out is removed. */
export interface ShoppingPreferences {
  preferredBrands: string[];
  preferredSizes: string[];
  budgetMin?: number;
  budgetMax?: number;
  fulfillmentPreference?: FulfillmentPreference;
}
