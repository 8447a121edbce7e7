/*
 * Maps the names of the discovery screens to functions that load them. Each module is imported
 * only when its `load` is called, so listing a screen here does not load its code. Some entries
 * also name `ids` or give a check as `accepts`.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { validBrowseSelection, validHubParams, validListingsParams } from './browseParams';

/**
 * `satisfies` checks the entries against `ConsumerScreens` but keeps the exact keys in the type.
 */
export const discoveryScreens = {
  Home: { load: async () => (await import('./home/Home')).Home },
  HomeRecommendationList: {
    load: async () => (await import('./recommendations/HomeRecommendationList')).HomeRecommendationList,
    ids: ['vertical'],
  },
  SellOptions: { load: async () => (await import('./SellOptions')).SellOptions },
  Explore: { load: async () => (await import('./explore/Explore')).Explore },
  Browse: { load: async () => (await import('./productSearch/Browse')).Browse },
  BrowseHub: { load: async () => (await import('./browseHub/BrowseHub')).BrowseHub, accepts: validHubParams },
  BrowseResults: {
    load: async () => (await import('./categoryResults/BrowseResults')).BrowseResults,
    ids: ['vertical', 'domain', 'category'],
    accepts: validBrowseSelection,
  },
  Listings: {
    load: async () => (await import('./listings/Listings')).Listings,
    ids: ['categoryId', 'q', 'title', 'cityId', 'presentation'],
    accepts: validListingsParams,
  },
  ProductRequests: { load: async () => (await import('./productRequests/FindIt')).FindIt },
} satisfies Partial<ConsumerScreens>;
