import { errorMessage } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { addCartItem, getCartLive, type NewCartItem } from '../../api/calls/cart';
import { getRestaurantLive } from '../../api/calls/restaurants';
import { captureSessionGuard } from '../../api/clientSession';
import { cartRevision } from '../../cart/cartRevision';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { checkedMenu } from '../restaurantQuery';
import { dishPrice } from './dishPrice';
import { findDish } from './findDish';
import type { MealToAdd, MenuAction } from './menuState';

type Outcome = Extract<MenuAction, { type: 'added' | 'refused' | 'dishChanged' | 'otherSellerFound' | 'outcomeLost' }>;

interface MenuInUse {
  storeRef: string;
  /** Waits for earlier changes of the cart. */
  cartSettled: () => Promise<void>;
  /** Receives the menu as it is now. */
  keep: (menu: RestaurantMenuRecord) => void;
}

/**
 * Puts a meal into the cart if the restaurant still offers it as its buyer saw it. Answers nothing when somebody else
 * is being served by then.
 */
export async function addDish(
  meal: MealToAdd,
  { storeRef, cartSettled, keep }: MenuInUse,
): Promise<Outcome | undefined> {
  const isSame = captureSessionGuard();
  let { item } = meal;
  let isSent = false;
  try {
    await cartSettled();
    const menu = checkedMenu(await getRestaurantLive(storeRef));
    if (!isSame()) return undefined;
    keep(menu);
    const dish = findDish(menu, item.merchant_product_id);
    const isOffered = menu.open_now && dish && !dish.sold_out && dishPrice(dish) !== null;
    if (!isOffered || mealOfferKey(dish) !== meal.offerKey) return { type: 'dishChanged' };

    item = await withRevision(item);
    if (!isSame()) return undefined;
    isSent = true;
    await addCartItem(item);
    return isSame() ? { type: 'added', id: dish.merchant_product_id, name: dish.name } : undefined;
  } catch (error) {
    if (!isSame()) return undefined;
    if (isOtherSeller(error)) {
      return { type: 'otherSellerFound', replacement: { ...meal, item: { ...item, replace_cart: true } } };
    }
    if (isSent && !isRefused(error)) return { type: 'outcomeLost', cartBefore: item.food_cart_revision };
    return { type: 'refused', text: errorMessage(error, 'This dish could not be added.') };
  }
}

/** The server refuses a meal for another cart than the one that its buyer knows. */
async function withRevision(item: NewCartItem): Promise<NewCartItem> {
  if (item.food_cart_revision) return item;
  return { ...item, food_cart_revision: cartRevision(await getCartLive()) ?? { cart_id: null, version: null } };
}

const isOtherSeller = (error: unknown): boolean =>
  error instanceof ApiError &&
  (error.body as { reason_code?: string } | undefined)?.reason_code === 'ONE_RESTAURANT_PER_ORDER';

/** Here the server also says "too many calls" before it does anything. */
const isRefused = (error: unknown): boolean =>
  isDefiniteRefusal(error) || (error instanceof ApiError && error.status === 429);
