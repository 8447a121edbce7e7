import type { PersonalListingState } from '../../records/selling/listingState';
import type { PersonalListing } from '../../records/selling/PersonalListing';

const isOneOf =
  (...states: PersonalListingState[]) =>
  ({ state }: PersonalListing): boolean =>
    states.includes(state);

export const isEditable = isOneOf('DRAFT', 'ACTIVE', 'UNAVAILABLE', 'REJECTED');

export const isSubmittable = isOneOf('DRAFT', 'REJECTED', 'UNAVAILABLE');

/** Marevo checks the listing, or its buyer is paying: its state changes by itself. */
export const isAwaited = isOneOf('PENDING_REVIEW', 'RESERVED');

const isOver = isOneOf('SOLD', 'RESERVED', 'REMOVED');

export const isRemovable = (listing: PersonalListing): boolean => !isOver(listing);
