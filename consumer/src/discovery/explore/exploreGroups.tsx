/*
 * Declares how the explore search asks the marketplaces, turns their replies into a few cards, and
 * where "See all" leads. Small builders make the groups that are alike, and EXPLORE_GROUPS lists
 * the results. useExplore picks the groups whose key matches a chosen marketplace, runs `query`
 * and hands `preview` to the query library as `select`. A card carries a `draw` function that
 * takes the navigation later, so replies can be turned into cards without it. The groups are built
 * once, when the module loads, which keeps `preview` the same function from render to render.
 */
import { searchAssets } from '../../api/calls/assets';
import { searchUsed, type UsedListingPage } from '../../api/calls/secondhand';
import { AssetListingTile } from '../../motorsProperty/cards/AssetListingTile';
import type { AssetListingSummary, AssetVertical } from '../../records/assets/AssetListing';
import { restaurantMenuParams } from '../../restaurants/restaurantMenuParams';
import { restaurantsQuery } from '../../restaurants/restaurantsQuery';
import { MarketListingCard } from '../../search/cards/MarketListingCard';
import { uniqueDiscoveryRows } from '../../search/discoveryPaging';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { RestaurantTile } from '../cards/RestaurantTile';
import { ShopProductCard } from '../cards/ShopProductCard';
import { openFoundProduct } from '../openFoundProduct';
import { offeredProducts, productSearchQuery } from '../productSearchQuery';
import { type ExploreGroup, exploreGroup, type GroupOf } from './ExploreGroup';

/** How many cards of a group are shown. "See all" leads to the rest. */
const SHOWN = 4;

/**
 * What sets two groups of the same marketplace apart on screen. The title may be left out, as the
 * SHOP group does.
 */
type Place = Pick<ExploreGroup, 'title' | 'seeAll'>;

const products = (key: ConsumerVerticalKey, place: Place) =>
  exploreGroup({
    key,
    ...place,
    query: ({ q, cityId }) => productSearchQuery(key, q, cityId),
    // The full reply travels along as `products`, because useExplore looks in it for a question to
    // put to the customer. The cards are cut to SHOWN only after offeredProducts has made its
    // choice, so a product it leaves out takes no place.
    preview: (reply) => ({
      products: reply,
      cards: offeredProducts(reply)
        .slice(0, SHOWN)
        .map((product) => ({
          id: product.product_id,
          sponsored: product.merchants[0]?.sponsored,
          draw: (navigation) => (
            <ShopProductCard product={product} onPress={() => openFoundProduct(navigation, product, key)} />
          ),
        })),
    }),
  });

/**
 * The caller supplies the query, since the MARKET and MOTORS groups differ in both the
 * presentation they ask for and their cache key.
 */
const usedItems = (key: 'MARKET' | 'MOTORS', place: Place & Pick<GroupOf<UsedListingPage>, 'query'>) =>
  exploreGroup({
    key,
    ...place,
    // Nothing is cut here: the number of cards rests on the `limit: SHOWN` in the callers'
    // queries.
    preview: ({ items }) => ({
      cards: items.map((listing) => ({
        id: listing.listing_id,
        draw: (navigation) => (
          <MarketListingCard
            listing={listing}
            onPress={() => navigation.navigate('UsedListing', { listingId: listing.listing_id })}
          />
        ),
      })),
    }),
  });

const assets = (key: AssetVertical) =>
  exploreGroup({
    key,
    // The key holds what varies in the request, with null for a missing city. MOTORS, "hilux" and
    // no city give ['explore', 'motors', 'hilux', null].
    query: ({ q, cityId }) => ({
      queryKey: ['explore', key.toLowerCase(), q, cityId ?? null],
      queryFn: () => searchAssets(key, { q, limit: SHOWN, cityId }),
    }),
    // The reply is filtered by vertical and freed of repeats even though four listings were asked
    // for. Four results with one listed twice therefore give three cards.
    preview: ({ results }) => ({
      cards: selectHomeAssets(results, key, SHOWN).map((listing) => ({
        id: listing.listingId,
        draw: (navigation) => (
          <AssetListingTile
            listing={listing}
            onPress={() => navigation.navigate('AssetListing', { listingId: listing.listingId })}
          />
        ),
      })),
    }),
    seeAll: (search) => ({ route: 'AssetMarket', params: { vertical: key, ...search } }),
  });

/** The first listings of a vertical, each once. */
export const selectHomeAssets = (results: readonly AssetListingSummary[], vertical: AssetVertical, limit = 2) =>
  uniqueDiscoveryRows(
    results.filter((listing) => listing.vertical === vertical),
    ({ listingId }) => listingId,
  ).slice(0, limit);

const restaurants = exploreGroup({
  key: 'EATS',
  query: restaurantsQuery,
  preview: (reply) => ({
    cards: reply.restaurants.slice(0, SHOWN).map((restaurant) => ({
      id: restaurant.merchant_id,
      draw: (navigation) => {
        // The first previewed dish goes into the menu's parameters; without a preview it is
        // undefined.
        const params = restaurantMenuParams(restaurant, restaurant.food_preview?.[0]);
        return <RestaurantTile restaurant={restaurant} onPress={() => navigation.navigate('RestaurantMenu', params)} />;
      },
    })),
  }),
  seeAll: (params) => ({ route: 'Restaurants', params }),
});

/**
 * Shared by both spare parts groups, so shops' and people's offers lead to the same parts section.
 */
const spareParts: ExploreGroup['seeAll'] = (search) => ({
  route: 'AssetMarket',
  params: { vertical: 'MOTORS', motorSection: 'parts', ...search },
});

/** All groups that a search may ask, in the order in which those of one marketplace are shown. */
export const EXPLORE_GROUPS: readonly ExploreGroup[] = [
  products('SHOP', { seeAll: (params) => ({ route: 'Browse', params }) }),
  products('BUILD', { seeAll: (search) => ({ route: 'Browse', params: { ...search, presentation: 'BUILD' } }) }),
  products('HEALTH', { seeAll: (search) => ({ route: 'Listings', params: { ...search, presentation: 'HEALTH' } }) }),
  products('FARM', { seeAll: (search) => ({ route: 'Listings', params: { ...search, presentation: 'FARM' } }) }),
  usedItems('MARKET', {
    query: ({ q, cityId }) => ({
      queryKey: ['explore', 'market', 'MARKET', q, cityId ?? null],
      queryFn: () => searchUsed({ presentation: 'MARKET', q, limit: SHOWN, cityId }),
    }),
    seeAll: (params) => ({ route: 'Used', params }),
  }),
  restaurants,
  assets('MOTORS'),
  products('MOTORS', { title: 'Spare parts from shops', seeAll: spareParts }),
  usedItems('MOTORS', {
    title: 'Spare parts from people',
    // Needs a key apart from the ['explore', 'motors', …] of assets('MOTORS'): the replies differ
    // in shape, and a shared cache entry would give one group the other's data.
    query: ({ q, cityId }) => ({
      queryKey: ['explore', 'parts-people', q, cityId ?? null],
      queryFn: () => searchUsed({ presentation: 'MOTORS', q, limit: SHOWN, cityId }),
    }),
    seeAll: spareParts,
  }),
  assets('PROPERTY'),
];
