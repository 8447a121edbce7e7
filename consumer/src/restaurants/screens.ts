import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const restaurantScreens = {
  Restaurants: {
    load: async () => (await import('./list/Restaurants')).Restaurants,
    ids: ['foodType', 'q', 'cityId'],
  },
  RestaurantMenu: { load: comingLater, ids: ['storeRef'], accepts: needsId('storeRef') },
} satisfies Partial<ConsumerScreens>;
