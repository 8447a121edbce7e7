import { stateOf } from '../server/World';
import { newId } from './newId';

/** A meeting of a buyer and a seller at what is for sale. */
export interface AssetVisit {
  id: string;
  listingId: string;
  buyerId: string;
  /** "VIEWING", "TEST_DRIVE" and the like. */
  kind: string;
  state: string;
  /** Who proposed the time. */
  requestedBy: 'BUYER' | 'SELLER';
  startsAt: string;
  /** Rises with each change. */
  version: number;
  locationText: string | null;
  instructions: string | null;
  outcomeNote: string | null;
}

/** Newest first. */
export const assetVisitsIn = stateOf<AssetVisit[]>(() => []);

export const assetVisit = (
  fields: Pick<AssetVisit, 'listingId' | 'buyerId' | 'startsAt'> & Partial<AssetVisit>,
): AssetVisit => ({
  id: newId('visit'),
  kind: 'VIEWING',
  state: 'REQUESTED',
  requestedBy: 'BUYER',
  version: 1,
  locationText: null,
  instructions: null,
  outcomeNote: null,
  ...fields,
});
