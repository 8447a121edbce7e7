/*
 * Reads one restaurant by its store reference and lets the answer into the query cache only once
 * its menu has the expected shape.
 */
import { queryOptions } from '@tanstack/react-query';
import { getRestaurant } from '../api/calls/restaurants';
import type { RestaurantMenuRecord } from '../records/restaurants/restaurantRecord';

/** A restaurant with its menu. */
export const restaurantQuery = (storeRef: string) =>
  queryOptions({
    queryKey: ['restaurant', storeRef],
    queryFn: async () => checkedMenu(await getRestaurant(storeRef)),
    retry: false,
  });

/** Fails for an answer that holds no menu. */
export function checkedMenu(menu: RestaurantMenuRecord): RestaurantMenuRecord {
  // One section without an items array fails the whole menu, as findDish reads the items of every
  // section.
  const isMenu = Array.isArray(menu?.sections) && menu.sections.every((section) => Array.isArray(section?.items));
  if (isMenu) return menu;
  throw new Error('Could not read this menu. Try again.');
}
