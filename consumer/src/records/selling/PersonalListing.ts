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
  /** Is sent back with each change. The server refuses if somebody has changed the listing since. */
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
  /** Where the seller hands it in. */
  origin?: { station_id: string; name?: string | null; address?: string | null } | null;
  /** Set if the seller is asked whether they still have it. */
  availability?: { confirmation_requested?: boolean } | null;
  rejection_reason?: string | null;
  removed_reason?: string | null;
  /** True if an earlier try had made the listing already, and its answer was lost. */
  recovered_request?: boolean;
}
