/*
 * Holds the words and choices a seller meets when describing a property, and picks the details
 * asked for each kind. The keys of `PROPERTY_FIELDS` are the field names, and the choices, the
 * location list and `propertyBasic` are typed by them, so a misspelt field does not compile.
 * `propertyBasic` sorts a kind by the two sets in propertyKinds.ts. `PROPERTY_LOCATION` also lets
 * propertyStages.ts tell a missing place from a missing detail.
 */
import { codeWords, lookUp } from '@marevo/ui';
import { PROPERTY_BUILDINGS, PROPERTY_LAND } from './propertyKinds';

// What a seller is asked about a property.

/** Every photo that the server's photo guide may ask for. */
export const PROPERTY_PHOTOS = {
  LAND_VIEW: 'View of the land',
  ACCESS_ROAD: 'Access road',
  BOUNDARY: 'Boundary',
  EXTERIOR: 'Outside',
  INTERIOR: 'Inside',
  SITE: 'Site',
  KITCHEN: 'Kitchen',
  BATHROOM: 'Bathroom',
  BEDROOM: 'Bedroom',
  VIEW: 'Other view',
  UTILITIES: 'Water or electricity',
  DEFECT: 'Damage or problems',
  OTHER: 'Other photo',
};

/** The question above each field, in order. */
export const PROPERTY_FIELDS = {
  district: 'District',
  town: 'Town / trading centre',
  county: 'County',
  division_subcounty: 'Division / subcounty',
  parish_ward: 'Parish / ward',
  village_locality: 'Village / locality',
  landmark: 'Nearby landmark (no contact details)',
  tenure: 'Ownership type',
  title_available: 'Ownership document available?',
  occupancy: 'Who is using the property?',
  area: 'Land size',
  area_unit: 'Land size unit',
  road_access: 'Road access',
  construction_status: 'Building status',
  commercial_use: 'Commercial use',
  building_area_sqm: 'Building size (square metres)',
  bedrooms: 'Bedrooms',
  bathrooms: 'Bathrooms',
  water: 'Water',
  electricity: 'Electricity',
  tenure_explanation: 'Explain ownership type',
  lease_expiry: 'Lease expiry (YYYY-MM-DD)',
  mortgages: 'Mortgage or outstanding loan?',
  caveats: 'Caveats or restrictions?',
  boundary_disputes: 'Boundary disputes?',
  other_encumbrances: 'Other restrictions or claims',
  known_claims: 'Known claims',
  survey_available: 'Survey available?',
  deed_plan_available: 'Deed plan available?',
  title_reference: 'Title reference (private)',
  latitude: 'Latitude (optional seller pin)',
  longitude: 'Longitude (optional seller pin)',
  seller_relationship_to_proprietor: 'Relationship to registered owner',
};

export type PropertyField = keyof typeof PROPERTY_FIELDS;

/**
 * Four fields share this one array, so changing it in place would change the choices of all four.
 */
const YES_OR_NO = ['YES', 'NO', 'UNKNOWN'];

/** The fields that are chosen and not typed, with what may be chosen. */
export const PROPERTY_CHOICES: Partial<Record<PropertyField, string[]>> = {
  area_unit: ['DECIMAL', 'ACRE', 'HECTARE', 'SQ_M', 'SQ_FT'],
  tenure: ['FREEHOLD', 'MAILO', 'LEASEHOLD', 'CUSTOMARY', 'OTHER_UNCLEAR'],
  title_available: ['YES', 'NO', 'IN_PROCESS', 'UNKNOWN'],
  occupancy: ['VACANT', 'OWNER_OCCUPIED', 'OCCUPIED_BY_OTHERS', 'LAWFUL_OCCUPANTS', 'UNKNOWN'],
  construction_status: ['COMPLETE', 'UNDER_CONSTRUCTION', 'OFF_PLAN', 'SHELL', 'NOT_APPLICABLE'],
  // The server writes the fourth choice with spaces.
  road_access: ['TARMAC', 'MURRAM', 'FOOTPATH', 'NO ROAD ACCESS', 'UNKNOWN'],
  water: YES_OR_NO,
  electricity: YES_OR_NO,
  survey_available: YES_OR_NO,
  deed_plan_available: YES_OR_NO,
};

/**
 * Codes without an entry here fall back to `codeWords`, so "OWNER_OCCUPIED" reads "owner
 * occupied".
 */
const CHOICE_TEXTS = {
  SQ_M: 'Square metres',
  SQ_FT: 'Square feet',
  DECIMAL: 'Decimals',
  ACRE: 'Acres',
  HECTARE: 'Hectares',
  OTHER_UNCLEAR: 'Other / not sure',
};

/**
 * The table comes first: "SQ_FT" gives "Square feet", while "NO ROAD ACCESS" has no entry and is
 * put into words as "no road access".
 */
export const propertyChoiceText = (value: string): string => lookUp(CHOICE_TEXTS, value) ?? codeWords(value);

/** Where a property is. The first two are always asked. */
export const PROPERTY_LOCATION: readonly PropertyField[] = [
  'district',
  'town',
  'division_subcounty',
  'parish_ward',
  'village_locality',
  'landmark',
];

/** The private papers that can be added to a property. */
export const PROPERTY_DOCUMENTS = [
  'TITLE',
  'CERTIFICATE_OF_CUSTOMARY_OWNERSHIP',
  'LEASE_AGREEMENT_HEAD_LEASE',
  'SURVEY_REPORT',
  'DEED_PLAN',
  'CONSENT',
  'AUTHORITY_LETTER',
  'POWER_OF_ATTORNEY',
  'IDENTITY',
] as const;

/** The details that every seller of this kind is asked. */
export function propertyBasic(kind: string): PropertyField[] {
  // These three lead the list of each kind. selling.test.ts cuts them off by their number to
  // compare the rest.
  const always: PropertyField[] = ['tenure', 'title_available', 'occupancy'];
  // Land returns here, so it is never asked for a building status or rooms.
  if (PROPERTY_LAND.has(kind)) return [...always, 'area', 'area_unit', 'road_access'];
  // Whatever is in neither set ends here with four fields: "ESTATE" and "DEVELOPMENT", but also a
  // kind that nobody knows.
  if (!PROPERTY_BUILDINGS.has(kind)) return [...always, 'construction_status'];
  // Only buildings get this far. "INVESTMENT_PROPERTY" is asked for bedrooms and bathrooms like a
  // house, because only "COMMERCIAL_BUILDING" is singled out.
  const rooms: PropertyField[] =
    kind === 'COMMERCIAL_BUILDING' ? ['commercial_use', 'building_area_sqm'] : ['bedrooms', 'bathrooms'];
  return [...always, 'construction_status', ...rooms];
}
