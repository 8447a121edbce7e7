import { stateOf } from '../server/World';
import { newId } from './newId';

/** A price that one side proposes to the other. */
export interface AssetOffer {
  id: string;
  listingId: string;
  buyerId: string;
  from: 'BUYER' | 'SELLER';
  /** In digits. */
  amount: string;
  state: 'SUBMITTED' | 'ACCEPTED' | 'REJECTED' | 'COUNTERED' | 'WITHDRAWN';
  /** After this time, the offer can't be answered. */
  expiresAt: string;
  terms: string | null;
  termsHidden: boolean;
  dealId: string | null;
}

/** Newest first. */
export const assetOffersIn = stateOf<AssetOffer[]>(() => []);

export const assetOffer = (
  fields: Pick<AssetOffer, 'listingId' | 'buyerId' | 'amount' | 'expiresAt'> & Partial<AssetOffer>,
): AssetOffer => ({
  id: newId('offer'),
  from: 'BUYER',
  state: 'SUBMITTED',
  terms: null,
  termsHidden: false,
  dealId: null,
  ...fields,
});
