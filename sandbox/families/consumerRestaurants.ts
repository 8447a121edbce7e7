import { CITIES } from '../records/places';
import { FOOD_TYPES } from '../samples/restaurants';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findRestaurants, restaurantMenu } from '../services/shopping/menus';
import { cityOf } from '../services/shopping/pickupPoints';

/** Restaurants and what they cook. */
export const family: Family = {
  base: '/consumer/restaurants',
  signedIn: customerRoutes({
    'GET /': ({ world, query: { q, foodType, city_id } }, customer) => {
      const restaurants = findRestaurants(world, { q, foodType, cityId: city_id });
      const town = CITIES.find(({ id }) => id === city_id) ?? CITIES.find(({ id }) => id === cityOf(customer));
      // Unless a town was chosen, the restaurants are those of all towns.
      const isAllThere = town && findRestaurants(world, { q, foodType, cityId: town.id }).length === restaurants.length;
      return {
        restaurants,
        food_types: FOOD_TYPES,
        search_area: isAllThere ? { name: town.name } : null,
        checked_at: world.timeIn(0),
        truncated: false,
      };
    },
    'GET /:store': ({ world, params }) => restaurantMenu(world, params.store),
  }),
};
