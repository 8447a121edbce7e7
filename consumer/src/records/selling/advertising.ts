/** How a seller can promote the listings of one marketplace. */
export interface AdvertisingOptions {
  /** Boosts are on sale. */
  advertisingOn: boolean;
  noSubscription: string;
  /** What boosts are paid from. */
  wallet: { availableText: string; explanation: string };
  products: AdProduct[];
  /** Places on Home, which are paid by the tap. */
  homePlacements?: HomePlacement[] | null;
}

export interface AdProduct {
  productCode: string;
  name: string;
  description: string;
  subjectTypes: string[];
  options: { billingModel: string; packages: AdPackage[] | null }[];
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

export interface HomePlacement {
  placementCode: string;
  label: string;
  productCode: string;
  subjectType: string;
  /** The least and the most that a tap may cost. */
  minPrice: number | string;
  maxPrice: number | string;
}

/** What the seller may show in a place on Home, a page of it. */
export interface HomeAdItems {
  items?: { id: string; title: string }[] | null;
  nextCursor?: string | null;
}

/** An advert on Home as the seller wants it. */
export interface HomeAd {
  vertical: string;
  productCode: string;
  subjects: { subjectType: string; subjectId: string }[];
  billingModel: 'CPC';
  name: string;
  placementCodes: string[];
  /** As typed. */
  bidAmount: string;
  lifetimeBudget: string;
}

export interface HomeQuote {
  /** They go back with the advert as they are. */
  homeTerms?: object | null;
  whatYouPay: string;
  neverCharged: string;
  budgetText: string;
}
