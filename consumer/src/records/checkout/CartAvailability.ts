/** One line of the cart, and whether it can still be bought as it is. */
export interface CheckedItem {
  key: string;
  product_name: string;
  variant?: string | null;
  merchant_name?: string | null;
  blocks_checkout: boolean;
  message?: string | null;
  price_change?: { message: string } | null;
  available_quantity?: number | null;
  other_variants?: { label: string }[] | null;
  other_merchants_available: boolean;
}

export interface CartAvailability {
  needs_review: boolean;
  summary: { unavailable: number };
  items: CheckedItem[];
}
