/** How a seller can promote the listings of one marketplace. */
export interface AdvertisingOptions {
  /** Whether boosts can be bought now. */
  advertisingOn: boolean;
  noSubscription: string;
  /** The money that pays for boosts. */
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

/** A number of days for one price. */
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

/** The listings that the seller can show in a place on Home, one page of them. */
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
  /** Both amounts as the seller typed them. */
  bidAmount: string;
  lifetimeBudget: string;
}

export interface HomeQuote {
  /** Is sent back with the advert, exactly as it came. */
  homeTerms?: object | null;
  whatYouPay: string;
  neverCharged: string;
  budgetText: string;
}
