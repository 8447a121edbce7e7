import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const restaurantScreens = {
  Restaurants: { load: comingLater },
  RestaurantMenu: { load: comingLater, ids: ['storeRef'], accepts: needsId('storeRef') },
} satisfies Partial<ConsumerScreens>;
