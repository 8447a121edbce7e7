import { FOOD_TYPES } from '../samples/restaurants';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findRestaurants, restaurantMenu } from '../services/shopping/menus';
import { cityOf, searchedCity } from '../services/shopping/pickupPoints';

/** Restaurants and what they cook. */
export const family: Family = {
  base: '/consumer/restaurants',
  signedIn: customerRoutes({
    'GET /': ({ world, query: { q, foodType, city_id } }, customer) => ({
      restaurants: findRestaurants(world, { q, foodType, cityId: city_id }),
      food_types: FOOD_TYPES,
      // Without a town and an area, the restaurants are those of all towns.
      search_area: city_id || cityOf(customer) ? { name: searchedCity(customer, city_id) } : null,
      checked_at: world.timeIn(0),
      truncated: false,
    }),
    'GET /:store': ({ world, params }) => restaurantMenu(world, params.store),
  }),
};
