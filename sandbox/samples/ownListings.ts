/*
 * Puts vehicles and property that one customer sells into the world's asset listings. Compact rows
 * are turned into full records by one helper, which lays the facts of a row over defaults for its
 * market. A rejected logbook is attached at the end, once the listing it belongs to exists.
 */
import { type AssetFacts, type AssetListing, assetListing } from '../records/assetListing';
import type { World } from '../server/World';
import { assetListingsIn, listingOf } from '../services/assets/listings';
import { shopperOf } from '../services/shopping/shopperOf';
import { assetPaper } from './assetPaper';
import { assetPhotos } from './assetPhotos';

const VEHICLE = {
  condition: 'GOOD',
  fuel_type: 'PETROL',
  transmission: 'AUTOMATIC',
  import_status: 'LOCAL_USED',
  mileage: 148_000,
  mileage_unit: 'KM',
  logbook_available: 'YES',
  outstanding_finance: 'NO',
};

const LAND = { tenure: 'FREEHOLD', title_available: 'YES', occupancy: 'VACANT', road_access: 'MURRAM' };

/**
 * `millions` is the asking price in millions, or null for a draft without a price. `facts`
 * replaces defaults of the same name.
 */
type Row = [id: string, state: string, kind: string, title: string, millions: number | null, facts?: AssetFacts];

/** One listing in each state. Those with a deal change their state with it. */
const VEHICLES: Row[] = [
  ['own-spacio', 'ACTIVE', 'CAR', 'Toyota Spacio 2003', 11.5],
  ['own-noah', 'ACTIVE', 'VAN', 'Toyota Noah 2005', 21],
  ['own-boxer', 'ACTIVE', 'MOTORCYCLE', 'Bajaj Boxer 2019', 3.4],
  ['own-hilux', 'ACTIVE', 'PICKUP', 'Toyota Hilux 2009', 54],
  ['own-vitz', 'ACTIVE', 'CAR', 'Toyota Vitz 2002', 9],
  ['own-ist', 'DRAFT', 'CAR', 'Toyota Ist', null, { condition: null, mileage: null, import_status: null }],
  ['own-fielder', 'REJECTED', 'CAR', 'Toyota Fielder 2008', 19],
  ['own-pajero', 'PENDING_REVIEW', 'SUV', 'Mitsubishi Pajero 2007', 37],
  ['own-corona', 'UNCONFIRMED', 'CAR', 'Toyota Corona 1998', 7],
  ['own-raum', 'WITHDRAWN', 'CAR', 'Toyota Raum 2004', 10],
  ['own-canter', 'SUSPENDED', 'TRUCK', 'Mitsubishi Canter 2002', 33],
];

/**
 * The draft sets `tenure` to null to cancel the default from `LAND`; leaving it out would show the
 * land as freehold.
 */
const PROPERTY: Row[] = [
  ['own-plot', 'ACTIVE', 'RESIDENTIAL_PLOT', 'Plot for a house in Bugembe', 38, { area: 14, area_unit: 'DECIMAL' }],
  ['own-land', 'ACTIVE', 'LAND', 'Land beside the school', 52, { area: 1, area_unit: 'ACRE' }],
  ['own-draft', 'DRAFT', 'LAND', 'Land for sale', null, { tenure: null }],
];

/** What the customer sells. */
export function addOwnListings(world: World, customerId: string): void {
  const { name } = shopperOf(world, customerId);
  const seller = { id: customerId, name, channel: 'C2C', relationship: 'OWNER', sellerType: 'PRIVATE_OWNER' } as const;
  // A price of 11.5 becomes '11500000', and null stays null rather than turning into '0'. The
  // merged `facts` must stand after `...fields`, which would otherwise put back the defaults
  // without the facts of the row.
  const add = ([id, state, kind, title, millions, facts]: Row, fields: Pick<AssetListing, 'vertical' | 'facts'>) =>
    assetListingsIn(world).push(
      assetListing({
        id,
        state,
        kind,
        title,
        seller,
        askingPrice: millions === null ? null : String(millions * 1_000_000),
        town: 'Bugembe',
        district: 'Jinja',
        media: assetPhotos(kind, 0),
        ...fields,
        facts: { ...fields.facts, ...facts },
      }),
    );
  for (const row of VEHICLES) {
    // The title is also the source of make, model and year, so it must be one word for each, in
    // that order. With two words `year` is undefined, `Number` gives NaN, and `|| null` stores
    // null as the model year.
    const [make = '', model = '', year] = row[3].split(' ');
    add(row, { vertical: 'MOTORS', facts: { ...VEHICLE, make, model, model_year: Number(year) || null } });
  }
  for (const row of PROPERTY) {
    add(row, { vertical: 'PROPERTY', facts: { ...LAND, town: 'Bugembe', district: 'Jinja' } });
  }
  // Marevo could not read this paper, and has sent the listing back.
  const refused = assetPaper(world, { id: 'paper-refused', category: 'LOGBOOK', reviewState: 'REJECTED' });
  // Looks the listing up by id, so it must run after the loop over the vehicles.
  listingOf(world, { listingId: 'own-fielder' }).papers.push(refused);
}
