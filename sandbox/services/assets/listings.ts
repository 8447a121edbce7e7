import type { AssetListing } from '../../records/assetListing';
import { CITIES } from '../../records/places';
import { sampleProperty } from '../../samples/property';
import { sampleVehicles } from '../../samples/vehicles';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { matches } from '../shopping/goods';
import { NUMBERS_IN_WORDS } from '../shopping/numbersInWords';
import { readSearch } from '../shopping/readSearch';
import { landSize, readLandSize } from './landSize';

/** The same vehicles and property in every world at its start. */
export const assetListingsIn = stateOf(() => [...sampleVehicles(), ...sampleProperty()]);

/** The listing that a record is about. */
export function listingOf(world: World, { listingId }: { listingId: string }): AssetListing {
  const listing = assetListingsIn(world).find(({ id }) => id === listingId);
  if (!listing) throw new Refusal(404, 'This listing does not exist.');
  return listing;
}

/** Whether buyers may ask about a listing, visit it and offer a price. */
export const isOpen = ({ state }: AssetListing): boolean => state === 'ACTIVE' || state === 'UNDER_OFFER';

/** A listing as this person may read it: their own in every state, others' once they were for sale. */
export function listingFor(world: World, customerId: string, id: unknown): AssetListing {
  const listing = assetListingsIn(world).find((one) => one.id === id);
  if (listing && (isOpen(listing) || listing.state === 'SOLD' || listing.seller.id === customerId)) return listing;
  throw new Refusal(404, 'This listing is no longer available.');
}

/** A listing with which a buyer may do something now. */
export function listingToBuy(world: World, customerId: string, id: unknown): AssetListing {
  const listing = listingFor(world, customerId, id);
  if (listing.seller.id === customerId) throw new Refusal(403, 'This is your own listing.');
  if (!isOpen(listing)) throw new Refusal(409, 'This is no longer for sale.');
  return listing;
}

/** Changes a listing. A client that saw the version before must read the listing again. */
export function changeListing(listing: AssetListing, change: Partial<AssetListing>): void {
  Object.assign(listing, change, { version: listing.version + 1 });
}

type Query = Record<string, string | undefined>;

/** Other words by which people ask for such things. */
const ALSO_CALLED: Partial<Record<string, string>> = {
  MOTORCYCLE: 'boda bike motor motorbike',
  PICKUP: 'pick up',
  TRUCK: 'lorry',
  APARTMENT: 'flat',
  LAND: 'plot',
  AGRICULTURAL_LAND: 'plot',
  RESIDENTIAL_PLOT: 'land',
};

/** All words by which people ask for a listing: "3 bedroom house in Ntinda". */
function wordsFor({ title, kind, town, district, facts }: AssetListing): string {
  const inWords = Object.keys(NUMBERS_IN_WORDS).find((word) => NUMBERS_IN_WORDS[word] === Number(facts.bedrooms)) ?? '';
  const rooms = facts.bedrooms ? `${facts.bedrooms} ${inWords} bedroom` : '';
  return `${title} ${kind.replaceAll('_', ' ')} ${ALSO_CALLED[kind] ?? ''} ${rooms} ${town} ${district}`;
}

const SHILLINGS = { UGX: 1, USD: 3700 };

/** The asking price in shillings, to compare it with budgets, and for lists that know no other currency. */
export const inShillings = ({ askingPrice, currency }: AssetListing): number | null =>
  askingPrice === null ? null : Number(askingPrice) * SHILLINGS[currency];

/**
 * What the market shows, sponsored listings first. A price on request is above every budget and comes last. If no land
 * is as large as wanted, all of it shows: buyers see how large it is.
 */
export function searchAssets(world: World, query: Query): AssetListing[] {
  const kinds = query.kind?.split(',').filter(Boolean) ?? [];
  const city = CITIES.find(({ id }) => id === query.city_id)?.name;
  const { words, intent } = readSearch(query.q);
  const land = readLandSize(words);
  const most = Number(query.max_price) || intent.budget?.max;
  const isSame = (wanted: string | undefined, ...values: unknown[]) =>
    !wanted || values.some((value) => String(value).toLowerCase() === wanted.toLowerCase());

  const found = assetListingsIn(world).filter((listing) => {
    const { facts, town, district, kind } = listing;
    const price = inShillings(listing);
    return (
      isOpen(listing) &&
      isSame(query.vertical, listing.vertical) &&
      (kinds.length === 0 || kinds.includes(kind)) &&
      (!most || (price !== null && price <= most)) &&
      isSame(city, town, district) &&
      isSame(query.district, town, district) &&
      isSame(query.tenure, facts.tenure) &&
      isSame(query.fuel, facts.fuel_type) &&
      isSame(query.transmission, facts.transmission) &&
      isSame(query.import_status, facts.import_status) &&
      (!query.min_year || Number(facts.model_year) >= Number(query.min_year)) &&
      (!land.wanted || landSize(facts) > 0) &&
      matches(wordsFor(listing), land.rest)
    );
  });
  const fitting = found.filter(({ facts }) => Math.abs(landSize(facts) / land.wanted - 1) < 0.1);
  const direction = query.sort === 'price_asc' ? 1 : query.sort === 'price_desc' ? -1 : 0;
  const rank = (listing: AssetListing) => {
    const price = inShillings(listing);
    return price === null ? Number.MAX_SAFE_INTEGER : direction * price;
  };
  const shown = fitting.length > 0 ? fitting : found;
  return shown.sort((a, b) => Number(b.sponsored) - Number(a.sponsored) || (direction && rank(a) - rank(b)));
}
