import { type AssetFilters, assetQuery, districtName, filterSummary, searchWords } from './assetQuery';
import { TENURE_CHOICES } from './propertyWords';

/** What the market of property is filtered by. */
export interface PropertyFilters extends AssetFilters {
  /** A value of `TENURE_CHOICES`. */
  tenure: string;
}

/** Results on a page. */
export const PROPERTY_PAGE_SIZE = 20;

/** Whether a budget is empty, or a price in whole shillings. */
export const validPropertyBudget = (budget: string): boolean =>
  budget === '' || (/^\d{1,15}$/.test(budget) && Number(budget) > 0);

/** The query of a search. The budget is checked before, with `validPropertyBudget`. */
export function propertyQuery({ q, kind, maxPrice, district, cityId, tenure, sort }: PropertyFilters, offset?: number) {
  const asked = {
    vertical: 'PROPERTY' as const,
    q: searchWords(q),
    kind,
    max_price: maxPrice,
    district: districtName(district),
    city_id: cityId,
    tenure,
    sort,
  };
  return assetQuery(asked, { limit: PROPERTY_PAGE_SIZE, offset });
}

export function propertyFilterSummary(filters: PropertyFilters): string[] {
  const tenure = TENURE_CHOICES.find(([value]) => value !== '' && value === filters.tenure)?.[1];
  return filterSummary(filters, { isPrice: validPropertyBudget, own: [tenure] });
}
