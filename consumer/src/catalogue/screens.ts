import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { validBuildParams, validCategoryParams, validHealthParams } from './homeParams';

export const catalogueScreens = {
  Build: { load: async () => (await import('./build/Build')).Build, ids: ['groupId'], accepts: validBuildParams },
  Health: { load: async () => (await import('./health/Health')).Health, ids: ['groupId'], accepts: validHealthParams },
  Category: {
    load: async () => (await import('./categories/CategoryScreen')).CategoryScreen,
    ids: ['nodeId', 'channel'],
    accepts: validCategoryParams,
  },
  WantedAlerts: { load: async () => (await import('./alerts/MyAlerts')).MyAlerts },
} satisfies Partial<ConsumerScreens>;
