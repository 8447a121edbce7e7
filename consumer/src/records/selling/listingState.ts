/** What has become of a thing that a person lists. */
export type PersonalListingState = keyof typeof LISTING_STATE_LABEL;

export const LISTING_STATE_LABEL = {
  ACTIVE: 'On sale',
  RESERVED: 'Buyer is paying',
  PENDING_REVIEW: 'Marevo is checking',
  DRAFT: 'Not published',
  UNAVAILABLE: 'Not on sale',
  SOLD: 'Sold',
  REJECTED: 'Needs attention',
  REMOVED: 'Removed',
  AWAITING_FEE_PAYMENT: 'Payment required',
};
