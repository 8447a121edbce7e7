import { lookUp } from '@marevo/ui';

/** Each kind of vehicle with its label. */
export const VEHICLE_TYPES = [
  ['CAR', 'Car'],
  ['SUV', 'SUV / 4x4'],
  ['MOTORCYCLE', 'Motorcycle'],
  ['TRICYCLE', 'Three-wheeler'],
  ['PICKUP', 'Pickup'],
  ['VAN', 'Van'],
  ['TRUCK', 'Truck'],
  ['BUS', 'Bus'],
  ['CONSTRUCTION_EQUIPMENT', 'Heavy equipment'],
  ['OTHER_VEHICLE', 'Other vehicle'],
] as const;

export type NewVehicleKind = (typeof VEHICLE_TYPES)[number][0];

/** What a new listing may be. */
export const NEW_VEHICLE_KINDS: readonly NewVehicleKind[] = VEHICLE_TYPES.map(([kind]) => kind);

/** Older listings have it; a new one can't. */
export const LEGACY_VEHICLE_KIND = 'COMMERCIAL_VEHICLE';

/** @public */
export const READ_VEHICLE_KINDS = [...NEW_VEHICLE_KINDS, LEGACY_VEHICLE_KIND] as const;

export function vehicleKindLabel(kind: string): string | undefined {
  if (kind === LEGACY_VEHICLE_KIND) return 'Commercial vehicle (older listing)';
  return VEHICLE_TYPES.find(([one]) => one === kind)?.[1];
}

/** The kind that somebody meant for a new listing, if it is one. */
export function vehicleKindForCreation(value: unknown): NewVehicleKind | undefined {
  const word = typeof value === 'string' ? value.trim().toUpperCase() : '';
  const kind = word === 'BODA' || word === 'BODA_BODA' ? 'MOTORCYCLE' : word;
  return NEW_VEHICLE_KINDS.find((one) => one === kind);
}

/** The question that stands above each field of a listing. */
export const VEHICLE_FIELD_LABELS = {
  make: 'Brand',
  model: 'Model',
  model_year: 'Year made',
  condition: 'Condition',
  fuel_type: 'Fuel',
  transmission: 'Gearbox',
  import_status: 'Where was it used?',
  mileage: 'Distance travelled or hours used',
  mileage_unit: 'Distance or time unit',
  logbook_available: 'Do you have a logbook?',
  outstanding_finance: 'Is money still owed on it?',
} as const;

export type VehicleField = keyof typeof VEHICLE_FIELD_LABELS;

/** The fields that are chosen and not typed, with what may be chosen. */
export const VEHICLE_CHOICES = {
  condition: ['NEW', 'EXCELLENT', 'GOOD', 'FAIR', 'NEEDS_REPAIR', 'NOT_RUNNING'],
  fuel_type: ['PETROL', 'DIESEL', 'HYBRID', 'ELECTRIC', 'LPG', 'OTHER'],
  transmission: ['MANUAL', 'AUTOMATIC', 'CVT', 'SEMI_AUTOMATIC', 'OTHER'],
  import_status: ['NEW', 'LOCAL_USED', 'FOREIGN_USED', 'UNKNOWN'],
  mileage_unit: ['KM', 'MILES', 'HOURS'],
  logbook_available: ['YES', 'NO', 'UNKNOWN'],
  outstanding_finance: ['YES', 'NO', 'UNKNOWN'],
} satisfies Partial<Record<VehicleField, string[]>>;

const CHOICE_LABELS = {
  NEW: 'New',
  EXCELLENT: 'Excellent',
  GOOD: 'Good',
  FAIR: 'Fair',
  NEEDS_REPAIR: 'Needs repair',
  NOT_RUNNING: 'Not running',
  PETROL: 'Petrol',
  DIESEL: 'Diesel',
  HYBRID: 'Hybrid',
  ELECTRIC: 'Electric',
  LPG: 'Gas (LPG)',
  OTHER: 'Other',
  MANUAL: 'Manual',
  AUTOMATIC: 'Automatic',
  CVT: 'Automatic (CVT)',
  SEMI_AUTOMATIC: 'Semi-automatic',
  LOCAL_USED: 'Used in Uganda',
  FOREIGN_USED: 'Used abroad',
  UNKNOWN: 'Not sure',
  KM: 'Kilometres',
  MILES: 'Miles',
  HOURS: 'Hours used',
  YES: 'Yes',
  NO: 'No',
};

/** A value reads the same in every field. */
export const vehicleChoiceLabel = (value: string): string | undefined => lookUp(CHOICE_LABELS, value);

/** What a listing of this kind must tell, in the order in which it is asked. */
export function vehicleRequiredFields(kind: string): VehicleField[] {
  const isDriven = kind !== 'CONSTRUCTION_EQUIPMENT';
  return [
    'make',
    'model',
    'model_year',
    'condition',
    'fuel_type',
    ...(isDriven ? (['transmission'] as const) : []),
    'import_status',
    ...(isDriven ? (['mileage', 'mileage_unit'] as const) : []),
    'logbook_available',
    'outstanding_finance',
  ];
}
