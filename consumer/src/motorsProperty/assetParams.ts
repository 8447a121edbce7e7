import { isRouteValue, mayHaveOneOf, needsOneOf, paramsOf } from '../navigation/params/paramRules';
import { validMotorsSection } from './motorsSection';

/** The screens that serve vehicles and property alike must be told which. */
export const needsAssetVertical = needsOneOf('vertical', 'MOTORS', 'PROPERTY');

export const mayHaveAssetVertical = mayHaveOneOf('vertical', 'MOTORS', 'PROPERTY');

export function validMarketParams(params: unknown): boolean {
  const { vertical, motorSection } = paramsOf(params);
  const isSectionKnown = motorSection === undefined || (vertical === 'MOTORS' && validMotorsSection(motorSection));
  return needsAssetVertical(params) && isSectionKnown;
}

/** The listings to compare, joined by ",". */
export function validCompareParams(params: unknown): boolean {
  const { ids } = paramsOf(params);
  return isRouteValue(ids) && ids.split(',').every(isRouteValue);
}
