import type { ListingFacts } from './listingFacts';
import type { MerchantOffer } from './merchantOffer';
import type { PackSize } from './packSize';

/** What the product page knows of one offer besides its price. */
export interface OfferDetails {
  facts?: ListingFacts | null;
  availability?: { state: string; label: string; orderable: boolean; restock_note?: string | null } | null;
  /** Whether the customer has asked to be told when it is back. */
  stock_alert?: boolean;
  merchant_verified?: boolean;
}

export interface HealthDetail {
  medicine: boolean;
  /** The facts that matter, in the order in which they are shown. */
  preferred_questions: readonly { key: string; label: string }[];
}

/** A product with the offers of all shops. */
export interface ProductDetailRecord {
  product: {
    product_id: string;
    name: string;
    category_id: string;
    subcategory_id: string;
    attributes: Record<string, unknown>;
    requires_license?: boolean;
  };
  /** The server's order decides which offer is shown first. */
  merchants?: MerchantOffer[] | null;
  /** The details of each offer, by its `merchant_product_id`. An offer may have none. */
  offer_details?: Record<string, OfferDetails | undefined>;
  health_detail?: HealthDetail | null;
  build_purchase?: { pack: PackSize | null } | null;
}

/** Whether the customer can order this offer now. */
export const isOrderable = (
  { availability_status }: Pick<MerchantOffer, 'availability_status'>,
  details?: OfferDetails | null,
): boolean => availability_status !== 'UNAVAILABLE' && details?.availability?.orderable !== false;

/** The condition in the shop's words, unless the goods are new. */
export function usedCondition(details?: OfferDetails | null): string | undefined {
  const condition = details?.facts?.condition;
  return condition?.value === 'NEW' ? undefined : condition?.label;
}
