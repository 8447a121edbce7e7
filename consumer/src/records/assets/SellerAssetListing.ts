import type { AssetFact, AssetVertical } from './AssetListing';

/** What the seller answered, by field. */
export type AssetAnswers = Record<string, AssetFact | undefined>;

export interface SellerAssetPhoto {
  media_id: string;
  /** "PHOTO" or another. */
  kind: string;
  slot?: string | null;
  /** Where the picture is. */
  storage_key?: string | null;
}

/** A seller's own listing of a vehicle or property. */
export interface SellerAssetListing {
  listing: {
    listing_id: string;
    vertical: AssetVertical;
    state: string;
    /** Sent back with each change, so that nobody changes what has changed meanwhile. */
    version: number;
    title?: string | null;
    description?: string | null;
    asking_price?: number | string | null;
    currency?: string | null;
    /** Only false means a fixed price. */
    negotiable?: boolean | null;
    /** Of a vehicle. A property has its place among its facts. */
    town?: string | null;
    district?: string | null;
    relationship_to_owner?: 'OWNER' | 'AUTHORISED_REPRESENTATIVE' | null;
    media?: SellerAssetPhoto[] | null;
    asset?: { asset_kind: string; vehicle?: AssetAnswers | null; property?: AssetAnswers | null } | null;
  };
  completeness?: { missingFields?: string[] | null; missingPhotos?: string[] | null } | null;
  /** Contradictions that the server found. */
  inconsistencies?: string[] | null;
  /** The photos to ask for of a property. */
  photoGuide?: { required?: string[] | null; optional?: string[] | null } | null;
  /** The one of its marketplace. */
  motorSelling?: { requiredDocuments?: string[] | null } | null;
  propertySelling?: { requiredDocuments?: string[] | null } | null;
}

/** The same in the seller's list. */
export interface SellerAssetSummary {
  listing_id: string;
  title: string;
  state: string;
  asking_price?: number | string | null;
  currency?: string | null;
  media?: { storage_key?: string | null }[] | null;
}

/** A private paper that Marevo reviews. */
export interface SellerListingDocument {
  category: string;
  /** Counts as absent. */
  revoked?: boolean;
  reviewState?: string | null;
}

/** Somebody else's paper that the customer may read. */
export interface SharedAssetDocument {
  grantId: string;
  document_id: string;
  category: string;
  version: number;
  review_state: string;
}
