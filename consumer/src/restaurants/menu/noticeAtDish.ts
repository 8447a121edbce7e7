import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { dishPrice } from './dishPrice';
import type { MenuState } from './menuState';

/** What stands right below "Add food", where the next tap belongs: only as long as the open dish has that button. */
export function noticeAtDish({ notice, open }: MenuState, dish: MenuDish | undefined): MenuState['notice'] {
  const canBeAdded = open && dish && !dish.sold_out && dishPrice(dish) !== null && mealOfferKey(dish) === open.offerKey;
  return notice?.mayRepeat && canBeAdded ? notice : undefined;
}
