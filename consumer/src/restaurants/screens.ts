/*
 * Maps the two restaurant routes to loaders that import a screen's code only when called, and
 * lists the route parameters that count as ids.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

export const restaurantScreens = {
  Restaurants: {
    load: async () => (await import('./list/Restaurants')).Restaurants,
    ids: ['foodType', 'q', 'cityId'],
  },
  RestaurantMenu: {
    load: async () => (await import('./menu/RestaurantMenu')).RestaurantMenu,
    ids: ['storeRef', 'dishId'],
    accepts: needsId('storeRef'),
  },
} satisfies Partial<ConsumerScreens>;
