import { isLeftBehind } from '@marevo/ui/writes';
import { cartQuery } from '../../cart/cartQuery';
import { readFoodCheckout } from '../../cart/food/foodCheckoutVault';
import type { OrderWork } from '../../cart/placed/OrderWork';
import { forgetFood, orderOfFood } from '../../orders/lost/orderOfCart';
import { refreshAfterOrder } from '../../orders/refreshAfterOrder';
import { DELIVERY_QUOTES } from '../deliveryQuoteQuery';
import { CART_PRICES } from '../pricing/useCartPricing';
import type { OrderContext } from './OrderContext';
import { cartAfterOrder, isStillCart } from './recoverOrder';

/** Reads from the phone whether an order of food was sent earlier, and nobody knows what became of it. */
export async function restoreFoodInFlight(work: OrderWork, customerId: string): Promise<void> {
  if (!customerId) return;
  try {
    work.set({ foodCartInFlight: await readFoodCheckout(customerId), knowsFoodInFlight: true });
  } catch {
    work.set({ knowsFoodInFlight: false });
  }
}

const CHECK_FAILED = 'Could not check your order. Try again.';

/** Asks the server for the order of the food in flight. */
export async function findFoodOrder(context: OrderContext): Promise<void> {
  const { work, queries } = context;
  const { foodCartInFlight: cartId } = work.getView();
  if (!cartId) return;
  const tell = (text: string) => work.set({ notice: { about: 'failure', text } });
  try {
    const orderId = await orderOfFood(context, cartId);
    if (orderId) {
      work.set({ notice: undefined });
      refreshAfterOrder(queries, cartId);
      context.openOrder({ orderId, isFood: true });
      return;
    }
    const live = await cartAfterOrder(work, { cartId });
    queries.setQueryData(cartQuery.queryKey, live);
    if (!isStillCart(live, { cartId })) {
      work.set({ foodIsGone: true });
      tell('No order confirmed yet. Check My Orders or ask Marevo for help before ordering again.');
      return;
    }
    await forgetFood(context, cartId);
    const text = 'No order was found. Check your food and total before continuing.';
    work.set({ notice: { about: 'failure', text, mayRepeat: true } });
    for (const queryKey of [DELIVERY_QUOTES, CART_PRICES]) void queries.invalidateQueries({ queryKey });
  } catch (error) {
    if (!isLeftBehind(error)) tell(CHECK_FAILED);
  }
}

/** The user has looked for the order, and goes on without it. */
export async function leaveFoodOrder(context: OrderContext): Promise<void> {
  const { work } = context;
  const { foodCartInFlight: cartId } = work.getView();
  try {
    if (cartId) await forgetFood(context, cartId);
    work.set({ notice: undefined });
  } catch {
    work.set({ notice: { about: 'failure', text: CHECK_FAILED } });
  }
}
