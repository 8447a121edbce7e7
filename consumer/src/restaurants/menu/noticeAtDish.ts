import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { dishPrice } from './dishPrice';
import type { MenuState } from './menuState';

/** The notice right below "Add food", where the user taps next; undefined if the open dish has no such button. */
export function noticeAtDish({ notice, open }: MenuState, dish: MenuDish | undefined): MenuState['notice'] {
  const canBeAdded = open && dish && !dish.sold_out && dishPrice(dish) !== null && mealOfferKey(dish) === open.offerKey;
  return notice?.mayRepeat && canBeAdded ? notice : undefined;
}
