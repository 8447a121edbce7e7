/*
 * Presents second-hand listings to buyers as cards, pages and search results, and prices their way
 * to the buyer. The card is the common base: the page extends it, and search, basket and
 * conversations reuse it. The station of a listing gives its city, on which both the delivery
 * price and the search by town depend. Search puts the whole list in order before it filters, so
 * that a cursor keeps its place.
 */
import { namesOfListing, type PersonalListing } from '../../records/personalListing';
import { CITIES } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { isUsedPart, usedCategoriesIn } from '../../samples/categories';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { SELLERS } from '../../samples/usedGoods';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isPromoted } from '../adverts/campaigns';
import { deliveryPrice } from '../shopping/deliveryPrices';
import { farFrom } from '../shopping/farFrom';
import { matches, searchesFor } from '../shopping/goods';
import { cityOf } from '../shopping/pickupPoints';
import { placeNamed } from '../shopping/placeNamed';
import { readSearch } from '../shopping/readSearch';
import { shopperOf } from '../shopping/shopperOf';
import { readWords } from '../shopping/soldWords';
import { partFacts } from './partFacts';
import { personalListingsIn } from './personalListings';

const PROTECTION =
  'Marevo keeps your money until you have collected the item and checked it. You may return it at a pickup point within 14 days, also without a reason.';

export const presentationOf = ({ categoryId }: PersonalListing) => (isUsedPart(categoryId) ? 'MOTORS' : 'MARKET');

/** The pickup point from which a sold thing leaves. */
export const stationOf = ({ stationId }: PersonalListing) => PICKUP_POINTS.find(({ id }) => id === stationId);

/**
 * One price between any two cities, whatever the distance.
 */
const FROM_ANOTHER_CITY = 6_000;

/** What it costs to bring a thing to a pickup point in this city, or to the door if no city is given. */
export function wayPrice(listing: PersonalListing, toCity?: string): number {
  if (!toCity) return deliveryPrice({});
  // A listing whose station isn't found has no city, so it is priced as coming from another one.
  return stationOf(listing)?.cityId === toCity ? deliveryPrice({ fulfillmentMode: 'PUDO' }) : FROM_ANOTHER_CITY;
}

export function sellerOf(world: World, { sellerId }: PersonalListing) {
  // Sellers from the samples bring their own rating. Anybody else is looked up as a customer and
  // shown with an average of 0 from 0 ratings.
  const known = SELLERS.find(({ id }) => id === sellerId);
  return known ?? { id: sellerId, name: shopperOf(world, sellerId).name, rating: { average: 0, count: 0 } };
}

export function listingCard(world: World, listing: PersonalListing) {
  const { id, title, price, condition, categoryId, photos } = listing;
  return {
    listing_id: id,
    presentation: presentationOf(listing),
    category_id: categoryId,
    title,
    price,
    photo: photos[0]?.url ?? null,
    condition,
    sponsored: isPromoted(world, id),
    seller: { name: sellerOf(world, listing).name },
  };
}

/** All that its buyer reads before buying. */
export function listingPage(world: World, listing: PersonalListing, { customerId }: Shopper) {
  const { description, conditionNote, state, photos, sellerPaysDelivery, sellerId } = listing;
  const { name, rating } = sellerOf(world, listing);
  const station = stationOf(listing);
  // The card is spread first because the seller below must replace the card's shorter one, which
  // has a name only.
  return {
    ...listingCard(world, listing),
    description,
    photos: photos.map(({ url }) => url),
    condition_note: conditionNote,
    motors_compatibility: partFacts(listing) ?? null,
    available: state === 'ACTIVE',
    seller_covers_delivery: sellerPaysDelivery,
    buyer_protection: PROTECTION,
    seller: { name, rating, is_you: sellerId === customerId },
    ships_from: {
      town: CITIES.find(({ id }) => id === station?.cityId)?.name ?? null,
      pudo_name: station?.name ?? null,
    },
  };
}

/**
 * One matching search is enough if the words stand for several.
 */
export const isFound = (listing: PersonalListing, words: string): boolean =>
  searchesFor(words).some((one) => matches(namesOfListing(listing), one, listing.categoryId));

/**
 * farFrom gets the title as the name, since a listing has no name of its own.
 */
export const usedFarFrom = (words: string, listing: PersonalListing): number =>
  farFrom(words, { ...listing, name: listing.title });

const PAGE = 20;

/**
 * One page of what people sell now: first what is sold in the town that was named, then the things themselves, and of
 * these the promoted ones. The cursor names the last item, which is found even if it was sold meanwhile.
 */
export function searchListings(world: World, customer: Shopper, query: Record<string, string | undefined>) {
  // Without a presentation the search covers MARKET, so used parts are found only if MOTORS is
  // asked for.
  const { presentation = 'MARKET', q, categoryId, condition, maxPrice, cityId, cursor } = query;
  // If NEARBY is asked for and the customer has no known city, no filter by city applies.
  const city = cityId === 'NEARBY' ? cityOf(customer) : cityId;
  const categories = categoryId && usedCategoriesIn(categoryId);
  const { words: typed, intent } = readSearch(q);
  const words = readWords(typed);
  // A town among the words only moves its listings up, while cityId leaves out those of other
  // cities.
  const town = placeNamed(words)?.cityId;
  // The lowest rank comes first. In the named town, a distance of 1 gives 10 if promoted and 11 if
  // not, and a distance of 2 gives 20 even if promoted, so promotion decides between equally close
  // things. A thing from another town gets 100 more.
  const rankOf = (one: PersonalListing) =>
    (town && stationOf(one)?.cityId !== town ? 100 : 0) +
    10 * usedFarFrom(words, one) +
    (isPromoted(world, one.id) ? 0 : 1);
  // Sorting is stable, so listings of equal rank keep the order of personalListingsIn.
  const all = personalListingsIn(world)
    .map((one) => ({ one, rank: rankOf(one) }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ one }) => one);
  // The cursor is sought before the filters, which would drop an item sold since the last page.
  // Found at index 4, it starts this page at 5. If it is missing, -1 + 1 gives 0, which the next
  // line refuses.
  const start = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
  if (cursor && start === 0) throw new Refusal(400, 'This page does not exist. Start again from the first one.');
  // A price limit in the query goes before a budget read from the words. A missing, unreadable or
  // zero maxPrice falls through to that budget, and without one there is no limit.
  const most = Number(maxPrice) || intent.budget?.max;
  const found = all
    .slice(start)
    .filter(
      (one) =>
        one.state === 'ACTIVE' &&
        presentationOf(one) === presentation &&
        (!categories || categories.includes(one.categoryId)) &&
        (!condition || one.condition === condition) &&
        (!most || one.price <= most) &&
        (!city || stationOf(one)?.cityId === city) &&
        isFound(one, words),
    );
  const page = found.slice(0, Number(query.limit) || PAGE);
  return {
    presentation,
    items: page.map((one) => listingCard(world, one)),
    next_cursor: found.length > page.length ? (page.at(-1)?.id ?? null) : null,
  };
}
