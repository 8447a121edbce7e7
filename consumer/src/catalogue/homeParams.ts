import { hasOnly, isEmpty, mayHaveId, needsId, needsOneOf, paramsOf } from '../navigation/params/paramRules';
import { buildNavigationEnabled, healthNavigationEnabled } from '../verticals/activeVerticals';

// The home of a marketplace that is switched off still opens, and says so. Its groups don't.

const hasGroup = mayHaveId('groupId');

export const validBuildParams = (params: unknown): boolean =>
  (isEmpty(params) || buildNavigationEnabled()) && hasGroup(params);

export const validHealthParams = (params: unknown): boolean =>
  (isEmpty(params) || healthNavigationEnabled()) && hasOnly(paramsOf(params), 'groupId') && hasGroup(params);

export const validCategoryParams = (params: unknown): boolean =>
  needsId('nodeId')(params) && needsOneOf('channel', 'B2C', 'C2C')(params);
