import { stateOf } from '../server/World';
import type { MarketQuery } from './businessSupplier';

/** Something that a business keeps for later. */
export interface BusinessFavourite {
  id: string;
  businessId: string;
  title: string;
  kind: string;
  listingId: string;
  query: MarketQuery;
}

export const businessFavouritesIn = stateOf<BusinessFavourite[]>(() => []);
