import type { MerchantOffer } from './merchantOffer';

/** A shop, as it presents itself. */
export interface MerchantProfile {
  merchant_id: string;
  business_name: string;
  /** The addresses of two pictures, or their paths on the platform API. */
  banner_url?: string | null;
  logo_url?: string | null;
  ward_name?: string | null;
  rating?: number | null;
  review_count?: number | null;
  business_description?: string | null;
  return_policy?: string | null;
}

/** What speaks for a shop. */
export interface MerchantTrust {
  verification: { verified: boolean; label: string; meaning: string };
  rating: { count: number; average: number };
  completed_orders: number;
  selling_on_marevo_since?: string | null;
  /** The percentage is missing if there are too few recent orders. */
  fulfilment: { orders_fulfilled_percent?: number | null; window_days: number };
  recent_reviews: readonly { review_id: string; rating: number; text?: string | null }[];
}

/** What a customer lets one shop know and send. */
export interface MerchantPreference {
  merchant_id: string;
  phone_shared: boolean;
  marketing_consent: boolean;
}

/** A product on a store's shelves. */
export interface StoreListing
  extends Pick<MerchantOffer, 'merchant_product_id' | 'price' | 'availability_status' | 'campaign_label'> {
  product_id: string;
  name: string;
  photo_url?: string | null;
}

export interface MerchantCatalogPage {
  items: StoreListing[] | null;
  /** How many products all pages hold. Only the first page has it. */
  total?: number | null;
  next_cursor?: string | null;
}
