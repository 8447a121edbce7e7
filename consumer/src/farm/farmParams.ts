/*
 * Decides whether the farm home, a farm product and the farm cart may open with the parameters
 * they are given. The home and detail checks look at shape and known groups alone; the exports at
 * the end also ask whether farm navigation is on. Every check takes unknown input and refuses any
 * key it doesn't list.
 */
import { isRecord } from '@marevo/ui/client';
import { farmHomeGroup } from '../catalogue/farm/farmGroups';
import { hasOnly, isEmpty, isRouteValue } from '../navigation/params/paramRules';
import { farmNavigationEnabled } from '../verticals/activeVerticals';
import { farmSearchQuery } from './farmSearchQuery';

const MAX_CITY_LENGTH = 100;

/** A farm product, and the group and town in which it was found. */
export interface FarmDetailScope {
  listingId: string;
  groupId?: string;
  cityId?: string;
}

export function validFarmHomeParams(params: unknown): boolean {
  if (params === undefined) return true;
  if (!isRecord(params) || !hasOnly(params, 'groupId', 'q', 'cityId')) return false;
  const { groupId, q, cityId } = params;
  // A search passes only in the form that farmSearchQuery returns: "fresh  tilapia" with two
  // spaces comes back with one, so it differs and is refused.
  return isGroup(groupId) && (q === undefined || farmSearchQuery(q) === q) && (cityId === undefined || isCity(cityId));
}

export function validFarmDetailParams(params: unknown): boolean {
  if (!isRecord(params) || !hasOnly(params, 'listingId', 'groupId', 'cityId')) return false;
  const { listingId, groupId, cityId } = params;
  return validFarmListingId(listingId) && isGroup(groupId) && (cityId === undefined || validFarmDetailCity(cityId));
}

export const validFarmListingId = (id: unknown): id is string =>
  typeof id === 'string' && /^[A-Za-z0-9_-]{1,128}$/.test(id);

/**
 * Stricter than the home, which accepts "kampala " with its last space: parseFarmDetail compares
 * the town exactly with the one in the answer.
 */
export const validFarmDetailCity = (id: unknown): id is string => isCity(id) && id === id.trim();

const isGroup = (id: unknown) => id === undefined || farmHomeGroup(id) !== undefined;

const isCity = (id: unknown): id is string => isRouteValue(id) && id.length <= MAX_CITY_LENGTH;

/** If the marketplace is switched off, its home still opens, and says so. Its groups don't open. */
export const validFarmParams = (params: unknown): boolean =>
  validFarmHomeParams(params) && (isEmpty(params) || farmNavigationEnabled());

export const validFarmProductParams = (params: unknown): boolean =>
  farmNavigationEnabled() && validFarmDetailParams(params);

/**
 * Even an empty object is refused here.
 */
export const validFarmCartParams = (params: unknown): boolean => farmNavigationEnabled() && params === undefined;
