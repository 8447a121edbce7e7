import { path, query } from '@marevo/ui/client';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { get } from '../call';

/**
 * What a parcel needs on its way.
 * @public
 */
export const HANDLING_FLAG_LABELS = {
  FRAGILE: 'Fragile',
  LIQUID: 'Contains liquid',
  FOOD: 'Food',
  TEMPERATURE_SENSITIVE: 'Keep cool / warm',
  HEAVY_EQUIPMENT: 'Heavy equipment',
  OVERSIZED: 'Oversized',
  UPRIGHT: 'Keep upright',
  NON_STACKABLE: 'Nothing on top',
  SPECIAL: 'Special handling',
} as const;

/** One product of the shop, and the wholesale offer on it. */
export interface ListingWorkspace {
  offer?: WholesaleOfferTerms | null;
  canEdit?: boolean;
  /** Sold out for good: only its past can be read. */
  historyOnly?: boolean;
  product?: { archived_at?: string | null; blocked_at?: string | null; product?: { name?: string } };
}

export const getListingWorkspace = async (merchantProductId: string, offerId?: string) =>
  get<ListingWorkspace>(path`/merchants/products/${merchantProductId}/workspace` + query({ offerId }));

/** What the platform takes of a product's price. */
export interface CommissionRate {
  status: 'SET' | 'PROVISIONAL' | 'NOT_SET';
  /** A share of the price, such as "0.125". */
  rate: string | null;
  /** The same share in percent, such as "12.5". */
  rate_percent: string | null;
}

export const getListingCommissionRate = async (merchantProductId: string, wholesale = false) =>
  get<CommissionRate>(
    path`/merchants/products/${merchantProductId}/commission-rate` + query({ channel: wholesale ? 'WHOLESALE' : '' }),
  );

/** The commission on a catalogue product that the shop doesn't sell yet. */
export const getCatalogueCommissionRate = async (productId: string) =>
  get<CommissionRate>(path`/merchants/catalogue/${productId}/commission-rate`);

type Search = Record<string, string | number | boolean | null | undefined>;

/** @public */
export const getTransitModes = async (merchantProductId: string, search: Search = {}) =>
  get(path`/merchants/products/${merchantProductId}/transit-modes` + query(search));

/**
 * Products of the catalogue that a proposal may mean. An empty, zero or false value asks for nothing.
 * @public
 */
export const findCatalogueMatches = (search: Search) => {
  const asked = Object.entries(search).filter(([, value]) => value);
  return get(`/merchants/catalogue-matches${query(Object.fromEntries(asked)) || '?'}`);
};
