/*
 * Builds the sample property listings from compact rows. For each row, sampleProperty() splits the
 * place into town and district, picks seller and photos by the row's position, lays the row's
 * facts over common defaults and applies the matching entry of SPECIAL last. The position also
 * decides some facts and shifts the map point. The order of ROWS is therefore part of the data: a
 * row put in the middle changes the listings after it, so new rows belong at the end.
 */
import { type AssetCheck, type AssetFacts, type AssetListing, assetListing } from '../records/assetListing';
import { IVAN, LAKESIDE, PROSSY } from './assetPeople';
import { assetPhotos } from './assetPhotos';
import { pointOf } from './mapPlaces';

/**
 * Dealt out in turn by position: rows 0, 3 and 6 get the first seller, rows 1, 4 and 7 the second.
 */
const SELLERS = [LAKESIDE, IVAN, PROSSY];

/**
 * The price is in millions, or null where no price is given. The place is "town, district", or one
 * name that serves as both.
 */
type Row = [id: string, kind: string, title: string, millions: number | null, place: string, facts: AssetFacts];

/**
 * The unit goes with the number, since the rows mix DECIMAL, SQ_M, ACRE and HECTARE; areas cannot
 * be compared without converting them.
 */
const land = (area: number, area_unit: string, tenure: string, road_access = 'MURRAM'): AssetFacts => ({
  area,
  area_unit,
  tenure,
  road_access,
});

/**
 * Facts of a finished, lived-in home. A row that differs spreads the result and overrides one key,
 * as house-gulu does with electricity: 'NO'.
 */
const home = (bedrooms: number, bathrooms: number, tenure = 'MAILO'): AssetFacts => ({
  bedrooms,
  bathrooms,
  tenure,
  road_access: 'TARMAC',
  construction_status: 'COMPLETE',
  occupancy: 'OWNER_OCCUPIED',
  water: 'YES',
  electricity: 'YES',
});

/**
 * Positions count from 0 and are the keys of SPECIAL, so house-ntinda is 0 and flat-kabalagala is
 * 11.
 */
const ROWS: Row[] = [
  ['house-ntinda', 'HOUSE', 'House with three bedrooms in Ntinda', 310, 'Ntinda, Kampala', home(3, 2)],
  ['plot-mukono', 'LAND', 'Plot of land near Mukono town', 45, 'Mukono', land(25, 'DECIMAL', 'FREEHOLD')],
  ['plot-entebbe', 'RESIDENTIAL_PLOT', 'Plot with a lake view', 95, 'Entebbe, Wakiso', land(15, 'DECIMAL', 'MAILO')],
  ['plot-gulu', 'RESIDENTIAL_PLOT', 'Two plots side by side in Pece', 18, 'Gulu', land(100, 'SQ_M', 'LEASEHOLD')],
  [
    'farm-masindi',
    'AGRICULTURAL_LAND',
    'Farm land for maize',
    160,
    'Masindi',
    land(40, 'ACRE', 'CUSTOMARY', 'FOOTPATH'),
  ],
  ['farm-lira', 'AGRICULTURAL_LAND', 'Land with a well near Lira', 30, 'Lira', land(5, 'ACRE', 'CUSTOMARY')],
  [
    'corner-jinja',
    'COMMERCIAL_LAND',
    'Corner plot on Main Street',
    420,
    'Jinja',
    land(0.2, 'HECTARE', 'FREEHOLD', 'TARMAC'),
  ],
  ['house-mbarara', 'HOUSE', 'New house with a garden', 185, 'Mbarara', home(4, 3, 'FREEHOLD')],
  ['house-mbale', 'HOUSE', 'Small house with two rooms to let', 62, 'Mbale', home(2, 1, 'LEASEHOLD')],
  ['house-gulu', 'HOUSE', 'House that needs a new roof', 28, 'Gulu', { ...home(3, 1, 'CUSTOMARY'), electricity: 'NO' }],
  ['flat-bukoto', 'APARTMENT', 'Flat on the second floor', 240, 'Bukoto, Kampala', home(2, 2, 'LEASEHOLD')],
  ['flat-kabalagala', 'APARTMENT', 'Flat with a balcony', 175, 'Kabalagala, Kampala', home(1, 1, 'LEASEHOLD')],
  [
    'shops-nakasero',
    'COMMERCIAL_BUILDING',
    'Four shops near the market',
    980,
    'Nakasero, Kampala',
    { building_area_sqm: 340 },
  ],
  ['store-tororo', 'COMMERCIAL_BUILDING', 'Store beside the border road', 260, 'Tororo', { building_area_sqm: 520 }],
  ['development-wakiso', 'DEVELOPMENT', 'Twelve houses that are being built', null, 'Wakiso', {}],
  ['estate-mukono', 'ESTATE', 'Estate with 40 serviced plots', 1900, 'Mukono', { area: 6, area_unit: 'ACRE' }],
  ['unit-wakiso', 'DEVELOPMENT_UNIT', 'House 7 of twelve, ready in March', 155, 'Wakiso', home(3, 2)],
  ['unit-entebbe', 'DEVELOPMENT_UNIT', 'Flat in a new block near the airport', 210, 'Entebbe, Wakiso', home(2, 1)],
  ['rentals-jinja', 'INVESTMENT_PROPERTY', 'Six rentals, all let', 390, 'Jinja', home(12, 6, 'FREEHOLD')],
  [
    'plot-kampala',
    'LAND',
    'Land behind the stadium',
    130,
    'Kampala',
    {
      ...land(18, 'DECIMAL', 'MAILO', 'TARMAC'),
      known_claims: 'Case at the High Court, Land Division, since 2024',
      other_encumbrances: 'Two families grow food on it and have a right to stay',
    },
  ],
  ['plot-masaka', 'RESIDENTIAL_PLOT', 'Plot on a quiet road in Nyendo', 22, 'Masaka', land(12, 'DECIMAL', 'FREEHOLD')],
];

/**
 * A fixed moment that does not follow the clock of the world. The checks and the report share it,
 * apart from the physical inspection, which has dates of its own.
 */
const REVIEWED = '2026-05-20T11:30:00.000Z';

/**
 * Two checks that have passed and one that is merely submitted, so a listing with these is not
 * fully checked.
 */
const CHECKS: AssetCheck[] = [
  { dimension: 'SELLER_AUTHORITY', status: 'PASSED', source: 'MAREVO', reviewedAt: REVIEWED },
  {
    dimension: 'OFFICIAL_SEARCH',
    status: 'PASSED',
    source: 'MAREVO',
    reviewedAt: REVIEWED,
    limitations: 'Claims that are not registered do not show.',
  },
  { dimension: 'PROFESSIONAL_REVIEW', status: 'SUBMITTED', source: 'PROFESSIONAL', reviewedAt: REVIEWED },
];

/**
 * The failed search stands beside an inspection that did pass but whose expiresAt lies before
 * REVIEWED. A status of PASSED therefore has to be read together with its expiry.
 */
const FAILED_CHECKS: AssetCheck[] = [
  {
    dimension: 'OFFICIAL_SEARCH',
    status: 'FAILED',
    source: 'REGISTRY',
    reviewedAt: REVIEWED,
    limitations: 'Claims that are not registered do not show.',
  },
  {
    dimension: 'PHYSICAL_INSPECTION',
    status: 'PASSED',
    source: 'MAREVO',
    reviewedAt: '2025-02-03T08:00:00.000Z',
    expiresAt: '2026-02-03T08:00:00.000Z',
  },
];

/**
 * Belongs to house-ntinda, the same listing that carries CHECKS, so passed checks and a MAJOR
 * finding occur together.
 */
const REPORT = {
  report_id: 'report-ntinda',
  inspected_at: REVIEWED,
  summary: 'The boundary marks were found.',
  limitations: 'No dig was made.',
  findings: [{ area: 'BOUNDARY', severity: 'MAJOR', note: 'The fence stands 40 cm outside the plot.' }],
};

/**
 * Changes by position in ROWS. They replace whole fields of the listing: entry 10 swaps the 240
 * million of flat-bukoto for 65000 in USD, so price and currency must be given together. An entry
 * with facts would drop the facts built from the row.
 */
const SPECIAL: Record<number, Partial<AssetListing>> = {
  0: { checks: CHECKS, inspections: [REPORT], description: 'Quiet street, five minutes from the market.' },
  1: { negotiable: false },
  3: { checks: FAILED_CHECKS },
  6: { sponsored: true },
  8: { state: 'UNDER_OFFER' },
  9: { media: [] },
  10: { askingPrice: '65000', currency: 'USD' },
  11: { state: 'SOLD' },
};

/** Properties of every kind. */
export const sampleProperty = (): AssetListing[] =>
  ROWS.map(([id, kind, title, millions, place, facts], index) => {
    // "Ntinda, Kampala" gives town Ntinda and district Kampala. "Gulu" has no second part, so the
    // district takes the name of the town.
    const [town = '', district = town] = place.split(', ');
    // The point is looked up by town, not by district. Below, index / 2000 is added to both
    // coordinates, so that listings in one town do not share a point: the two in Gulu, at 3 and 9,
    // move by 0.0015 and 0.0045 degrees.
    const [latitude, longitude] = pointOf(town);
    // The order of the spreads matters. Row facts come after the defaults and win, so a home is
    // OWNER_OCCUPIED and not VACANT, while the shops keep the default FREEHOLD. SPECIAL comes
    // last, and a position without an entry adds nothing. The price becomes a string, 310 giving
    // "310000000", and null stays null. Position 19 meets both remainder rules: its title is
    // IN_PROCESS and a neighbour disputes the boundary.
    return assetListing({
      id,
      vertical: 'PROPERTY',
      kind,
      title,
      askingPrice: millions === null ? null : String(millions * 1_000_000),
      town,
      district,
      seller: SELLERS[index % SELLERS.length] ?? IVAN,
      media: assetPhotos(kind, index),
      facts: {
        town,
        district,
        tenure: 'FREEHOLD',
        title_available: index % 4 === 3 ? 'IN_PROCESS' : 'YES',
        occupancy: 'VACANT',
        survey_available: 'YES',
        deed_plan_available: index % 2 === 0 ? 'YES' : 'UNKNOWN',
        mortgages: 'None',
        caveats: 'None',
        boundary_disputes: index % 5 === 4 ? 'A neighbour disputes the eastern side' : 'None',
        flood_risk: 'LOW',
        latitude: latitude + index / 2000,
        longitude: longitude + index / 2000,
        ...facts,
      },
      ...SPECIAL[index],
    });
  });
