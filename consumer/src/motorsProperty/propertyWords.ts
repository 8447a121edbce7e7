/*
 * Holds the fixed choices and wording for property: the groups people browse, the ownership types
 * they filter by, and the text for a size. A group's kinds form one comma-separated string, so a
 * single label can cover several kinds of property. A size goes through a unit lookup and then a
 * formatter, with square metres as the fallback.
 */
import { formatNumber, lookUp } from '@marevo/ui';
import type { PropertyFacts } from '../records/assets/AssetListing';
import type { AssetGroup } from './AssetGroup';

/** In the order in which people see them. */
export const PROPERTY_GROUPS: AssetGroup[] = [
  { label: 'Plots & land', kinds: 'LAND,RESIDENTIAL_PLOT', icon: 'map', photoId: 'property--land-and-plots' },
  {
    label: 'Farm land',
    kinds: 'AGRICULTURAL_LAND',
    icon: 'category-agro',
    photoId: 'land-and-plots--agricultural-land',
  },
  { label: 'Houses', kinds: 'HOUSE', icon: 'home', photoId: 'houses-and-apartments-for-sale--houses-for-sale' },
  {
    label: 'Apartments',
    kinds: 'APARTMENT',
    icon: 'building',
    photoId: 'houses-and-apartments-for-sale--apartments-for-sale',
  },
  {
    label: 'Business property',
    kinds: 'COMMERCIAL_LAND,COMMERCIAL_BUILDING',
    icon: 'store',
    photoId: 'property--commercial-property',
  },
  {
    label: 'Estates & developments',
    kinds: 'DEVELOPMENT,ESTATE,DEVELOPMENT_UNIT,INVESTMENT_PROPERTY',
    icon: 'layers',
    photoId: 'property-discovery-estates-developments',
  },
];

/** How land is owned, as the market filters by it. */
export const TENURE_CHOICES = [
  ['', 'Any ownership type'],
  ['FREEHOLD', 'Freehold'],
  ['MAILO', 'Mailo'],
  ['LEASEHOLD', 'Leasehold'],
  ['CUSTOMARY', 'Customary'],
] as const;

const AREA_UNITS = { ACRE: 'acres', DECIMAL: 'decimals', HECTARE: 'hectares', SQ_M: 'm²', SQ_FT: 'ft²' };

/**
 * Number(null) is 0 and Number(undefined) is NaN, so a missing size, zero and unreadable text all
 * give undefined rather than something like "0 acres".
 */
const sizeText = (size: number | string | null | undefined, decimals: number, unit: string) =>
  Number.isFinite(Number(size)) && Number(size) > 0 ? `${formatNumber(Number(size), decimals)} ${unit}` : undefined;

/** The size as its seller gave it, else in square metres. */
export function propertySize(facts?: PropertyFacts | null): string | undefined {
  // An unknown unit or an unusable area falls through to the second attempt: area 0 in ACRE with
  // area_sqm 450 is shown in m², and with neither usable the result is undefined.
  const unit = lookUp(AREA_UNITS, facts?.area_unit ?? '');
  return (unit && sizeText(facts?.area, 3, unit)) || sizeText(facts?.area_sqm, 2, 'm²');
}
