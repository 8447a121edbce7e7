import { codeWords, countOf, formatNumber, lookUp } from '@marevo/ui';
import type { AssetListingSummary, PropertyFacts, VehicleFacts } from '../../records/assets/AssetListing';
import { joined } from '../../texts/joined';
import { motorPrice } from '../facts/motorPrice';
import { propertySize } from '../propertyWords';
import { vehicleChoiceLabel, vehicleKindLabel } from '../vehicleWords';

// What the cards of vehicles and property say.

const MILEAGE_UNITS = { HOURS: 'hours', KM: 'km', MILES: 'miles' };

/** Some property has its price in another currency. */
export const assetPrice = ({ askingPrice, currency }: AssetListingSummary): string =>
  Number(askingPrice) > 0 ? motorPrice(askingPrice, currency || 'UGX') : 'Price on request';

/** Some towns have the name of their district. */
export const assetPlace = ({ town, district }: AssetListingSummary): string =>
  joined([...new Set([town, district])], ', ');

export const assetKind = ({ vertical, kind }: AssetListingSummary): string =>
  (vertical === 'MOTORS' && vehicleKindLabel(kind)) || codeWords(kind);

/** A vehicle is called by its make and model. */
export const assetHeadline = ({ vertical, title, vehicle }: AssetListingSummary): string =>
  (vertical === 'MOTORS' && joined([vehicle?.make, vehicle?.model], ' ')) || title;

export const assetFacts = ({ vertical, vehicle, property }: AssetListingSummary): string[] =>
  (vertical === 'MOTORS' ? vehicleFacts(vehicle ?? {}) : propertyFacts(property ?? {})).filter(isText);

/** The facts in the property market's own list: the size as its seller gave it, and the bedrooms. */
export function propertyTileFacts({ property }: AssetListingSummary): string[] {
  const bedrooms = property?.bedrooms;
  const rooms = bedrooms != null && countOf(bedrooms, 'bedroom');
  return [propertySize(property), rooms].filter(isText);
}

function vehicleFacts({ model_year, mileage, mileage_unit, transmission, fuel_type, import_status }: VehicleFacts) {
  const unit = mileage_unit && (lookUp(MILEAGE_UNITS, mileage_unit) ?? codeWords(mileage_unit));
  return [
    model_year && String(model_year),
    mileage != null && unit && `${formatNumber(mileage)} ${unit}`,
    choice(transmission),
    choice(fuel_type),
    import_status && import_status !== 'UNKNOWN' && vehicleChoiceLabel(import_status),
  ];
}

const choice = (value?: string | null) => value && (vehicleChoiceLabel(value) ?? codeWords(value));

const propertyFacts = ({ area_sqm, bedrooms, bathrooms, tenure }: PropertyFacts) => [
  Number(area_sqm) > 0 && `${formatNumber(Number(area_sqm), 3)} m²`,
  bedrooms && `${bedrooms} bed`,
  bathrooms && `${bathrooms} bath`,
  codeWords(tenure),
];

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
