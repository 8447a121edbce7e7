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
  /** "SUBMITTED" waits for an answer. */
  state: string;
  /** The viewer's side. */
  role: AssetSide;
  /** The side that made the offer. */
  from_party: AssetSide;
  expires_at?: string | null;
  terms?: string | null;
  /** The terms were not safe to show. */
  terms_hidden?: boolean;
  /** The listing takes no more answers. */
  listing_locked?: boolean;
  /** The deal that this offer started still runs. */
  deal_open?: boolean;
  deal_id?: string | null;
}

/** What the viewer may offer on a listing. */
export interface AssetOfferContext {
  canOffer: boolean;
  /** False: only the asking price can be offered. */
  negotiable: boolean;
  askingPrice?: number | string | null;
  currency: string;
}

export interface AssetOfferPage {
  offers?: AssetOffer[] | null;
  /** Only when asked for one listing. */
  context?: AssetOfferContext | null;
  next_offset?: number | null;
}

export type AssetOfferAction = 'ACCEPT' | 'COUNTER' | 'REJECT' | 'WITHDRAW';
