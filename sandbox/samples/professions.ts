/*
 * Holds the table of professions for each vertical, with the texts, services and papers that
 * belong to them. The table is written as compact rows of strings, which professions() turns into
 * full records once, when the module loads. professionOf() then searches the finished table by
 * vertical and code. Because the rows are converted during loading, REPORTING and professions()
 * have to stand above PROFESSIONS; below it, they would be read before they have a value.
 */
import type { AssetVertical } from '../records/assetListing';

/**
 * The finished record that readers of the table get. The lists are real arrays here, although the
 * rows write them as single strings.
 */
interface Profession {
  /**
   * Unique within its vertical, and the key by which professionOf() finds the record.
   */
  code: string;
  label: string;
  /**
   * Written out in each row, not formed from the label.
   */
  plural: string;
  specialisations: string[];
  services: string[];
  /** What the professional does for a buyer, and why it helps. */
  action: string;
  reason: string;
  /** The papers that Marevo asks for besides proof of identity. */
  evidence: string[];
  /** The work ends in a report that the listing shows. */
  reports: boolean;
}

/**
 * The order of the columns is the only thing that tells them apart. They are all strings, so the
 * type checker does not notice two that are swapped. Evidence is the one column that may be
 * missing, and so it must stay last.
 */
type Row = [
  code: string,
  label: string,
  plural: string,
  action: string,
  reason: string,
  specialisations: string,
  services: string,
  evidence?: string,
];

/**
 * Codes whose record gets reports: true. A new profession that ends in a report has to be added
 * here, as its row has no column for it.
 */
const REPORTING = ['VEHICLE_INSPECTOR', 'LAND_SURVEYOR', 'PROPERTY_INSPECTOR'];

/**
 * Specialisations are codes without spaces, so a space parts them: "LOW_LOADER TOWING" gives two.
 * Names of services contain spaces, so a comma with a space parts those: "Boundary opening, Deed
 * plan" gives two. Evidence is not split and becomes a list of one, or an empty list when the row
 * has none, as for MECHANIC.
 */
const professions = (rows: Row[]): Profession[] =>
  rows.map(([code, label, plural, action, reason, specialisations, services, evidence = '']) => ({
    code,
    label,
    plural,
    action,
    reason,
    specialisations: specialisations.split(' '),
    services: services.split(', '),
    evidence: evidence ? [evidence] : [],
    reports: REPORTING.includes(code),
  }));

/** Who can help with what. */
export const PROFESSIONS: Record<AssetVertical, Profession[]> = {
  MOTORS: professions([
    [
      'VEHICLE_INSPECTOR',
      'Vehicle inspector',
      'Vehicle inspectors',
      'Check a vehicle',
      'Finds faults that a test drive does not show',
      'SALOON_CARS FOUR_WHEEL_DRIVE TRUCKS MOTORCYCLES',
      'Inspection before buying, Engine check',
      'QUALIFICATION',
    ],
    [
      'MECHANIC',
      'Mechanic',
      'Mechanics',
      'Repair a vehicle',
      'Puts right what is known to be broken',
      'ENGINES GEARBOXES BRAKES AIR_CONDITIONING',
      'Service, Brake repair, Gearbox repair',
    ],
    [
      'VEHICLE_VALUER',
      'Vehicle valuer',
      'Vehicle valuers',
      'Know its value',
      'Tells whether the price is fair',
      'CARS COMMERCIAL_VEHICLES',
      'Valuation report',
      'LICENCE',
    ],
    [
      'VEHICLE_TRANSPORTER',
      'Vehicle transporter',
      'Vehicle transporters',
      'Move a vehicle',
      'Brings it to you',
      'LOW_LOADER TOWING',
      'Transport within Uganda',
      'INSURANCE',
    ],
    [
      'MOTOR_INSURER',
      'Motor insurer',
      'Motor insurers',
      'Insure a vehicle',
      'You may not drive without',
      'THIRD_PARTY COMPREHENSIVE',
      'Insurance quote',
      'LICENCE',
    ],
  ]),
  PROPERTY: professions([
    [
      'LAND_SURVEYOR',
      'Land surveyor',
      'Land surveyors',
      'Open the boundaries',
      'Shows what you would really buy',
      'BOUNDARY_OPENING SUBDIVISION TOPOGRAPHY',
      'Boundary opening, Deed plan',
      'LICENCE',
    ],
    [
      'PROPERTY_LAWYER',
      'Property lawyer',
      'Property lawyers',
      'Check the papers',
      'Finds claims on the property',
      'CONVEYANCING LAND_DISPUTES',
      'Title search, Sale agreement',
      'LICENCE',
    ],
    [
      'PROPERTY_INSPECTOR',
      'Building inspector',
      'Building inspectors',
      'Check a building',
      'Finds damage before you pay',
      'HOUSES COMMERCIAL_BUILDINGS',
      'Building inspection',
      'QUALIFICATION',
    ],
    [
      'PROPERTY_VALUER',
      'Property valuer',
      'Property valuers',
      'Value the property',
      'Tells whether the price is fair',
      'LAND HOUSES',
      'Valuation report',
      'LICENCE',
    ],
    [
      'CIVIL_STRUCTURAL_ENGINEER',
      'Structural engineer',
      'Structural engineers',
      'Check the structure',
      'Tells whether the building is safe',
      'CONCRETE ROOFS',
      'Structural report',
      'LICENCE',
    ],
  ]),
};

/**
 * Looks in one vertical only: MECHANIC is found under MOTORS and gives undefined under PROPERTY.
 * The result is the record in the shared table, not a copy, so a change to it would show in later
 * lookups.
 */
export const professionOf = (vertical: AssetVertical, code: string): Profession | undefined =>
  PROFESSIONS[vertical].find((one) => one.code === code);
