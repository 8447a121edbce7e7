import { codeText, lookUp, placeText } from '@marevo/ui';
import type { AssetListingSummary, PropertyFacts } from '../../records/assets/AssetListing';
import { validPropertyBudget } from '../propertyFilters';
import { propertySize } from '../propertyWords';
import { PROPERTY_LAND } from '../sellingWords/propertyKinds';
import { factNumber, motorFact } from './motorFact';

/** From the smallest place to the largest, each named once. */
export function propertyLocation({ town, district, property }: AssetListingSummary): string {
  const { village_locality, parish_ward } = property ?? {};
  const places = [village_locality, parish_ward, town ?? property?.town, district ?? property?.district];
  return placeText(...places) || 'Location not provided';
}

/** Where the seller put the property on the map, if it is a place on earth. */
export function propertyMapPoint(property: PropertyFacts): { latitude: number; longitude: number } | null {
  const [latitude = 91, longitude = 181] = [factNumber(property.latitude), factNumber(property.longitude)];
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : null;
}

/** Puts a seller's choice, which comes in capitals, in plain words. `motorFact` leaves what they typed as it is. */
export const propertyFact = (value: unknown): string =>
  typeof value === 'string' && /^[A-Z][A-Z_ ]+$/.test(value) ? codeText(value) : motorFact(value);

/** The facts of a property, each with its label. Bare land has no rooms to tell of. */
export function propertyFacts(property: PropertyFacts, kind: string): [label: string, text: string][] {
  const { bedrooms, bathrooms } = property;
  const hasRooms = !PROPERTY_LAND.has(kind) || bedrooms != null || bathrooms != null;
  return [
    ['Property type', propertyFact(kind)],
    ['Land size', propertySize(property) ?? motorFact(null)],
    ['Land ownership type', propertyFact(property.tenure)],
    ['Title available (seller)', propertyFact(property.title_available)],
    ['Road access', propertyFact(property.road_access)],
    ...(hasRooms
      ? ([
          ['Bedrooms', motorFact(bedrooms)],
          ['Bathrooms', motorFact(bathrooms)],
        ] as [string, string][])
      : []),
  ];
}

/** Whether an amount in whole shillings can be offered. */
export const validPropertyOffer = (amount: string): boolean => amount !== '' && validPropertyBudget(amount);

const CHECK_STATUS = {
  PASSED: 'Pass recorded',
  FAILED: 'Failed check recorded',
  EXPIRED: 'Expired',
  PENDING: 'Under review',
  SUBMITTED: 'Evidence submitted',
  NOT_CHECKED: 'Not checked',
};

export const propertyCheckStatus = (status?: string | null): string =>
  lookUp(CHECK_STATUS, status ?? 'NOT_CHECKED') ?? motorFact(status);
