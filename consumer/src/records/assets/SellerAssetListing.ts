import type { AssetFact, AssetVertical } from './AssetListing';

/** The seller's answer for each field. */
export type AssetAnswers = Record<string, AssetFact | undefined>;

export interface SellerAssetPhoto {
  media_id: string;
  /** "PHOTO" or another. */
  kind: string;
  slot?: string | null;
  /** The path of the picture. */
  storage_key?: string | null;
}

/** A seller's own listing of a vehicle or property. */
export interface SellerAssetListing {
  listing: {
    listing_id: string;
    vertical: AssetVertical;
    state: string;
    /** Is sent back with each change. The server refuses if somebody has changed the listing since. */
    version: number;
    title?: string | null;
    description?: string | null;
    asking_price?: number | string | null;
    currency?: string | null;
    /** Only false means that the price is fixed. */
    negotiable?: boolean | null;
    /** Only for a vehicle. A property has its place among its facts. */
    town?: string | null;
    district?: string | null;
    relationship_to_owner?: 'OWNER' | 'AUTHORISED_REPRESENTATIVE' | null;
    media?: SellerAssetPhoto[] | null;
    asset?: { asset_kind: string; vehicle?: AssetAnswers | null; property?: AssetAnswers | null } | null;
  };
  completeness?: { missingFields?: string[] | null; missingPhotos?: string[] | null } | null;
  /** Contradictions that the server found in the answers. */
  inconsistencies?: string[] | null;
  /** Which photos a property needs. */
  photoGuide?: { required?: string[] | null; optional?: string[] | null } | null;
  /** The papers that are needed, under the name of the marketplace. */
  motorSelling?: { requiredDocuments?: string[] | null } | null;
  propertySelling?: { requiredDocuments?: string[] | null } | null;
}

/** A listing, as the seller's list shows it. */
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
  /** If true, the paper counts as missing. */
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
