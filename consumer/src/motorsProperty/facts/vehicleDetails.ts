/*
 * Turns the raw facts of a vehicle into pairs of label and text for its page, and names its
 * seller, its state and its grave inspection findings. Values pass through `vehicleDetailValue`,
 * except years and mileage, which have their own forms. Key and risk details keep a row for a
 * missing fact so that the buyer sees the gap, while the other details leave it out. Unknown codes
 * of sellers and states end in a cautious general text.
 */
import { lookUp } from '@marevo/ui';
import type { AssetSeller, VehicleFacts } from '../../records/assets/AssetListing';
import { inspectionReports, reportFindingCounts } from '../trust/reportFindings';
import { vehicleChoiceLabel } from '../vehicleWords';
import { factNumber, factNumberText, motorFact } from './motorFact';

// What the page of a vehicle tells of it.

export type FactPair = readonly [label: string, text: string];

/**
 * Only the lookup uses the trimmed text. Without a label the value goes on to `motorFact`, which
 * also handles booleans, numbers and blanks: true becomes "Yes" and ONE_OWNER becomes "ONE OWNER".
 */
export const vehicleDetailValue = (value: unknown): string =>
  (typeof value === 'string' && vehicleChoiceLabel(value.trim())) || motorFact(value);

/** A year is no amount: it has no comma. */
export const vehicleDetailYear = (year: unknown) => motorFact(typeof year === 'number' ? String(year) : year);

const UNITS = { KM: 'km', MILES: 'miles', HOURS: 'hours used' };

/**
 * 0 is a valid distance; a negative or unreadable one gives "Not provided" without a unit. 80000
 * with KM reads "80,000 km", and with an unknown unit "80,000 (unit not provided)", so the number
 * is never shown with a guessed unit.
 */
export function vehicleDetailMileage({ mileage, mileage_unit }: VehicleFacts): string {
  const distance = factNumber(mileage);
  if (distance === undefined || distance < 0) return motorFact(null);
  return `${factNumberText(distance)} ${lookUp(UNITS, mileage_unit?.trim() ?? '') ?? '(unit not provided)'}`;
}

export function vehicleKeyDetails(vehicle: VehicleFacts, kind: string): FactPair[] {
  // Equipment shows a gearbox or distance only if the seller gave one. For other kinds the rows
  // stay, and a missing value reads "Not provided".
  const isDriven = kind !== 'CONSTRUCTION_EQUIPMENT';
  // A row that does not apply becomes `false` in its place, which keeps the order of the others.
  // The test against null lets a mileage of 0 through.
  const pairs: (FactPair | false)[] = [
    ['Year made', vehicleDetailYear(vehicle.model_year)],
    ['Condition', vehicleDetailValue(vehicle.condition)],
    ['Where used', vehicleDetailValue(vehicle.import_status)],
    ['Fuel', vehicleDetailValue(vehicle.fuel_type)],
    (isDriven || vehicle.transmission != null) && ['Gearbox', vehicleDetailValue(vehicle.transmission)],
    (isDriven || vehicle.mileage != null) && ['Distance or hours used', vehicleDetailMileage(vehicle)],
  ];
  // The explicit comparison lets TypeScript see that only pairs remain; `filter(Boolean)` would
  // leave `false` in the type.
  return pairs.filter((pair) => pair !== false);
}

/** What a buyer should know before paying, as the seller tells it. */
export const vehicleRiskDetails = (vehicle: VehicleFacts): FactPair[] => [
  ['Logbook (seller)', vehicleDetailValue(vehicle.logbook_available)],
  ['Money still owed (seller)', vehicleDetailValue(vehicle.outstanding_finance)],
  ['Accident history', vehicleDetailValue(vehicle.accident_history)],
  ['Flood damage', vehicleDetailValue(vehicle.flood_damage)],
  ['Fire damage', vehicleDetailValue(vehicle.fire_damage)],
  ['Known defects', vehicleDetailValue(vehicle.known_defects)],
  ['Mechanical issues', vehicleDetailValue(vehicle.mechanical_issues)],
];

/**
 * The order here is the order on the page. `as const` keeps the field names as literals, so that
 * `vehicle[field]` is checked against `VehicleFacts`.
 */
const VEHICLE_OTHER_DETAILS = [
  ['Brand', 'make'],
  ['Model', 'model'],
  ['Trim', 'trim'],
  ['Registration year', 'registration_year'],
  ['Engine (cc)', 'engine_cc'],
  ['Service history', 'service_history'],
  ['Repairs', 'repairs'],
  ['Registration (masked)', 'registration_number'],
] as const;

/** The other facts of a vehicle, without those that the seller left out. */
export const vehicleOtherDetails = (vehicle: VehicleFacts): FactPair[] =>
  VEHICLE_OTHER_DETAILS.filter(([, field]) => vehicle[field] != null && vehicle[field] !== '').map(([label, field]) => [
    label,
    (field === 'registration_year' ? vehicleDetailYear : vehicleDetailValue)(vehicle[field]),
  ]);

/**
 * The channel decides which other field counts: `relationship` is read only for C2C and
 * `sellerType` only for B2C. A missing seller has no channel and so reads "Seller type not
 * confirmed".
 */
export function vehicleSellerLabel(seller: AssetSeller | null | undefined): string {
  const { channel, relationship, sellerType } = seller ?? {};
  if (channel === 'C2C') {
    if (relationship === 'OWNER') return 'Personal seller (declared owner)';
    return relationship === 'AUTHORISED_REPRESENTATIVE' ? 'Selling for someone else' : 'Personal seller';
  }
  if (channel !== 'B2C') return 'Seller type not confirmed';
  if (sellerType === 'DEALER') return 'Vehicle dealer';
  return sellerType === 'BROKER' ? 'Vehicle broker' : 'Business seller';
}

const STATES = { ACTIVE: 'For sale', UNDER_OFFER: 'Sale in progress', SOLD: 'Sold' };

/**
 * A state outside the table is not shown as a raw code, nor taken to mean that the vehicle is for
 * sale.
 */
export const vehicleListingState = (state: string): string => lookUp(STATES, state) ?? 'Availability not confirmed';

/** The grave findings of all reports together. */
export function vehicleInspectionWarnings(inspections: unknown) {
  // Each report is counted by itself and the counts are then added up from 0, so no reports at all
  // give 0 and 0.
  const counts = inspectionReports(inspections).map(({ findings }) => reportFindingCounts(findings));
  return {
    major: counts.reduce((sum, { major }) => sum + major, 0),
    critical: counts.reduce((sum, { critical }) => sum + critical, 0),
  };
}
