export type AssetSide = 'BUYER' | 'SELLER';

/** An offer on a vehicle or property, or the answer to one with another price. */
export interface AssetOffer {
  offer_id: string;
  listing_id: string;
  listing: {
    title: string;
    asking_price?: number | string | null;
    negotiable?: boolean | null;
    state: string;
  };
  amount: number | string;
  currency: string;
  /** "SUBMITTED" means that it waits for an answer. */
  state: string;
  /** Whether the customer is the buyer or the seller. */
  role: AssetSide;
  /** The side that made the offer. */
  from_party: AssetSide;
  expires_at?: string | null;
  terms?: string | null;
  /** True if the server hides the terms, since they were not safe to show. */
  terms_hidden?: boolean;
  /** True if offers on this listing can't be answered any more. */
  listing_locked?: boolean;
  /** True as long as the deal that began with this offer is not over. */
  deal_open?: boolean;
  deal_id?: string | null;
}

/** What the viewer may offer on a listing. */
export interface AssetOfferContext {
  canOffer: boolean;
  /** False if only the asking price can be offered. */
  negotiable: boolean;
  askingPrice?: number | string | null;
  currency: string;
}

export interface AssetOfferPage {
  offers?: AssetOffer[] | null;
  /** Only if the offers on one listing were asked for. */
  context?: AssetOfferContext | null;
  next_offset?: number | null;
}

export type AssetOfferAction = 'ACCEPT' | 'COUNTER' | 'REJECT' | 'WITHDRAW';
