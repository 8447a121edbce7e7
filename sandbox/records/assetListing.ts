import { newId } from './newId';

export type AssetVertical = 'MOTORS' | 'PROPERTY';

/** Who sells: a customer or a business. */
export interface AssetSeller {
  id: string;
  name: string;
  channel: 'C2C' | 'B2C';
  /** "OWNER" or "AUTHORISED_REPRESENTATIVE". */
  relationship: string;
  sellerType: string;
}

export interface AssetPhoto {
  media_id: string;
  kind: 'PHOTO';
  slot: string;
  /** Where the picture is. */
  storage_key: string;
  caption?: string;
}

export type AssetFacts = Record<string, string | number | boolean | null | undefined>;

/** What was checked, and by whom, in the form in which clients read it. */
export interface AssetCheck {
  dimension: string;
  status: string;
  source: string;
  reviewedAt?: string;
  expiresAt?: string;
  checkedBy?: string;
  limitations?: string;
}

export interface InspectionReport {
  report_id: string;
  booking?: { partner: { business_name: string } };
  inspected_at: string;
  summary: string;
  limitations: string;
  findings: { area?: string; severity?: string; note: string }[];
}

/** A private paper that Marevo reviews. */
export interface AssetPaper {
  id: string;
  category: string;
  reviewState: string;
  /** A newer paper has taken its place. */
  revoked: boolean;
  url: string;
}

/** A vehicle or a property for sale, or the draft of one. */
export interface AssetListing {
  id: string;
  vertical: AssetVertical;
  kind: string;
  state: string;
  /** Rises with each change. */
  version: number;
  title: string;
  description: string;
  /** In digits; null for a price on request. */
  askingPrice: string | null;
  /** Some property has its price in another currency. */
  currency: 'UGX' | 'USD';
  negotiable: boolean | null;
  town: string;
  district: string;
  seller: AssetSeller;
  facts: AssetFacts;
  media: AssetPhoto[];
  checks: AssetCheck[];
  inspections: InspectionReport[];
  sponsored: boolean;
  /** A warning that the details may be old. */
  stale: string;
  papers: AssetPaper[];
  /** Marevo's check of a draft that an agent wrote for the seller. */
  assistedReview?: 'REQUESTED' | 'APPROVED';
}

export function assetListing(
  fields: Pick<AssetListing, 'vertical' | 'kind' | 'seller'> & Partial<AssetListing>,
): AssetListing {
  return {
    id: newId('listing'),
    state: 'ACTIVE',
    version: 1,
    title: '',
    description: '',
    askingPrice: null,
    currency: 'UGX',
    negotiable: true,
    town: '',
    district: '',
    facts: {},
    media: [],
    checks: [],
    inspections: [],
    sponsored: false,
    stale: '',
    papers: [],
    ...fields,
  };
}
