import { FOOD_TYPES } from '../samples/restaurants';
import type { Family } from '../server/Family';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { findRestaurants, restaurantMenu } from '../services/shopping/menus';
import { searchedCity } from '../services/shopping/pickupPoints';

/** Restaurants and what they cook. */
export const family: Family = {
  base: '/consumer/restaurants',
  signedIn: areaRoutes({
    'GET /': ({ world, query: { q, foodType, city_id } }, customer) => ({
      restaurants: findRestaurants(world, { q, foodType, cityId: city_id }),
      food_types: FOOD_TYPES,
      search_area: { name: searchedCity(customer, city_id) },
      checked_at: world.timeIn(0),
      truncated: false,
    }),
    'GET /:store': ({ world, params }) => restaurantMenu(world, params.store),
  }),
};
