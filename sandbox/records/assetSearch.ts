import { stateOf } from '../server/World';

/** A search that a customer keeps, in the form in which clients read it. */
interface AssetSearch {
  customerId: string;
  search_id: string;
  name: string;
  filters: Record<string, unknown>;
  alerts: boolean;
  last_matched_at: string | null;
}

/** Newest first. */
export const assetSearchesIn = stateOf<AssetSearch[]>(() => []);
