import { type AssetFilters, assetQuery, districtName, filterSummary, SORT_LABELS, searchWords } from './assetQuery';
import { positiveMotorPrice } from './facts/motorPrice';
import { VEHICLE_CHOICES, vehicleChoiceLabel } from './vehicleWords';

/** What the market of vehicles is filtered by. */
export interface MotorFilters extends AssetFilters {
  /** The earliest year made. */
  minYear?: string;
  fuel?: string;
  transmission?: string;
  importStatus?: string;
}

/** Results on a page. */
export const MOTOR_PAGE_SIZE = 20;

const isYear = (text: string) => /^\d{4}$/.test(text) && Number(text) >= 1900 && Number(text) <= 2100;

/** The query of a search. A filter that makes no sense is left out. */
export function motorQuery(filters: MotorFilters, offset?: number): string {
  const { maxPrice, sort, minYear = '', fuel = '', transmission = '', importStatus = '' } = filters;
  const asked = {
    vertical: 'MOTORS' as const,
    q: searchWords(filters.q),
    kind: filters.kind,
    max_price: positiveMotorPrice(maxPrice) ? maxPrice : '',
    district: districtName(filters.district),
    city_id: filters.cityId,
    sort: SORT_LABELS.has(sort) ? sort : '',
    min_year: isYear(minYear) ? minYear : '',
    fuel: VEHICLE_CHOICES.fuel_type.includes(fuel) ? fuel : '',
    transmission: VEHICLE_CHOICES.transmission.includes(transmission) ? transmission : '',
    import_status: VEHICLE_CHOICES.import_status.includes(importStatus) ? importStatus : '',
  };
  return assetQuery(asked, { limit: MOTOR_PAGE_SIZE, offset });
}

/** What must be put right before the filters can be used. */
export function motorFilterError({ maxPrice, minYear }: MotorFilters): string | undefined {
  if (maxPrice && !positiveMotorPrice(maxPrice)) return 'Enter a positive price in shillings.';
  if (minYear && !isYear(minYear)) return 'Enter a four-digit year between 1900 and 2100.';
}

export function motorFilterSummary(filters: MotorFilters): string[] {
  const { minYear = '', fuel, transmission, importStatus } = filters;
  const choices = [fuel, transmission, importStatus].map((value) => value && vehicleChoiceLabel(value));
  return filterSummary(filters, {
    isPrice: positiveMotorPrice,
    own: [isYear(minYear) && `${minYear} or newer`, ...choices],
  });
}

/** No filter but the words of the search. */
export const clearMotorFilters = (q: string): MotorFilters => ({ q, kind: '', maxPrice: '', district: '', sort: '' });
