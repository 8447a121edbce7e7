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

/** Every answer to a business says for which one it is. */
export interface OfBusiness {
  businessId: string;
}

export interface BusinessMarketOptions extends OfBusiness {
  /** "DISCOVERY": what is found may be saved. "PREVIEW": it may only be looked at. "UNAVAILABLE": not open yet. */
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
  /** As the server understood it: things are saved with it, and the next page is asked for. */
  query: BusinessMarketQuery;
  cards: BusinessMarketCard[];
  nextCursor?: string | null;
}

export interface BusinessMarketCard {
  /** "RESTAURANT" has a menu, "ASSET" an asking price. */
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

/** Something kept for later. */
export interface BusinessFavourite {
  id: string;
  title: string;
  kind: BusinessMarketKind;
  listingId: string;
  query: BusinessMarketQuery;
}
