import { stateOf } from '../server/World';
import { newId } from './newId';

/** A business asks a shop for a better price. */
export interface PriceRequest {
  id: string;
  businessId: string;
  shopId: string;
  status: 'OPEN' | 'QUOTED' | 'COUNTERED' | 'ACCEPTED' | 'CONVERTED' | 'WITHDRAWN' | 'DECLINED';
  note: string | null;
  lines: { offerId: string; quantity: number }[];
  /** Oldest first. */
  quotes: PriceQuote[];
  /** The order that was prepared at the agreed price. */
  orderId: string | null;
}

export interface PriceQuote {
  id: string;
  by: 'SUPPLIER' | 'BUYER';
  validUntil: string;
  terms: string | null;
  /** The price of one trade unit, for each line. */
  prices: number[];
}

/** Newest first. */
export const priceRequestsIn = stateOf<PriceRequest[]>(() => []);

export const priceRequest = (fields: Partial<PriceRequest> = {}): PriceRequest => ({
  id: newId('rfq'),
  businessId: 'customer',
  shopId: 'owino',
  status: 'OPEN',
  note: null,
  lines: [],
  quotes: [],
  orderId: null,
  ...fields,
});
