/** Each kind of property with its label. */
export const PROPERTY_KINDS = [
  ['LAND', 'Land'],
  ['RESIDENTIAL_PLOT', 'Residential plot'],
  ['AGRICULTURAL_LAND', 'Farm land'],
  ['COMMERCIAL_LAND', 'Commercial land'],
  ['HOUSE', 'House'],
  ['APARTMENT', 'Apartment'],
  ['COMMERCIAL_BUILDING', 'Commercial building'],
  ['DEVELOPMENT', 'Development'],
  ['ESTATE', 'Estate'],
  ['DEVELOPMENT_UNIT', 'Unit in a development'],
  ['INVESTMENT_PROPERTY', 'Investment property'],
] as const;

/** Land without a building. */
export const PROPERTY_LAND: ReadonlySet<string> = new Set([
  'LAND',
  'RESIDENTIAL_PLOT',
  'AGRICULTURAL_LAND',
  'COMMERCIAL_LAND',
]);

/** Developments and estates are neither land nor a building. */
export const PROPERTY_BUILDINGS: ReadonlySet<string> = new Set([
  'HOUSE',
  'APARTMENT',
  'COMMERCIAL_BUILDING',
  'DEVELOPMENT_UNIT',
  'INVESTMENT_PROPERTY',
]);
