/*
 * Finds a dish by its id across all sections; undefined without a menu or match.
 */
import type { MenuDish, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';

export const findDish = (menu: RestaurantMenuRecord | undefined, dishId?: string): MenuDish | undefined =>
  menu?.sections.flatMap(({ items }) => items).find((dish) => dish.merchant_product_id === dishId);
