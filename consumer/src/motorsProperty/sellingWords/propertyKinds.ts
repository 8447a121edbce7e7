/** Land without a building. */
export const PROPERTY_LAND: ReadonlySet<string> = new Set([
  'LAND',
  'RESIDENTIAL_PLOT',
  'AGRICULTURAL_LAND',
  'COMMERCIAL_LAND',
]);
