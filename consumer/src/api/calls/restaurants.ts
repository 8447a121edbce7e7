import { formQuery, path } from '@marevo/ui/client';
import type { RestaurantListReply, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { get, getLive } from '../call';

interface RestaurantSearch {
  foodType?: string;
  q?: string;
  cityId?: string;
}

export const listRestaurants = ({ foodType, q, cityId }: RestaurantSearch = {}) =>
  get<RestaurantListReply>(`/consumer/restaurants${formQuery({ foodType, q, city_id: cityId })}`);

/** One restaurant with its menu. */
export const getRestaurant = async (storeRef: string) =>
  get<RestaurantMenuRecord>(path`/consumer/restaurants/${storeRef}`);

/** The menu as it is now, for a dish that goes into the cart. */
export const getRestaurantLive = async (storeRef: string) =>
  getLive<RestaurantMenuRecord>(path`/consumer/restaurants/${storeRef}`);
