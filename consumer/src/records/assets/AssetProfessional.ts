import type { AssetVertical, ProfessionalHelpAction } from './AssetListing';

/** What Marevo has verified of a professional. */
export interface ProfessionalVerification {
  /** A state of `PROFESSIONAL_STATUS_LABEL`. */
  profileStatus?: string | null;
  identityVerified?: boolean;
  businessVerified?: boolean;
  qualificationsVerified?: number;
  /** How many qualifications were sent in, and are not verified yet. */
  qualificationsSubmitted?: number;
}

/** "ACCEPTING", "LIMITED" or "NOT_ACCEPTING". */
type AvailabilityStatus = string;

/** A professional in the directory. */
export interface AssetProfessionalSummary {
  partnerId: string;
  business_name: string;
  professionLabel?: string | null;
  service_districts?: string[] | null;
  verification?: ProfessionalVerification | null;
  /** The average rating. */
  rating?: number | null;
  ratings?: number | null;
  availabilityStatus?: AvailabilityStatus | null;
  /** Why the directory shows this professional. */
  matchReasons?: string[] | null;
}

export interface ProfessionalService {
  code?: string;
  name: string;
  description?: string | null;
  /** A key of `PRICING_MODEL_LABEL`. */
  pricing_model?: string | null;
  /** In shillings. */
  price?: number | string | null;
}

/** A professional, as the public profile shows them. */
export interface AssetProfessional extends AssetProfessionalSummary {
  vertical: AssetVertical;
  /** "BUSINESS" for a business. Any other value stands for a person. */
  accountType?: string | null;
  /** Whether Marevo has approved it. */
  listed?: boolean;
  /** Whether it is the customer's own profile. */
  own?: boolean;
  availability_note?: string | null;
  bio?: string | null;
  specialisations?: string[] | null;
  baseTown?: string | null;
  baseDistrict?: string | null;
  yearsExperience?: number | null;
  qualifications?: string | null;
  pricing_note?: string | null;
  completedServices?: number;
  contactPhone?: string | null;
  contactEmail?: string | null;
  services?: ProfessionalService[] | null;
  portfolio?:
    | {
        id: string;
        photo_url?: string | null;
        title: string;
        year?: number | string | null;
        description?: string | null;
      }[]
    | null;
  credentials?:
    | {
        credentialId: string;
        title: string;
        kind?: string | null;
        issuer?: string | null;
        statusLabel?: string | null;
      }[]
    | null;
  reviews?: { id: string; rating: number; service?: string | null; review?: string | null }[] | null;
  disclaimer?: string | null;
}

export interface Profession {
  code: string;
  label?: string | null;
  plural?: string | null;
  specialisations?: string[] | null;
  /** Names of services that a new professional may begin with. */
  services?: string[] | null;
}

/** The professions of a marketplace. */
export interface ProfessionalTaxonomy {
  professions: Profession[];
}

export interface ProfessionalDirectoryPage {
  professionals: AssetProfessionalSummary[];
  hasMore: boolean;
  offset: number;
  /** Only on the first page. */
  context?: { listingTitle?: string | null; district?: string | null } | null;
  orderNote?: string | null;
}

export interface ListingProfessionalContext {
  actions?: ProfessionalHelpAction[] | null;
}
