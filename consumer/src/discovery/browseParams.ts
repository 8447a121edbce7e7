import { hasOnly, isRecord, mayHaveId, paramsOf } from '../navigation/params/paramRules';
import { HOME_VERTICAL_ORDER, healthNavigationEnabled } from '../navigation/verticalStub';

/** What a marketplace sells: goods of businesses, things of people, meals, or vehicles and property. */
const DOMAINS: Record<string, readonly string[]> = {
  SHOP: ['GOODS'],
  HEALTH: ['GOODS'],
  FARM: ['GOODS'],
  BUILD: ['GOODS'],
  MARKET: ['USED'],
  EATS: ['MEAL'],
  MOTORS: ['GOODS', 'USED', 'ASSET'],
  PROPERTY: ['ASSET'],
};

const isVertical = (value: unknown) => HOME_VERTICAL_ORDER.some((vertical) => vertical === value);

const isText = (value: unknown, maxLength: number) =>
  typeof value === 'string' && value.trim() !== '' && value.length <= maxLength;

/** One category of a marketplace, whose offers are shown. */
export function validBrowseSelection(params: unknown): boolean {
  const { vertical, domain, category, title } = paramsOf(params);
  const sold = isVertical(vertical) ? DOMAINS[String(vertical)] : undefined;
  return Boolean(sold?.some((one) => one === domain)) && isText(category, 160) && isText(title, 200);
}

export const validHubParams = (params: unknown): boolean =>
  params === undefined ||
  (isRecord(params) && hasOnly(params, 'vertical') && (params.vertical === undefined || isVertical(params.vertical)));

export const validListingsParams = (params: unknown): boolean =>
  paramsOf(params).presentation !== 'HEALTH' || (healthNavigationEnabled() && mayHaveId('categoryId')(params));
