/** How a seller can promote the listings of one marketplace. */
export interface AdvertisingOptions {
  /** Boosts are on sale. */
  advertisingOn: boolean;
  noSubscription: string;
  /** What boosts are paid from. */
  wallet: { availableText: string; explanation: string };
  products: AdProduct[];
}

export interface AdProduct {
  productCode: string;
  name: string;
  description: string;
  subjectTypes: string[];
  options: { billingModel: string; packages: AdPackage[] }[];
}

/** So many days for one price. */
export interface AdPackage {
  packageCode?: string | null;
  policyId: string;
  price: number | string;
  priceText: string;
  durationDays: number;
}

/** One promotion of a listing. */
export interface AdCampaign {
  campaignId: string;
  name: string;
  /** "DRAFT" until it is submitted. */
  state: string;
  stateText: string;
  stateReason?: string | null;
  durationDays?: number | null;
  lifetimeBudget?: number | string | null;
  spentText: string;
  impressions: number;
  clicks: number;
  endsAt?: string | null;
}
