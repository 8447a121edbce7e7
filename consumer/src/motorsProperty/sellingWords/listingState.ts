import { codeWords, lookUp } from '@marevo/ui';

const STATES = {
  DRAFT: 'Draft — finish listing',
  REJECTED: 'Changes needed',
  PENDING_REVIEW: 'With Marevo for review',
  ACTIVE: 'Live',
  UNCONFIRMED: 'Confirm still available',
  UNDER_OFFER: 'Deal in progress',
  SOLD: 'Sold',
  WITHDRAWN: 'Removed',
  SUSPENDED: 'Suspended',
};

/** Where a listing stands, as its seller reads it. */
export const motorListingState = (state: string): string => lookUp(STATES, state) ?? codeWords(state);
