import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { mealPriceCents } from '../meals/mealPriceCents';
import type { OpenDish } from './menuState';

/** The least that a dish costs, in cents. One without a price can't be ordered. */
export const dishPrice = ({ menu_price_valid, price, options }: MenuDish): number | null =>
  menu_price_valid === false ? null : mealPriceCents(price, options);

/** What the chosen meals cost in shillings, one and all together. */
export function mealTotal({ price, options }: MenuDish, { choices, quantity }: OpenDish) {
  const cents = mealPriceCents(price, options, choices);
  if (cents === null || !Number.isSafeInteger(cents * quantity)) return undefined;
  return { each: cents / 100, all: (cents * quantity) / 100 };
}
