/** One offer, as recommendations and the results of a category show it. Any field may be missing. */
export interface DiscoveryOffer {
  id: string;
  kind: 'GOODS' | 'MEAL' | 'USED' | 'ASSET';
  productId?: string;
  /** The merchant's offer of a product, or a restaurant's dish. */
  merchantProductId?: string;
  presentation?: string;
  storeRef?: string;
  listingId?: string;
  categoryId?: string;
  assetKind?: string;
  title: string;
  meta?: string;
  photo?: string;
  /** Missing if the card says "Price on request". */
  price?: number | null;
  /** The price before a reduction. */
  regularPrice?: number | null;
  /** True if it is the lowest price among several options. */
  fromPrice?: boolean;
  rating?: number | string | null;
  sponsored?: boolean;
  ad_campaign_id?: string;
  ad_placement_code?: string;
  ad_subject_type?: string;
  ad_subject_id?: string;
  /** Tells the server which offer was seen or tapped. */
  analyticsToken?: string;
}

/** What is sold: goods of businesses, used things of people, meals, or vehicles and property. */
export type BrowseDomain = DiscoveryOffer['kind'];
