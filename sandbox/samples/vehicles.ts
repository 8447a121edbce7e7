/*
 * Builds sample vehicle listings from a compact table. For each row, `sampleVehicles` works out
 * the id, price and place, fills a set of usual facts, lets the row's own facts replace them, and
 * hands the result to `assetListing`. A row's position counts as much as its content: it picks the
 * seller, the photos, the number plate, some defects and the extras in `SPECIAL`. A row put in or
 * taken out before the end therefore changes the vehicles after it.
 */
import { type AssetCheck, type AssetFacts, type AssetListing, assetListing } from '../records/assetListing';
import { IVAN, LAKESIDE, NILE_MOTORS, PROSSY } from './assetPeople';
import { assetPhotos } from './assetPhotos';

/**
 * Handed out in turn by row index, so row 0 goes to the first, row 3 to the last and row 4 to the
 * first again. Another order here gives vehicles to other sellers.
 */
const SELLERS = [IVAN, NILE_MOTORS, PROSSY, LAKESIDE];

/**
 * A null in `millions` gives a listing without an asking price. A null in `distance` empties both
 * the mileage and its unit, while 0 stays a real reading of 0. For rows with `mileage_unit:
 * 'HOURS'` the same column holds thousands of hours: 4.2 becomes 4200.
 */
type Row = [
  kind: string,
  make: string,
  model: string,
  year: number,
  millions: number | null,
  /** In thousands of kilometres. */
  distance: number | null,
  place: string,
  facts?: AssetFacts,
];

/**
 * These sets are spread into the last column of a row, where they replace the usual petrol,
 * automatic, locally used and good condition. A row needs to name only what differs.
 */
const DIESEL = { fuel_type: 'DIESEL' };
const MANUAL = { transmission: 'MANUAL' };
const LORRY = { ...DIESEL, ...MANUAL };
const ABROAD = { import_status: 'FOREIGN_USED' };
const NEW = { import_status: 'NEW', condition: 'NEW', service_history: 'FULL' };

/**
 * Add new rows at the end, since the keys of `SPECIAL` are positions in this list. An id keeps
 * four words at most, so two rows of the same make and a long model name can end up with the same
 * id even if their years differ.
 */
const ROWS: Row[] = [
  ['CAR', 'Toyota', 'Premio', 2008, 25, 118, 'Ntinda, Kampala', { colour: 'Silver', engine_cc: 1800 }],
  ['CAR', 'Toyota', 'Corolla', 2004, 13.5, 186, 'Jinja', { ...MANUAL, condition: 'FAIR' }],
  ['CAR', 'Toyota', 'Wish', 2007, 14.8, 142, 'Mukono', ABROAD],
  ['CAR', 'Toyota', 'Vitz', 2010, 15, 97, 'Wandegeya, Kampala', { ...ABROAD, engine_cc: 1000 }],
  ['CAR', 'Toyota', 'Allion', 2009, 27.5, 104, 'Entebbe'],
  ['CAR', 'Toyota', 'Mark X', 2011, 38, 89, 'Mbarara', ABROAD],
  ['CAR', 'Subaru', 'Impreza', 2010, 22, 121, 'Bukoto, Kampala'],
  ['CAR', 'Nissan', 'Note', 2013, 19.5, 76, 'Gulu', ABROAD],
  ['CAR', 'Honda', 'Fit Hybrid', 2014, 24, 68, 'Kabalagala, Kampala', { fuel_type: 'HYBRID', transmission: 'CVT' }],
  ['CAR', 'Mercedes-Benz', 'C200', 2012, 55, 93, 'Nakasero, Kampala', { outstanding_finance: 'YES' }],
  ['SUV', 'Toyota', 'RAV4', 2012, 58, 84, 'Ntinda, Kampala', ABROAD],
  ['SUV', 'Toyota', 'Harrier', 2009, 46, 110, 'Masaka'],
  ['SUV', 'Toyota', 'Land Cruiser Prado', 2015, 145, 71, 'Entebbe', DIESEL],
  ['SUV', 'Subaru', 'Forester', 2011, 42, 99, 'Mbale'],
  ['SUV', 'Nissan', 'X-Trail', 2013, 48, 87, 'Lira', ABROAD],
  ['SUV', 'Mitsubishi', 'Pajero', 2006, 35, 164, 'Hoima', DIESEL],
  ['MOTORCYCLE', 'Bajaj', 'Boxer 100', 2021, 4.2, 21, 'Jinja', { ...MANUAL, engine_cc: 100 }],
  ['MOTORCYCLE', 'Bajaj', 'Boxer 150', 2023, 6.1, 0, 'Kisenyi, Kampala', { ...MANUAL, ...NEW }],
  ['MOTORCYCLE', 'TVS', 'Star HLX 125', 2020, 3.6, 34, 'Mbale', { ...MANUAL, condition: 'FAIR' }],
  ['MOTORCYCLE', 'Honda', 'XL 125', 2018, 7.5, 28, 'Gulu', MANUAL],
  ['MOTORCYCLE', 'Zembo', 'Storm', 2022, 5.9, 12, 'Wandegeya, Kampala', { fuel_type: 'ELECTRIC' }],
  ['TRICYCLE', 'Bajaj', 'RE', 2019, 9.8, 41, 'Soroti', MANUAL],
  ['TRICYCLE', 'TVS', 'King Cargo', 2021, 12.4, 18, 'Kampala', MANUAL],
  ['PICKUP', 'Toyota', 'Hilux', 2014, 82, 115, 'Mbarara', LORRY],
  ['PICKUP', 'Isuzu', 'D-Max', 2016, 78, 96, 'Kampala', LORRY],
  ['PICKUP', 'Mitsubishi', 'L200', 2010, 39, 171, 'Arua', { ...LORRY, condition: 'NEEDS_REPAIR' }],
  ['VAN', 'Toyota', 'Hiace', 2009, 52, 148, 'Kisenyi, Kampala', LORRY],
  ['VAN', 'Toyota', 'Noah', 2008, 26, 133, 'Mukono', ABROAD],
  ['VAN', 'Nissan', 'Caravan', 2011, 44, 127, 'Fort Portal', LORRY],
  ['TRUCK', 'Isuzu', 'Elf', 2012, 68, 190, 'Kampala', LORRY],
  ['TRUCK', 'Mitsubishi', 'Fuso Canter', 2008, 57, 224, 'Masaka', LORRY],
  ['TRUCK', 'Mercedes-Benz', 'Actros 2540', 2010, null, 480, 'Tororo', LORRY],
  ['BUS', 'Toyota', 'Coaster', 2011, 125, 205, 'Kampala', LORRY],
  ['BUS', 'Isuzu', 'Journey', 2006, 88, 260, 'Mbarara', LORRY],
  ['CONSTRUCTION_EQUIPMENT', 'Caterpillar', '320D excavator', 2013, 290, null, 'Kampala', DIESEL],
  [
    'CONSTRUCTION_EQUIPMENT',
    'JCB',
    '3CX backhoe loader',
    2016,
    215,
    4.2,
    'Hoima',
    { ...DIESEL, mileage_unit: 'HOURS' },
  ],
  ['OTHER_VEHICLE', 'Massey Ferguson', '290 tractor', 2005, 48, 6.1, 'Masindi', { ...LORRY, mileage_unit: 'HOURS' }],
  ['OTHER_VEHICLE', 'Yamaha', 'fishing boat with outboard engine', 2017, 11, null, 'Entebbe'],
  ['COMMERCIAL_VEHICLE', 'Tata', 'LPT 613', 2007, 41, 233, 'Lira', LORRY],
  ['CAR', 'Toyota', 'Premio, one owner since it came to Uganda, with its full service book', 2012, 36, 62, 'Kampala'],
];

/** Only these have a cabin, with doors and air that can be cooled. */
const CABINS = ['CAR', 'SUV', 'PICKUP', 'VAN', 'TRUCK', 'BUS', 'COMMERCIAL_VEHICLE'];

/**
 * One moment for the checks and the report, so that the inspection in `CHECKS` and the one in
 * `REPORT` carry the same time.
 */
const REVIEWED = '2026-05-12T09:00:00.000Z';

/**
 * The order matters, because `SPECIAL` takes slices: `slice(0, 2)` gives the seller's authority
 * and the documents, `slice(3)` gives identity and availability. A check put in between would
 * change what vehicles 7 and 10 show. The last one rests on the seller's word and has no review
 * time.
 */
const CHECKS: AssetCheck[] = [
  { dimension: 'SELLER_AUTHORITY', status: 'PASSED', source: 'MAREVO', reviewedAt: REVIEWED },
  { dimension: 'ASSET_DOCUMENTS', status: 'SUBMITTED', source: 'SELLER', reviewedAt: REVIEWED },
  {
    dimension: 'PHYSICAL_INSPECTION',
    status: 'PASSED',
    source: 'PROFESSIONAL',
    reviewedAt: REVIEWED,
    checkedBy: 'Kato Vehicle Checks',
    limitations: 'The gearbox was not opened.',
  },
  { dimension: 'IDENTITY', status: 'PASSED', source: 'MAREVO', reviewedAt: REVIEWED },
  { dimension: 'AVAILABILITY', status: 'PASSED', source: 'SELLER_DECLARATION' },
];

/**
 * The two ways in which a check can fall short: a search that failed, and an inspection that
 * passed but whose `expiresAt` lies before `REVIEWED`.
 */
const FAILED_CHECKS: AssetCheck[] = [
  {
    dimension: 'OFFICIAL_SEARCH',
    status: 'FAILED',
    source: 'REGISTRY',
    reviewedAt: REVIEWED,
    limitations: 'Vehicles that were registered abroad do not show.',
  },
  {
    dimension: 'PHYSICAL_INSPECTION',
    status: 'PASSED',
    source: 'PROFESSIONAL',
    reviewedAt: '2025-02-03T08:00:00.000Z',
    expiresAt: '2026-02-03T08:00:00.000Z',
    checkedBy: 'Kato Vehicle Checks',
  },
];

/**
 * Belongs to vehicle 0 and goes with the physical inspection in `CHECKS`: the same firm, time and
 * limitation. The findings have one entry for each of three severities. Change the two together,
 * or the listing contradicts itself.
 */
const REPORT = {
  report_id: 'report-premio',
  booking: { partner: { business_name: 'Kato Vehicle Checks' } },
  inspected_at: REVIEWED,
  summary: 'Drives well. The front brakes need work before a long journey.',
  limitations: 'The gearbox was not opened.',
  findings: [
    { area: 'BRAKES', severity: 'SAFETY_CRITICAL', note: 'Front discs are worn below the limit.' },
    { area: 'SUSPENSION', severity: 'MAJOR', note: 'The left front bush has play.' },
    { area: 'BODY', severity: 'MINOR', note: 'Scratches on the rear bumper.' },
  ],
};

/** What only some vehicles have, by their place in the list. */
const SPECIAL: Record<number, Partial<AssetListing>> = {
  0: { checks: CHECKS, inspections: [REPORT], description: 'Well kept, used for the way to work. The tyres are new.' },
  1: { negotiable: false },
  4: { state: 'UNDER_OFFER' },
  7: { checks: CHECKS.slice(0, 2) },
  9: { state: 'SOLD' },
  10: { sponsored: true, checks: CHECKS.slice(3) },
  11: { checks: FAILED_CHECKS },
  15: { stale: 'The seller has not confirmed this vehicle for 40 days. Ask whether it is still for sale.' },
  18: { media: [] },
  20: { negotiable: null },
  37: { media: assetPhotos('BOAT', 37) },
};

/**
 * Joins the first four runs of letters and digits: "Mercedes-Benz C200 2012" becomes
 * "mercedes-benz-c200-2012", but "Toyota Land Cruiser Prado 2015" loses its year. Without such a
 * run `match` gives null, and the result is an empty text.
 */
const slug = (text: string) =>
  text
    .toLowerCase()
    .match(/[a-z0-9]+/g)
    ?.slice(0, 4)
    .join('-') ?? '';

/** Forty vehicles, of every kind. */
export const sampleVehicles = (): AssetListing[] =>
  ROWS.map(([kind, make, model, year, millions, distance, place, facts], index) => {
    // "Ntinda, Kampala" gives the town Ntinda in the district Kampala. "Jinja" has no second part,
    // so it serves as both.
    const [town = '', district = town] = place.split(', ');
    // Keeps the dented back door and the weak air conditioning away from motorcycles and the like.
    // Row 18 would get the dent by its index (18 % 5 is 3) but is a motorcycle; row 13, an SUV,
    // gets both.
    const hasCabin = CABINS.includes(kind);
    // When this is false, spreading it adds nothing, so construction equipment has no
    // `transmission` key at all, rather than an empty one.
    const drives = kind !== 'CONSTRUCTION_EQUIPMENT';
    // The order of the spreads decides who wins. `facts` comes last among the facts, so HOURS
    // replaces KM, and `SPECIAL` comes last of all, replacing whole fields: `media: []` takes the
    // photos away. The id uses the model only up to its comma, which keeps the long title of the
    // last row out of it. Plates differ because their number grows by 17 a row: row 12 has "UBD
    // 304P".
    return assetListing({
      id: slug(`${make} ${model.split(',')[0]} ${year}`),
      vertical: 'MOTORS',
      kind,
      title: `${make} ${model} ${year}`,
      askingPrice: millions === null ? null : String(Math.round(millions * 1_000_000)),
      town,
      district,
      seller: SELLERS[index % SELLERS.length] ?? IVAN,
      media: assetPhotos(kind, index),
      facts: {
        make,
        model,
        model_year: year,
        condition: 'GOOD',
        fuel_type: 'PETROL',
        ...(drives && { transmission: 'AUTOMATIC' }),
        import_status: 'LOCAL_USED',
        mileage: distance === null ? null : distance * 1000,
        mileage_unit: distance === null ? null : 'KM',
        logbook_available: 'YES',
        outstanding_finance: 'NO',
        accident_history: hasCabin && index % 5 === 3 ? 'A repaired dent at the back door' : 'None known',
        flood_damage: 'NO',
        fire_damage: 'NO',
        known_defects: hasCabin && index % 4 === 1 ? 'The air conditioning does not cool' : 'None known',
        registration_number: `UB${'ABDEFGHJKL'[index % 10]} ${100 + index * 17}${'KMPRT'[index % 5]}`,
        ...facts,
      },
      ...SPECIAL[index],
    });
  });
