/** Where a business looks for things. */
export type BusinessMarketKind =
  | 'SHOP'
  | 'MARKET'
  | 'EATS'
  | 'MOTORS'
  | 'MOTOR_GOODS'
  | 'MOTOR_USED'
  | 'PROPERTY'
  | 'BUILD'
  | 'HEALTH'
  | 'FARM'
  | 'WHOLESALE';

/** The business that an answer is about. */
export interface OfBusiness {
  businessId: string;
}

export interface BusinessMarketOptions extends OfBusiness {
  /**
   * "DISCOVERY" if what is found may be saved, "PREVIEW" if it may only be looked at, "UNAVAILABLE" if it is not open
   * yet.
   */
  kinds: { kind: BusinessMarketKind; status: 'DISCOVERY' | 'PREVIEW' | 'UNAVAILABLE' }[];
  cities: { id: string; name: string }[];
}

export interface BusinessMarketQuery {
  kind: BusinessMarketKind;
  q?: string;
  cityId?: string;
  /** Opens the menu of one restaurant. */
  restaurantId?: string;
  cursor?: string;
}

export interface BusinessMarketSearch extends OfBusiness {
  status: 'DISCOVERY' | 'PREVIEW';
  /** The query as the server understood it. It is sent to save a thing, and to read the next page. */
  query: BusinessMarketQuery;
  cards: BusinessMarketCard[];
  nextCursor?: string | null;
}

export interface BusinessMarketCard {
  /** A "RESTAURANT" has a menu, and an "ASSET" has an asking price. */
  type: string;
  id: string;
  title: string;
  seller?: string | null;
  note?: string | null;
  sponsored?: boolean;
  photo?: string | null;
  price: string | number | null;
  currency: string;
}

/** A listing that the business has saved for later. */
export interface BusinessFavourite {
  id: string;
  title: string;
  kind: BusinessMarketKind;
  listingId: string;
  query: BusinessMarketQuery;
}
