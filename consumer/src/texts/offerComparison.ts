/**
 * Wording for comparing offers: the verdict, whether an item is available, and the notice on
 * sponsored products. "UNCONFIRMED" is kept apart from "UNAVAILABLE".
 */
export const VERDICT_COPY = {
  LOWEST_TOTAL_DELIVERED: 'The lowest total, delivered',
  NO_GOOD_OPTION: 'None of these fit',
};

export const VERDICT_LOWEST_PICKUP = 'The lowest total for pickup';

export const AVAILABILITY_COPY = {
  AVAILABLE: 'Available',
  UNAVAILABLE: 'Not available',
  UNCONFIRMED: 'Not confirmed by the merchant yet',
};

export const SPONSORED_DISCLOSURE =
  'We recommend products based on relevance and other factors. Some products may be marked Sponsored because the seller paid for added visibility.';
