import { hasOnly, isEmpty, mayHaveId, needsId, needsOneOf, paramsOf } from '../navigation/params/paramRules';
import { buildNavigationEnabled, farmNavigationEnabled, healthNavigationEnabled } from '../verticals/activeVerticals';
import { validFarmDetailParams, validFarmHomeParams } from './farm/farmParams';

// The home of a marketplace that is switched off still opens, and says so. Its groups don't.

const hasGroup = mayHaveId('groupId');

export const validBuildParams = (params: unknown): boolean =>
  (isEmpty(params) || buildNavigationEnabled()) && hasGroup(params);

export const validHealthParams = (params: unknown): boolean =>
  (isEmpty(params) || healthNavigationEnabled()) && hasOnly(paramsOf(params), 'groupId') && hasGroup(params);

export const validFarmParams = (params: unknown): boolean =>
  validFarmHomeParams(params) && (isEmpty(params) || farmNavigationEnabled());

export const validFarmProductParams = (params: unknown): boolean =>
  farmNavigationEnabled() && validFarmDetailParams(params);

export const validFarmCartParams = (params: unknown): boolean => farmNavigationEnabled() && params === undefined;

export const validCategoryParams = (params: unknown): boolean =>
  needsId('nodeId')(params) && needsOneOf('channel', 'B2C', 'C2C')(params);
