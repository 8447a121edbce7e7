/*
 * Registers the screens for vehicles and property with the app's navigation. An entry joins a
 * loader for the component, the names of the route params it takes, and a check that decides
 * whether given params are acceptable. A param that a screen starts to read has to be considered
 * in both the names and the check.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';
import { mayHaveAssetVertical, needsAssetVertical, validCompareParams, validMarketParams } from './assetParams';

/**
 * The satisfies at the end checks the entries against ConsumerScreens but keeps their exact types,
 * and Partial lets this table hold just a share of the app's screens.
 */
export const motorsPropertyScreens = {
  AssetMarket: {
    // The import sits inside the function, so the module is requested when load is called, not
    // when this table is read.
    load: async () => (await import('./market/AssetMarket')).AssetMarket,
    ids: ['vertical', 'motorSection', 'q', 'district', 'maxPrice', 'cityId', 'categoryId', 'compareSeed'],
    accepts: validMarketParams,
  },
  AssetListing: {
    load: async () => (await import('./listing/AssetListing')).AssetListing,
    ids: ['listingId'],
    accepts: needsId('listingId'),
  },
  AssetCompare: {
    load: async () => (await import('./compare/AssetCompare')).AssetCompare,
    ids: ['ids'],
    accepts: validCompareParams,
  },
  AssetChecklist: {
    load: async () => (await import('./listing/AssetChecklist')).AssetChecklist,
    ids: ['vertical'],
    accepts: needsAssetVertical,
  },
  AssetWorkspace: {
    load: async () => (await import('./AssetWorkspace')).AssetWorkspace,
    ids: ['vertical', 'section', 'listingId'],
    accepts: mayHaveAssetVertical,
  },
  AssetLead: {
    load: async () => (await import('./conversation/AssetLead')).AssetLead,
    ids: ['leadId'],
    accepts: needsId('leadId'),
  },
  AssetDeal: {
    load: async () => (await import('./deal/AssetDeal')).AssetDeal,
    ids: ['dealId'],
    accepts: needsId('dealId'),
  },
  AssetSell: {
    load: async () => (await import('./selling/AssetSell')).AssetSell,
    ids: ['vertical', 'listingId'],
    accepts: mayHaveAssetVertical,
  },
} satisfies Partial<ConsumerScreens>;
