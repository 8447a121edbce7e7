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

/** A buyer's hold on a listing, and what its seller has done since it was paid. */
export interface PersonalSale {
  orderId: string;
  /** What the seller pays towards the delivery to the buyer. */
  deliveryCovered: number;
  soldAt?: string;
  /** When the seller had packed it for the agent who fetches it. */
  packedAt?: string;
  /** When the seller gave it to a pickup point or an agent. */
  handedOverAt?: string;
  /** The money is in its seller's wallet. */
  isCredited?: boolean;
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
  /** Other words by which people ask for it. */
  alsoCalled?: string;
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
  sale?: PersonalSale;
  /** The key of the request that made the listing: if it is sent again, there is no second one. */
  requestId?: string;
  /** While an agent sells for somebody, Marevo looks at the item before it goes on sale. */
  assistedReview?: 'WAITING' | 'APPROVED';
  /** Its seller is asked whether it is still there. */
  needsConfirmation?: boolean;
  rejectionReason?: string;
  removedReason?: string;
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

/** All words under which buyers may search for a thing. */
export const namesOfListing = ({ title, alsoCalled = '', condition }: PersonalListing): string =>
  `${title} ${alsoCalled} ${condition === 'NEW' ? '' : 'used'}`;
