/*
 * Registers the farm screens for navigation, each with its loader and the check that its
 * parameters must pass.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { validFarmCartParams, validFarmParams, validFarmProductParams } from './farmParams';

export const farmScreens = {
  Farm: {
    // The import runs only when load is called, so registering a screen doesn't load its code.
    load: async () => (await import('./Farm')).Farm,
    ids: ['groupId', 'q', 'cityId'],
    accepts: validFarmParams,
  },
  FarmProductDetail: {
    load: async () => (await import('./product/FarmProductDetail')).FarmProductDetail,
    ids: ['listingId'],
    accepts: validFarmProductParams,
  },
  FarmCart: { load: async () => (await import('./cart/FarmCart')).FarmCart, accepts: validFarmCartParams },
} satisfies Partial<ConsumerScreens>;
