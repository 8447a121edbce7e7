import { query } from '@marevo/ui/client';
import type { AssetDealSummary } from '../../records/assets/AssetDeal';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { get, getLive } from '../call';

export const listAssetDeals = () => get<{ deals: AssetDealSummary[] }>('/consumer/assets/deals');

/** Those of one marketplace, as they stand now. */
export const getAssetDeals = (vertical: AssetVertical) =>
  getLive<{ deals?: AssetDealSummary[] }>(`/consumer/assets/deals${query({ vertical })}`);
