import { codeWords } from '@marevo/ui';
import { VEHICLE_CHOICES, vehicleChoiceLabel } from '../vehicleWords';

// What a seller is asked about a vehicle. The kinds stand in `VEHICLE_TYPES`.

/** The photos of a vehicle, in the order in which they are asked for. */
export const MOTOR_PHOTOS = {
  FRONT: 'Front',
  REAR: 'Back',
  LEFT: 'Left side',
  RIGHT: 'Right side',
  DASHBOARD_ODOMETER: 'Mileage display',
  FRONT_SEATS: 'Front seats',
  REAR_SEATS: 'Back seats',
  ENGINE_BAY: 'Engine',
  TYRES: 'Tyres',
  BOOT: 'Boot',
  DEFECT: 'Damage or defects',
};

/** The question above each field, in order. */
export const MOTOR_FIELDS = {
  make: 'Vehicle brand',
  model: 'Model',
  model_year: 'Year made',
  condition: 'Condition',
  fuel_type: 'Fuel',
  transmission: 'Gearbox',
  import_status: 'Where was it used?',
  mileage: 'Number on the mileage display',
  mileage_unit: 'What does the display measure?',
  logbook_available: 'Do you have the logbook?',
  outstanding_finance: 'Is money still owed on it?',
  trim: 'Trim',
  registration_year: 'Year registered',
  engine_cc: 'Engine size (cc)',
  colour: 'Colour',
  service_history: 'Service history',
  accident_history: 'Has it had an accident?',
  flood_damage: 'Flood damage?',
  fire_damage: 'Fire damage?',
  known_defects: 'Any damage or faults?',
  mechanical_issues: 'Mechanical problems',
  repairs: 'Repairs',
  registration_number: 'Registration number (masked to buyers)',
  vin: 'Chassis / VIN (masked to buyers)',
};

export type MotorField = keyof typeof MOTOR_FIELDS;

/** The fields that are chosen and not typed, with what may be chosen. */
export const MOTOR_CHOICES: Partial<Record<MotorField, string[]>> = {
  ...VEHICLE_CHOICES,
  service_history: ['FULL', 'PARTIAL', 'NONE', 'UNKNOWN'],
  flood_damage: ['YES', 'NO', 'UNKNOWN'],
  fire_damage: ['YES', 'NO', 'UNKNOWN'],
};

export const motorChoiceText = (value: string): string => vehicleChoiceLabel(value) ?? codeWords(value);
