import type { PersonalListingState } from './listingState';

/** The size and weight of the packed thing, as they were typed. */
export interface PackedMeasurements {
  weightKg?: string;
  lengthCm?: string;
  widthCm?: string;
  heightCm?: string;
}

/** One thing that the customer sells, as its seller reads and changes it. */
export interface PersonalListing {
  listing_id: string;
  state: PersonalListingState;
  /** Goes back with each change, so that nobody changes what has changed meanwhile. */
  version?: number | null;
  title?: string | null;
  description?: string | null;
  price?: number | string | null;
  condition?: string | null;
  /** Damage and faults. */
  condition_note?: string | null;
  category_id?: string | null;
  /** The answers to the questions of its category. */
  facts?: Record<string, string> | null;
  packed_measurements?: PackedMeasurements | null;
  seller_pays_delivery?: boolean;
  photos?: { photo_id: string; url: string }[] | null;
  /** Where its seller hands it in. */
  origin?: { station_id: string; name?: string | null; address?: string | null } | null;
  /** The seller is asked whether it is still there. */
  availability?: { confirmation_requested?: boolean } | null;
  rejection_reason?: string | null;
  removed_reason?: string | null;
  /** An earlier try had made it: its answer was lost. */
  recovered_request?: boolean;
}
