/*
 * Decides whether unknown route parameters may open the Farm home or a product's page. Both refuse
 * parameters they don't know, then check each value.
 */
import { isRouteValue } from '../../navigation/params/isRouteValue';
import { hasOnly, isRecord } from '../../navigation/params/paramRules';
import { FARM_GROUP_IDS } from './farmGroups';
import { farmSearchQuery } from './farmSearchQuery';

const MAX_CITY_LENGTH = 100;

export function validFarmHomeParams(params: unknown): boolean {
  // The home opens without parameters; a product's page can't, as it needs a listing id.
  if (params === undefined) return true;
  if (!isRecord(params) || !hasOnly(params, 'groupId', 'q', 'cityId')) return false;
  const { groupId, q, cityId } = params;
  // A search must already be in the form that farmSearchQuery returns; one that it would change is
  // refused.
  return isGroup(groupId) && (q === undefined || farmSearchQuery(q) === q) && (cityId === undefined || isCity(cityId));
}

export function validFarmDetailParams(params: unknown): boolean {
  if (!isRecord(params) || !hasOnly(params, 'listingId', 'groupId', 'cityId')) return false;
  const { listingId, groupId, cityId } = params;
  // Stricter than the home: spaces around the city are refused here.
  return isListingId(listingId) && isGroup(groupId) && (cityId === undefined || (isCity(cityId) && isTrimmed(cityId)));
}

const isGroup = (id: unknown) => id === undefined || FARM_GROUP_IDS.some((group) => group === id);

const isListingId = (id: unknown) => typeof id === 'string' && /^[A-Za-z0-9_-]{1,128}$/.test(id);

const isCity = (id: unknown): id is string => isRouteValue(id) && id.length <= MAX_CITY_LENGTH;

const isTrimmed = (text: string) => text === text.trim();
