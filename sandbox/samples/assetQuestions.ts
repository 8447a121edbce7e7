/*
 * Tells which facts and photos a listing needs, depending on its vertical and kind. The groups of
 * field names are joined into one list of required facts, and the photo guide sorts land, building
 * sites and finished buildings by the same tests. The number ranges are kept here as data; nothing
 * in these functions checks a value against them.
 */
import type { AssetListing } from '../records/assetListing';

// What a seller tells of a vehicle or property.

export const KINDS = {
  MOTORS: [
    'CAR',
    'SUV',
    'MOTORCYCLE',
    'TRICYCLE',
    'PICKUP',
    'VAN',
    'TRUCK',
    'BUS',
    'CONSTRUCTION_EQUIPMENT',
    'OTHER_VEHICLE',
  ],
  PROPERTY: [
    'LAND',
    'RESIDENTIAL_PLOT',
    'AGRICULTURAL_LAND',
    'COMMERCIAL_LAND',
    'HOUSE',
    'APARTMENT',
    'COMMERCIAL_BUILDING',
    'DEVELOPMENT',
    'ESTATE',
    'DEVELOPMENT_UNIT',
    'INVESTMENT_PROPERTY',
  ],
};

/** The facts that are numbers, with the least and the most. */
export const NUMBERS: Record<string, [least: number, most: number]> = {
  model_year: [1900, 2100],
  registration_year: [1900, 2100],
  mileage: [0, 5_000_000],
  engine_cc: [1, 100_000],
  bedrooms: [0, 1000],
  bathrooms: [0, 1000],
  area: [0, 10_000_000],
  building_area_sqm: [0, 10_000_000],
  latitude: [-90, 90],
  longitude: [-180, 180],
};

/**
 * Left out for construction equipment.
 */
const ON_ROADS = ['transmission', 'mileage', 'mileage_unit'];
const VEHICLE = ['make', 'model', 'model_year', 'condition', 'fuel_type', 'import_status'];
const PAPERS = ['logbook_available', 'outstanding_finance'];
const PLACE = ['district', 'town'];

/**
 * The ending covers LAND, AGRICULTURAL_LAND and COMMERCIAL_LAND; a residential plot has to be
 * named.
 */
const isLand = (kind: string) => kind.endsWith('LAND') || kind === 'RESIDENTIAL_PLOT';

function propertyDetails(kind: string): string[] {
  if (isLand(kind)) return ['area', 'area_unit', 'road_access'];
  if (kind === 'DEVELOPMENT' || kind === 'ESTATE') return ['construction_status'];
  // Kinds that are not land, a site or a commercial building are asked for bedrooms and bathrooms.
  const rooms = kind === 'COMMERCIAL_BUILDING' ? ['commercial_use', 'building_area_sqm'] : ['bedrooms', 'bathrooms'];
  return ['construction_status', ...rooms];
}

/** What must be known before a listing goes on sale. */
export function requiredFacts({ vertical, kind }: AssetListing): string[] {
  // A car needs 6 + 3 + 2 = 11 facts, construction equipment 8.
  if (vertical === 'MOTORS') return [...VEHICLE, ...(kind === 'CONSTRUCTION_EQUIPMENT' ? [] : ON_ROADS), ...PAPERS];
  // A house needs 3 + 3 + 2 = 8 facts.
  return ['tenure', 'title_available', 'occupancy', ...propertyDetails(kind), ...PLACE];
}

/** The photos to ask for of a property. */
export function photoGuide({ kind }: AssetListing) {
  // Optional for each kind of property, at the end of the list.
  const more = ['VIEW', 'UTILITIES', 'DEFECT', 'OTHER'];
  if (isLand(kind)) return { required: ['LAND_VIEW', 'ACCESS_ROAD'], optional: ['BOUNDARY', ...more] };
  if (kind === 'DEVELOPMENT' || kind === 'ESTATE') return { required: ['SITE'], optional: ['ACCESS_ROAD', ...more] };
  return { required: ['EXTERIOR', 'INTERIOR'], optional: ['KITCHEN', 'BATHROOM', 'BEDROOM', 'ACCESS_ROAD', ...more] };
}
