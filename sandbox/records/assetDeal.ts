import { stateOf } from '../server/World';

/** A sale of a vehicle or property that a customer takes part in. */
export interface AssetDeal {
  customerId: string;
  /** As clients read it. */
  deal: { deal_id: string; vertical: 'MOTORS' | 'PROPERTY'; listing: { title: string }; [field: string]: unknown };
}

/** Newest first. */
export const assetDealsIn = stateOf<AssetDeal[]>(() => []);
