import type { AssistedCommerceProps } from '@marevo/ui';
import type { ComponentType } from 'react';
import type { AssistedOverlay } from './AssistedOverlay';

/**
 * What serves a customer. Both feature sets are one script, loaded together: were they two, all that they share would
 * move to the first script of the app. Each still runs only when it is first used.
 */
export const featureSets: Record<AssistedOverlay['mode'], () => Promise<ComponentType<AssistedCommerceProps>>> = {
  consumer: async () => (await import('@marevo/consumer')).ConsumerCommerce,
  wholesale: async () => (await import('@marevo/merchants')).WholesaleCommerce,
};
