import type { TaxLine } from '../checkout/cartPricing';

export interface OrderPricingLine {
  order_line_id: string;
  merchant_product_id: string;
  quantity: number;
  name: string;
  variant?: string | null;
  unit_price: string;
  /** This line's share of what promo codes took off. */
  promo_discount: string;
  prepared_food: boolean;
  /** How far the customer's report of a counterfeit is; a key of `REPORT_TEXTS`. */
  authenticity_report?: string | null;
}

/** What an order's items cost when it was placed. */
export interface OrderPricing {
  items: OrderPricingLine[];
  /** `released` is true if the order was cancelled, so that the code can be used again. */
  promotions: { code: string; discount_amount: string; released: boolean }[];
  taxes: TaxLine[];
  note?: string | null;
}

export const REPORT_TEXTS: Record<string, string> = {
  IN_REVIEW: 'Reported. Marevo is reviewing it.',
  CONFIRMED: 'Marevo confirmed the problem and removed the listing.',
  CLOSED: 'Reviewed. The report was not confirmed.',
};
