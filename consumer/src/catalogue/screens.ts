import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import {
  validBuildParams,
  validCategoryParams,
  validFarmCartParams,
  validFarmParams,
  validFarmProductParams,
  validHealthParams,
} from './homeParams';

export const catalogueScreens = {
  Build: { load: async () => (await import('./build/Build')).Build, ids: ['groupId'], accepts: validBuildParams },
  Health: { load: async () => (await import('./health/Health')).Health, ids: ['groupId'], accepts: validHealthParams },
  Farm: {
    load: async () => (await import('./farm/Farm')).Farm,
    ids: ['groupId', 'q', 'cityId'],
    accepts: validFarmParams,
  },
  FarmProductDetail: {
    load: async () => (await import('./farm/product/FarmProductDetail')).FarmProductDetail,
    ids: ['listingId'],
    accepts: validFarmProductParams,
  },
  FarmCart: { load: async () => (await import('./farm/cart/FarmCart')).FarmCart, accepts: validFarmCartParams },
  Category: {
    load: async () => (await import('./categories/CategoryScreen')).CategoryScreen,
    ids: ['nodeId', 'channel'],
    accepts: validCategoryParams,
  },
  WantedAlerts: { load: async () => (await import('./alerts/MyAlerts')).MyAlerts },
} satisfies Partial<ConsumerScreens>;
