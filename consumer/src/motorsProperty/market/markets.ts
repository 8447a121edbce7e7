/*
 * Describes the vehicle market and the property market as two objects of one shape, so that one
 * search hook can serve both. Each object joins functions that turn filters into a query, a
 * summary or a complaint with the page size, price choices, tile and wording. useMarketSearch asks
 * problem before it applies filters, and builds its request from query. No state is kept here: the
 * filters come in with each call.
 */
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetGroup } from '../AssetGroup';
import { AssetListingTile } from '../cards/AssetListingTile';
import { PropertyListingTile } from '../cards/PropertyListingTile';
import { MOTOR_PAGE_SIZE, motorFilterError, motorFilterSummary, motorQuery } from '../motorFilters';
import { MOTOR_GROUPS } from '../motorGroups';
import { PRICE_IN_FULL } from '../offers/offerPrice';
import { PROPERTY_PAGE_SIZE, propertyFilterSummary, propertyQuery, validPropertyBudget } from '../propertyFilters';
import { PROPERTY_GROUPS } from '../propertyWords';
import type { MarketFilters } from './marketState';

/** What differs between the market of vehicles and the market of property. */
interface MarketRules {
  vertical: AssetVertical;
  groups: readonly AssetGroup[];
  /**
   * For vehicles this is the same constant that motorQuery sends as the limit, so a page and the
   * step to the next one agree.
   */
  pageSize: number;
  /**
   * Without an offset the text stands for the filters alone, and useMarketSearch compares such
   * texts to see whether anything has changed. For vehicles, an offset, even 0, adds the paging.
   */
  query: (filters: MarketFilters, offset?: number) => string;
  summary: (filters: MarketFilters) => string[];
  /** What must be put right before the filters can be used. */
  problem: (filters: MarketFilters) => string | undefined;
  /**
   * Whether a problem shows while the user types, and stops the search. Otherwise the user learns of it when searching.
   */
  checksAsTyped: boolean;
  /** Maximum prices to choose from. */
  budgets: readonly number[];
  Tile: typeof AssetListingTile | typeof PropertyListingTile;
}

const VEHICLE_WORDS = {
  things: 'vehicles',
  /** After a number: "Compare 2 properties", but "Compare property". */
  several: 'vehicles',
  find: 'Find a vehicle',
  example: 'e.g. Toyota Premio',
  all: 'All vehicles',
  openFilters: 'Price & location',
  moreFilters: 'More choices',
  lessFilters: 'Hide more choices',
  hasChanges: 'Tap Search to apply your changes.',
  heading: 'Vehicles for sale',
  offline: 'Offline. Shown listings may have changed.',
  none: { title: 'No matching vehicles', description: 'Change your search or ask for an alert.' },
  noneOnPage: 'No vehicles found on this page',
  tapToCompare: 'Tap vehicle pictures to choose up to four',
  alertName: 'Vehicle search',
  alertSaved: 'Saved. We will tell you when a matching vehicle appears.',
};

/**
 * Taken from the vehicle words, so a key added there must be given for property too, or the types
 * fail.
 */
type MarketWords = typeof VEHICLE_WORDS;

export interface Market extends MarketRules {
  words: MarketWords;
}

/**
 * As checksAsTyped is false, an opening price such as '000' opens the filters with the problem,
 * while openMarket searches with the price cleared.
 */
export const VEHICLE_MARKET: Market = {
  vertical: 'MOTORS',
  groups: MOTOR_GROUPS,
  pageSize: MOTOR_PAGE_SIZE,
  query: motorQuery,
  summary: motorFilterSummary,
  problem: motorFilterError,
  checksAsTyped: false,
  budgets: [5_000_000, 15_000_000, 30_000_000, 60_000_000],
  Tile: AssetListingTile,
  words: VEHICLE_WORDS,
};

/**
 * As checksAsTyped is true, a refused opening price stays in the applied filters, and nothing is
 * fetched until it is put right.
 */
export const PROPERTY_MARKET: Market = {
  vertical: 'PROPERTY',
  groups: PROPERTY_GROUPS,
  pageSize: PROPERTY_PAGE_SIZE,
  query: propertyQuery,
  summary: propertyFilterSummary,
  problem: ({ maxPrice }) => {
    if (validPropertyBudget(maxPrice)) return undefined;
    // A refused price with a digit from 1 to 9 gets the hint about writing it in full. One
    // without, such as '000', is told to go above zero.
    return /[1-9]/.test(maxPrice) ? PRICE_IN_FULL : 'Enter a price above zero or clear the price.';
  },
  checksAsTyped: true,
  budgets: [10_000_000, 30_000_000, 100_000_000, 300_000_000],
  Tile: PropertyListingTile,
  words: {
    things: 'property',
    several: 'properties',
    find: 'Find property',
    example: 'e.g. Lira land',
    all: 'All property',
    openFilters: 'Budget & location',
    moreFilters: 'Ownership type & sort',
    lessFilters: 'Hide extra choices',
    hasChanges: 'Tap Search to use your new choices.',
    heading: 'Property for sale',
    offline: 'Offline. Shown property may have changed.',
    none: { title: 'No matching property', description: 'Try another location or budget, or save an alert.' },
    noneOnPage: 'No property on this page',
    tapToCompare: 'Tap property pictures to choose up to four',
    alertName: 'Property search',
    alertSaved: 'Saved. We will tell you when matching property appears.',
  },
};
