import { newId } from './newId';

export type ListingState =
  | 'DRAFT'
  | 'PENDING_REVIEW'
  | 'ACTIVE'
  | 'RESERVED'
  | 'SOLD'
  | 'UNAVAILABLE'
  | 'REJECTED'
  | 'REMOVED'
  | 'AWAITING_FEE_PAYMENT';

/** The size and weight of the packed thing, as they were typed. */
export interface PackedMeasurements {
  weightKg: string;
  lengthCm: string;
  widthCm: string;
  heightCm: string;
}

/** One thing that a person sells, new or used. */
export interface PersonalListing {
  id: string;
  /** The customer who sells it. */
  sellerId: string;
  state: ListingState;
  /** Grows with every change. */
  version: number;
  title: string;
  description: string;
  price: number;
  categoryId: string;
  /** "NEW", "USED", "REFURBISHED" or "OPEN_BOX". */
  condition: string;
  conditionNote: string | null;
  /** The answers to the questions of its category. */
  facts: Record<string, string>;
  photos: { photo_id: string; url: string }[];
  /** The pickup point at which its seller hands it in. */
  stationId: string;
  packed: PackedMeasurements | null;
  /** The place of its seller from which an agent may fetch it. */
  pickupPlaceId: string | null;
  sellerPaysDelivery: boolean;
  /** The order that holds it for a buyer. */
  orderId?: string;
}

export function personalListing({ id = newId('item'), ...fields }: Partial<PersonalListing> = {}): PersonalListing {
  return {
    id,
    sellerId: 'customer',
    state: 'ACTIVE',
    version: 1,
    title: 'Android phone, 64 GB',
    description: 'Works well. The battery lasts a day.',
    price: 240_000,
    categoryId: 'smartphones--android-smartphones',
    condition: 'USED',
    conditionNote: null,
    facts: {},
    photos: [],
    stationId: 'pudo-wandegeya',
    packed: null,
    pickupPlaceId: null,
    sellerPaysDelivery: false,
    ...fields,
  };
}
