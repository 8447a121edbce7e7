/*
 * Gives one customer a full history as buyer and as seller of vehicles and property. The entry
 * function at the end first puts in place the shared facts and the customer's own listings, then
 * saved things and searches, and only then the talks, visits, offers and deals that refer to
 * listings by id. Each helper has a small inner "add" that holds the usual values, so a row names
 * just what differs. Everything is written straight into the world that is passed in, and times
 * are counted from that world's clock.
 */
import { type AssetOffer, assetOffer, assetOffersIn } from '../records/assetOffer';
import { assetSearchesIn } from '../records/assetSearch';
import { type AssetVisit, assetVisit, assetVisitsIn } from '../records/assetVisit';
import { savedThingsOf } from '../records/savedThings';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { leadOf } from '../services/assets/leads';
import { listingOf } from '../services/assets/listings';
import { shopperOf } from '../services/shopping/shopperOf';
import { addDeals } from './assetDeals';
import { MOSES, RONALD, SARAH } from './assetPeople';
import { addOwnListings } from './ownListings';
import { addProfessionalWork } from './professionalWork';
import { talk } from './talk';
import { TOLD_OF_ASSETS } from './toldOfAssets';

/**
 * In seconds, the unit that world.timeIn is given here; a negative number lies in the past.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;

function addTalks(world: World, customerId: string): void {
  const customer = shopperOf(world, customerId);
  // Without a buyer the customer is the one who asks; without lines the thread gets the two short
  // messages below.
  const add = (id: string, listingId: string, buyer = customer, lines?: [string, number, string][]) => {
    const listing = listingOf(world, { listingId });
    const { thread } = leadOf(world, listing, buyer);
    const short: [string, number, string][] = [
      [buyer.customerId, 95, 'Is this still available?'],
      [listing.seller.id, 80, 'Yes. When would you like to see it?'],
    ];
    // Overwrites the id and messages of the thread that leadOf returned, so that the thread can be
    // found under a fixed id.
    Object.assign(thread, { id, messages: talk(world, lines ?? short) });
  };
  add('lead-premio', 'toyota-premio-2008');
  add('lead-house', 'house-ntinda');
  // Here the customer is the seller. The spread keeps the customer's other shopper fields and
  // replaces the id and name with Ronald's.
  add('lead-spacio', 'own-spacio', { ...customer, ...RONALD });
  add('lead-plot', 'own-plot', { ...customer, ...SARAH }, [[SARAH.customerId, 30, 'Can I pay a deposit in cash?']]);
}

/** Visits in every state, on both sides. */
function addVisits(world: World, buyerId: string): void {
  // Keeps the date and the "T" of the ISO time, its first 11 characters, and sets the hour to
  // 08:00 UTC, which is 11:00 in Kampala. So "2026-04-17T13:20:05.000Z" becomes
  // "2026-04-17T08:00:00.000Z". The fields come last and can replace the buyer or the time.
  const add = (listingId: string, days: number, fields: Partial<AssetVisit> = {}) =>
    assetVisitsIn(world).push(
      assetVisit({ listingId, buyerId, startsAt: `${world.timeIn(days * DAY).slice(0, 11)}08:00:00.000Z`, ...fields }),
    );
  const ronald = { buyerId: RONALD.customerId };
  add('toyota-premio-2008', 2, { id: 'visit-premio', kind: 'TEST_DRIVE' });
  add('toyota-wish-2007', 3, { state: 'RESCHEDULE_PROPOSED', requestedBy: 'SELLER' });
  add('toyota-vitz-2010', 4, { state: 'CONFIRMED', locationText: 'At the petrol station in Wandegeya' });
  add('toyota-corolla-2004', -3, { state: 'COMPLETED', outcomeNote: 'The buyer drove it for 20 minutes.' });
  add('subaru-impreza-2010', -5, { state: 'CANCELLED' });
  add('own-spacio', 1, { id: 'visit-spacio', ...ronald });
  // A confirmed visit whose time has already passed, beside the coming one for the same listing
  // and buyer.
  add('own-spacio', -1, { ...ronald, state: 'CONFIRMED', kind: 'TEST_DRIVE' });
  add('house-ntinda', 2, { state: 'CONFIRMED', instructions: 'Call at the blue gate.' });
  add('plot-mukono', -6, { state: 'NO_SHOW' });
  add('own-plot', 3, { buyerId: SARAH.customerId });
  add('flat-kabalagala', 4, { state: 'CONFIRMED' });
}

/** Offers in every state, on both sides. */
function addOffers(world: World, buyerId: string): void {
  // An offer runs for five more days unless its fields say otherwise; they are spread last and win
  // over the usual buyer and date.
  const add = (listingId: string, amount: string, fields: Partial<AssetOffer> = {}) =>
    assetOffersIn(world).push(assetOffer({ listingId, buyerId, amount, expiresAt: world.timeIn(5 * DAY), ...fields }));
  const ronald = { buyerId: RONALD.customerId };
  // The buyer stays the customer even when the offer comes from the seller: "from" tells who made
  // it.
  add('toyota-wish-2007', '14000000', { id: 'offer-wish', from: 'SELLER', terms: 'With the spare wheel.' });
  add('toyota-wish-2007', '12500000', { state: 'COUNTERED' });
  add('toyota-vitz-2010', '13000000', { id: 'offer-vitz' });
  add('toyota-allion-2009', '20000000', { state: 'REJECTED' });
  // No state is given; only the date, one day ago, makes this offer a late one.
  add('nissan-note-2013', '18000000', { expiresAt: world.timeIn(-DAY) });
  add('own-spacio', '10000000', { id: 'offer-spacio', ...ronald });
  add('own-spacio', '6000000', { buyerId: SARAH.customerId, termsHidden: true });
  add('own-spacio', '9500000', { id: 'offer-moses', buyerId: MOSES.customerId });
  add('mercedes-benz-c200-2012', '50000000', { id: 'offer-sold', from: 'SELLER' });
  // The listing, the amount and the dealId match a row in assetDeals.ts, as do those of the next
  // offer. Change them together.
  add('toyota-allion-2009', '25000000', { state: 'ACCEPTED', dealId: 'deal-to-pay' });
  add('bajaj-re-2019', '9500000', { state: 'ACCEPTED', dealId: 'deal-bought' });
  add('house-mbale', '55000000', { state: 'WITHDRAWN' });
  add('plot-entebbe', '90000000', { id: 'offer-plot', from: 'SELLER' });
  add('own-plot', '35000000', { buyerId: SARAH.customerId });
}

/** A customer who buys and sells vehicles and property. */
export function addAssetActivity(world: World, customerId: string): void {
  furtherFieldsIn(world).push(...TOLD_OF_ASSETS);
  addOwnListings(world, customerId);
  const { assets } = savedThingsOf(world, customerId);
  for (const id of ['toyota-rav4-2012', 'mercedes-benz-c200-2012', 'house-ntinda', 'farm-lira']) assets.add(id);
  // Shared by both searches. The second one sets last_matched_at again after the spread, so it has
  // no match yet.
  const search = { customerId, alerts: true, last_matched_at: world.timeIn(-2 * DAY) };
  assetSearchesIn(world).push(
    {
      ...search,
      search_id: 'search-pickup',
      name: 'Pickups up to 40 million',
      filters: { vertical: 'MOTORS', kind: 'PICKUP' },
    },
    {
      ...search,
      search_id: 'search-land',
      name: 'Land in Jinja',
      filters: { vertical: 'PROPERTY' },
      last_matched_at: null,
    },
  );
  addTalks(world, customerId);
  addVisits(world, customerId);
  addOffers(world, customerId);
  addDeals(world, customerId);
  addProfessionalWork(world, customerId);
}
