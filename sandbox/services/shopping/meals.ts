import type { Order } from '../../records/order';
import type { Shop } from '../../records/shop';
import { type Restaurant, sampleRestaurants } from '../../samples/restaurants';
import { stateOf, type World } from '../../server/World';
import { isCooking } from './openingHours';

export const restaurantsIn = stateOf(sampleRestaurants);

export const restaurantOf = (world: World, id: string) => restaurantsIn(world).find((one) => one.id === id);

/** A cart holds either dishes or goods, so one item tells. */
export const isFoodOrder = (world: World, { items }: Order): boolean =>
  items.some(({ shop }) => restaurantOf(world, shop.id) !== undefined);

export const dishesOf = ({ menu }: Restaurant) => Object.values(menu).flat();

const MOST_MEALS = 50;

/** A dish in the form in which shops sell their goods, so that carts and orders can hold both. */
export function mealSale(world: World, dishId: unknown) {
  for (const restaurant of restaurantsIn(world)) {
    const dish = dishesOf(restaurant).find(({ id }) => id === dishId);
    if (!dish) continue;
    const { id, name, categoryId, price, soldOut, options = [] } = dish;
    const { preparation } = restaurant;
    const shop: Shop = { ...restaurant };
    const offer = { id, shopId: shop.id, price, stock: soldOut ? 0 : MOST_MEALS };
    const product = { id, name, categoryId, vertical: 'EATS' as const, offers: [offer] };
    return { product, offer, shop, meal: { options, isCooking: isCooking(world, restaurant), preparation } };
  }
  return undefined;
}
