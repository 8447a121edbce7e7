/*
 * Decides whether route parameters may open the browsing screens. Each check takes an unknown
 * value and answers with a boolean. A category selection must fit what its marketplace sells,
 * while the hub and the listings accept far looser parameters.
 */
import { isRecord } from '@marevo/ui/client';
import { hasOnly, isRouteValue, mayHaveId, paramsOf } from '../navigation/params/paramRules';
import { healthNavigationEnabled } from '../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../verticals/consumerVerticalContract';
import { HOME_VERTICAL_ORDER } from '../verticals/homeVerticalRows';

/** What a marketplace sells: goods of businesses, things of people, meals, or vehicles and property. */
const DOMAINS: Record<ConsumerVerticalKey, readonly string[]> = {
  SHOP: ['GOODS'],
  HEALTH: ['GOODS'],
  FARM: ['GOODS'],
  BUILD: ['GOODS'],
  MARKET: ['USED'],
  EATS: ['MEAL'],
  MOTORS: ['GOODS', 'USED', 'ASSET'],
  PROPERTY: ['ASSET'],
};

/**
 * Gives the listed key itself, or undefined for anything else, so the result can index DOMAINS.
 */
const verticalOf = (value: unknown) => HOME_VERTICAL_ORDER.find((vertical) => vertical === value);

/**
 * isRouteValue has to come first, as length can't be read from an unknown value.
 */
const isText = (value: unknown, maxLength: number) => isRouteValue(value) && value.length <= maxLength;

/** Whether the parameters name one category of a marketplace, whose offers can be shown. */
export function validBrowseSelection(params: unknown): boolean {
  const { vertical, domain, category, title } = paramsOf(params);
  const key = verticalOf(vertical);
  // MOTORS with USED passes, MOTORS with MEAL doesn't, and an unknown marketplace fails before the
  // lookup.
  const isSoldThere = key !== undefined && DOMAINS[key].some((sold) => sold === domain);
  return isSoldThere && isText(category, 160) && isText(title, 200);
}

/**
 * The hub also opens without parameters or without a marketplace, but not with an unknown one.
 */
export const validHubParams = (params: unknown): boolean =>
  params === undefined ||
  (isRecord(params) &&
    hasOnly(params, 'vertical') &&
    (params.vertical === undefined || verticalOf(params.vertical) !== undefined));

/**
 * Only the HEALTH presentation is restricted; listings with another one, or none, pass unchecked.
 */
export const validListingsParams = (params: unknown): boolean =>
  paramsOf(params).presentation !== 'HEALTH' || (healthNavigationEnabled() && mayHaveId('categoryId')(params));
