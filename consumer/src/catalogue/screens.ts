/*
 * Ties each catalogue screen to a lazy import and, where it takes params, to the ids it may carry
 * and a check of them. The checks ask whether a marketplace is switched on at each call, so the
 * answer isn't frozen when this module loads.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { hasOnly, isEmpty, mayHaveId, needsId, needsOneOf, paramsOf } from '../navigation/params/paramRules';
import { buildNavigationEnabled, healthNavigationEnabled } from '../verticals/activeVerticals';

// The home of a marketplace that is switched off still opens, and says so. Its groups don't.

const hasGroup = mayHaveId('groupId');

/**
 * With Build off, empty params still pass and a `groupId` is refused; with it on, the `groupId`
 * still has to pass `hasGroup`.
 */
const validBuildParams = (params: unknown): boolean =>
  (isEmpty(params) || buildNavigationEnabled()) && hasGroup(params);

const validHealthParams = (params: unknown): boolean =>
  (isEmpty(params) || healthNavigationEnabled()) && hasOnly(paramsOf(params), 'groupId') && hasGroup(params);

/**
 * Both are required: a `nodeId` without a channel does not open the screen.
 */
const validCategoryParams = (params: unknown): boolean =>
  needsId('nodeId')(params) && needsOneOf('channel', 'B2C', 'C2C')(params);

export const catalogueScreens = {
  Build: { load: async () => (await import('./build/Build')).Build, ids: ['groupId'], accepts: validBuildParams },
  Health: { load: async () => (await import('./health/Health')).Health, ids: ['groupId'], accepts: validHealthParams },
  Category: {
    load: async () => (await import('./categories/CategoryScreen')).CategoryScreen,
    ids: ['nodeId', 'channel', 'cityId', 'condition', 'maxPrice'],
    accepts: validCategoryParams,
  },
  WantedAlerts: { load: async () => (await import('./alerts/WantedAlerts')).MyAlerts },
} satisfies Partial<ConsumerScreens>;
