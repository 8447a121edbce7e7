import type { PartnerContacts } from './partnerContacts';
import type { PayoutAccount } from './payoutAccount';

/** A place of a company, known by the key that the server gave it when it was first saved. */
interface SavedPlace {
  key: string;
  contacts: PartnerContacts;
  payoutAccounts: PayoutAccount[];
}

/** What the server makes of a merchant company's application. */
export interface MerchantCompanyView {
  addMerchantsToCompanyId?: string | null;
  minMerchants?: number;
  payoutArrangement?: string | null;
  sharedPayoutAccounts: PayoutAccount[];
  merchants: SavedPlace[];
  /** The first thing that was missing at the last save. */
  firstProblem?: string | null;
}

/** What the server makes of the application of a company with pickup points. */
export interface FacilityCompanyView {
  /** Set when the application only adds pickup points to this organisation. */
  addFacilitiesToOrganizationId?: string | null;
  minFacilities?: number;
  payoutArrangement?: string | null;
  sharedPayoutAccounts: PayoutAccount[];
  facilities: SavedPlace[];
  firstProblem?: string | null;
}

/** What the server makes of the application of a company with delivery vehicles. */
export interface DeliveryCompanyView {
  /** Set when the application only adds or changes vehicles of this organisation. */
  changeForOrganizationId?: string | null;
  minVehicles?: number;
  payoutAccounts: PayoutAccount[];
  vehicles: { key: string; area?: { city: string; wards: string[] } | null }[];
  firstProblem?: string | null;
}
