/*
 * Reads one asset of a business and ties the writes that change it to that same query. The sale
 * screens receive these writes as a prop, so they share one busy state and one set of failures.
 */
import { getAssetDetail } from '../../api/calls/businessAssets';
import type { BusinessAssetDetail } from '../../records/business/assets';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

/** One thing that the business owns, and what a member changes about it. */
export function useAsset(assetId: string) {
  const query = useBusinessQuery({
    name: ['asset', assetId],
    read: async (businessId) => {
      const detail = await getAssetDetail(businessId, assetId);
      // An answer about another asset fails the read instead of appearing under this id.
      if (detail.asset.id !== assetId) throw new Error('This item changed.');
      return detail;
    },
  });
  const writes = useBusinessWrites<BusinessAssetDetail>({
    record: `asset ${assetId}`,
    query,
    alsoChanges: ['assets'],
  });
  return { query, writes };
}

export type AssetWrites = ReturnType<typeof useAsset>['writes'];
