import { errorMessage, warnIfLeftDuring } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { addCartItem, getCartLive } from '../../api/calls/cart';
import { getRestaurantLive } from '../../api/calls/restaurants';
import { captureSessionGuard } from '../../api/clientSession';
import { mayRepeat } from '../../api/mayRepeat';
import { cartRevision } from '../../cart/cartRevision';
import { isAdditionUnclear } from '../../cart/changes/isAdditionUnclear';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { checkedMenu } from '../restaurantQuery';
import { dishPrice } from './dishPrice';
import { findDish } from './findDish';
import { firstMenuState, type MealToAdd, type MenuAction, menuState } from './menuState';

type Outcome = Extract<MenuAction, { type: 'added' | 'refused' | 'dishChanged' | 'otherSellerFound' | 'outcomeLost' }>;

/** The agent has left the shop: the meal must not go into the next customer's cart. */
const LEFT: Outcome = { type: 'refused', text: 'You left the shop before it was added. Add it again.' };

interface MenuInUse {
  storeRef: string;
  /** Called with the menu as it is now. */
  keep: (menu: RestaurantMenuRecord) => void;
}

/** Puts a meal into the cart if the restaurant still offers it as its buyer saw it. */
export async function addDish(chosen: MealToAdd, { storeRef, keep }: MenuInUse): Promise<Outcome> {
  const isSameSession = captureSessionGuard();
  let meal = chosen;
  let isSent = false;
  try {
    const menu = checkedMenu(await warnIfLeftDuring(getRestaurantLive(storeRef)));
    if (!isSameSession()) return LEFT;
    keep(menu);
    const dish = findDish(menu, meal.item.merchant_product_id);
    const isOffered = menu.open_now && dish && !dish.sold_out && dishPrice(dish) !== null;
    if (!isOffered || mealOfferKey(dish) !== meal.offerKey) return { type: 'dishChanged' };

    meal = await warnIfLeftDuring(withCart(meal));
    if (!isSameSession()) return LEFT;
    isSent = true;
    await addCartItem(meal.item);
    return { type: 'added', id: dish.merchant_product_id, name: dish.name };
  } catch (error) {
    if (!isSent && !isSameSession()) return LEFT;
    if (isOtherSeller(error)) {
      return { type: 'otherSellerFound', replacement: { ...meal, item: { ...meal.item, replace_cart: true } } };
    }
    if (isSent && isAdditionUnclear(error)) return { type: 'outcomeLost', cartBefore: meal.item.food_cart_revision };
    return { type: 'refused', text: errorMessage(error, 'This dish could not be added.'), mayRepeat: mayRepeat(error) };
  }
}

/** Why the meal is not in the cart, for a user who has left the restaurant meanwhile. */
export function whyMissing(outcome: Outcome): string | undefined {
  if (outcome.type === 'added') return undefined;
  if (outcome.type === 'otherSellerFound') return 'Your cart has other items. Add it again to start a new cart.';
  return menuState(firstMenuState(), outcome).notice?.text;
}

/** Names the cart that the buyer knows, so that the server refuses the meal if the cart has changed. */
async function withCart(meal: MealToAdd): Promise<MealToAdd> {
  if (meal.item.food_cart_revision) return meal;
  const cart = await getCartLive();
  const food_cart_revision = cartRevision(cart) ?? { cart_id: null, version: null };
  return { ...meal, item: { ...meal.item, food_cart_revision }, inCart: cart?.items };
}

const isOtherSeller = (error: unknown): boolean =>
  error instanceof ApiError &&
  (error.body as { reason_code?: string } | undefined)?.reason_code === 'ONE_RESTAURANT_PER_ORDER';
