import { stateOf } from '../server/World';
import type { ChatThread } from './chatThread';

/** What a buyer and a seller write to each other about a listing. */
export interface AssetLead {
  listingId: string;
  buyerId: string;
  thread: ChatThread;
}

export const assetLeadsIn = stateOf<AssetLead[]>(() => []);
