/*
 * Lets a business search very different marketplaces and get rows of one shape. `marketQuery`
 * checks the raw fields, `marketThings` picks the finder for the kind, and `thingToSave` goes
 * through both again before anything is saved. A new marketplace needs an entry in `MARKET_STATUS`
 * as well as in `FINDS`: without the first it is refused, without the second it finds nothing.
 */
import type { BusinessMember } from '../../records/businessAccount';
import type { MarketQuery } from '../../records/businessSupplier';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { inShillings, searchAssets } from '../assets/listings';
import { searchListings } from '../secondHand/market';
import { findSales, photoOf } from '../shopping/goods';
import { findRestaurants, restaurantMenu } from '../shopping/menus';
import { shopperOf } from '../shopping/shopperOf';

/** What a business may do in each marketplace. */
export const MARKET_STATUS: Record<string, 'DISCOVERY' | 'PREVIEW' | 'UNAVAILABLE'> = {
  SHOP: 'DISCOVERY',
  MARKET: 'DISCOVERY',
  EATS: 'DISCOVERY',
  FARM: 'DISCOVERY',
  BUILD: 'DISCOVERY',
  HEALTH: 'PREVIEW',
  MOTORS: 'DISCOVERY',
  MOTOR_GOODS: 'DISCOVERY',
  MOTOR_USED: 'DISCOVERY',
  PROPERTY: 'UNAVAILABLE',
};

/** One thing of any marketplace. */
interface MarketThing {
  type: string;
  id: string;
  title: string;
  seller: string | null;
  note: string | null;
  sponsored: boolean;
  photo: string | null;
  price: string | null;
  currency: string;
}

/**
 * The given fields come last and win over the defaults. An explicit undefined would win too, so
 * pass null for a value that is absent.
 */
const thing = (fields: Partial<MarketThing>): MarketThing => ({
  type: 'GOODS',
  id: '',
  title: '',
  seller: null,
  note: null,
  sponsored: false,
  photo: null,
  price: null,
  currency: 'UGX',
  ...fields,
});

type Find = (world: World, member: BusinessMember, query: MarketQuery) => MarketThing[];

/**
 * The id is that of the offer, not of the product, because `savedThings` later looks for a saved
 * listing among the offers.
 */
const goods =
  (vertical: string): Find =>
  (world, _, { q, cityId }) =>
    findSales(world, { vertical, q, cityId }).map(({ offer, product, shop }) =>
      thing({
        id: offer.id,
        title: product.name,
        seller: shop.name,
        photo: photoOf(product),
        price: String(offer.price),
      }),
    );

/**
 * This search runs as the shopper behind the member, unlike the other finders. Its limit also
 * bounds what `thingToSave` can find again.
 */
const usedThings =
  (presentation: string): Find =>
  (world, { customerId }, { q, cityId }) =>
    searchListings(world, shopperOf(world, customerId ?? ''), { presentation, q, cityId, limit: '1000' }).items.map(
      ({ listing_id, title, seller, photo, price, sponsored }) =>
        thing({ type: 'USED', id: listing_id, title, seller: seller.name, photo, price: String(price), sponsored }),
    );

const assets =
  (vertical: string): Find =>
  (world, _, { q, cityId }) =>
    searchAssets(world, { vertical, q, city_id: cityId }).map((listing) => {
      // A listing may have no price in shillings; its price is then null rather than zero.
      const { id, title, town, seller, media, sponsored } = listing;
      return thing({
        type: 'ASSET',
        id,
        title,
        seller: seller.name,
        note: town,
        photo: media[0]?.storage_key ?? null,
        price: inShillings(listing)?.toString() ?? null,
        sponsored,
      });
    });

const food: Find = (world, _, { q, cityId, restaurantId }) => {
  // Without a restaurant the rows are restaurants, which have no price; with one they are its
  // dishes. A dish can therefore be saved only with a query that names its restaurant.
  if (!restaurantId) {
    return findRestaurants(world, { q, cityId }).map(({ merchant_id, name, ward_name, sponsored, food_preview }) =>
      thing({
        type: 'RESTAURANT',
        id: merchant_id,
        title: name,
        note: ward_name ?? null,
        photo: food_preview[0]?.photo_url ?? null,
        sponsored,
      }),
    );
  }
  const { name, sections } = restaurantMenu(world, restaurantId);
  // The sections of the menu are flattened into one list. Dishes that are sold out stay in it,
  // with that as their note.
  return sections.flatMap(({ items }) =>
    items.map((dish) =>
      thing({
        type: 'MEAL',
        id: dish.merchant_product_id,
        title: dish.name,
        seller: name,
        note: dish.sold_out ? 'Sold out' : dish.description,
        photo: dish.photo_url,
        price: dish.price,
      }),
    ),
  );
};

/**
 * The kind is not always the vertical: `MOTORS` searches assets, while `MOTOR_GOODS` and
 * `MOTOR_USED` search goods and used things under the name `MOTORS`.
 */
const FINDS: Record<string, Find> = {
  SHOP: goods('SHOP'),
  FARM: goods('FARM'),
  BUILD: goods('BUILD'),
  HEALTH: goods('HEALTH'),
  MOTOR_GOODS: goods('MOTORS'),
  MARKET: usedThings('MARKET'),
  MOTOR_USED: usedThings('MOTORS'),
  MOTORS: assets('MOTORS'),
  PROPERTY: assets('PROPERTY'),
  EATS: food,
};

/** A query as it comes in a body or an address. Fields without a value are left out. */
export function marketQuery(fields: unknown): MarketQuery {
  const { kind, q, cityId, restaurantId, cursor } = record(fields);
  // An unknown kind has no status and is refused like a closed marketplace. `PREVIEW` passes here,
  // but `thingToSave` turns it away.
  const isOpen = ['DISCOVERY', 'PREVIEW'].includes(MARKET_STATUS[text(kind)] ?? '');
  if (!isOpen) throw new Refusal(403, 'This marketplace is not open for business discovery yet.');
  if (kind === 'EATS' && !text(cityId)) throw new Refusal(400, 'Choose a town.');
  if (kind === 'FARM' && !text(q)) throw new Refusal(400, 'Say what you need.');
  // Blank fields are dropped here, so finders see them as absent and not as a search for nothing.
  const known = Object.entries({ q, cityId, restaurantId, cursor }).filter(([, value]) => text(value));
  return { kind: text(kind), ...Object.fromEntries(known) };
}

export const marketThings: Find = (world, member, query) => FINDS[query.kind]?.(world, member, query) ?? [];

/** Finds again what a business wants to save, by the search that found it. */
export function thingToSave(world: World, member: BusinessMember, fields: unknown, listingId: unknown) {
  // A cursor only tells where a page began, so it is not kept in the query that is returned for
  // saving.
  const { cursor: _, ...query } = marketQuery(fields);
  if (MARKET_STATUS[query.kind] !== 'DISCOVERY') throw new Refusal(403, 'These things can only be looked at.');
  // Only the id is taken from the caller; title, price and seller come from the fresh search.
  const found = marketThings(world, member, query).find(({ id }) => id === listingId);
  if (!found) throw new Refusal(404, 'This is no longer there. Search again.');
  return { query, found };
}
