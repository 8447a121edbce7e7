import type { ConsumerCart } from '../../api/calls/cart';
import { itemsTotal } from '../../cart/line/cartTotal';

/** What the cart holds of one restaurant, and whether it holds anything of another seller. */
export function mealsInCart(cart: ConsumerCart | undefined, merchantId: string | undefined) {
  const items = cart?.items ?? [];
  const meals = items.filter((item) => item.merchantId === merchantId);
  return {
    count: meals.reduce((sum, { quantity }) => sum + quantity, 0),
    /** In shillings. */
    total: itemsTotal(meals),
    hasOthers: meals.length < items.length,
  };
}

export type MealsInCart = ReturnType<typeof mealsInCart>;
