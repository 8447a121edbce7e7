import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';
import { mayHaveAssetVertical, needsAssetVertical, validCompareParams, validMarketParams } from './assetParams';

export const motorsPropertyScreens = {
  AssetMarket: { load: comingLater, accepts: validMarketParams },
  AssetListing: { load: comingLater, accepts: needsId('listingId') },
  AssetCompare: { load: comingLater, accepts: validCompareParams },
  AssetChecklist: { load: comingLater, accepts: needsAssetVertical },
  AssetWorkspace: { load: comingLater, accepts: mayHaveAssetVertical },
  AssetLead: { load: comingLater, accepts: needsId('leadId') },
  AssetSell: { load: comingLater, accepts: mayHaveAssetVertical },
} satisfies Partial<ConsumerScreens>;
