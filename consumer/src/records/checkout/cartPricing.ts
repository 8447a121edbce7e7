export interface TaxLine {
  tax_type: string;
  rate_percent: number;
  /** True if the prices hold the tax already. Otherwise it is added. */
  included_in_price: boolean;
  tax_amount: string;
}

/** What the cart costs, by the server's reckoning. */
export interface CartPricing {
  currency: string;
  items_subtotal: string;
  discount_total: string;
  goods_total: string;
  payable_before_delivery: string;
  tax_added_total: string;
  tax_included_total: string;
  promotions: { code: string; name: string; validity: string; discount_amount: string }[];
  /** Codes that no longer count, and why. */
  removed_promotions?: { code: string; message: string }[] | null;
  /** How many codes one order may use. If missing, only one. */
  max_promo_codes?: number;
  taxes?: TaxLine[] | null;
  tax_note?: string | null;
  rewards?: {
    program_active: boolean;
    balance: number;
    max_points: number;
    applied_points: number;
    discount_amount: string;
    points_name: string;
    message: string;
  } | null;
}
