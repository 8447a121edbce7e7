/*
 * Shows the state of a personal listing as a badge: a state without a label reads "Check item
 * details", and one without an entry in `TONE` hands the badge an undefined tone.
 */
import { Badge, type BadgeTone, lookUp } from '@marevo/ui';
import { LISTING_STATE_LABEL, type PersonalListingState } from '../records/selling/listingState';

const TONE: Partial<Record<PersonalListingState, BadgeTone>> = {
  ACTIVE: 'success',
  SOLD: 'success',
  RESERVED: 'info',
  PENDING_REVIEW: 'warning',
  REJECTED: 'alert',
  AWAITING_FEE_PAYMENT: 'alert',
};

export const ListingStateBadge = ({ state }: { state: PersonalListingState }) => (
  <Badge tone={TONE[state]}>{lookUp(LISTING_STATE_LABEL, state) ?? 'Check item details'}</Badge>
);
