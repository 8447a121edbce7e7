import { isOnline } from '@marevo/ui';
import { isLeftBehind } from '@marevo/ui/writes';
import { type ConsumerCart, getCartLive } from '../../api/calls/cart';
import { recoverBuildCheckout } from '../../api/calls/checkout';
import { cartQuery } from '../../cart/cartQuery';
import type { OrderWork, SentCart } from '../../cart/placed/OrderWork';
import { orderOfCart } from '../../orders/lost/orderOfCart';
import { refreshAfterOrder } from '../../orders/refreshAfterOrder';
import { readAfterCut } from '../../shared/readAfterCut';
import type { OrderContext } from './OrderContext';

/** The cart that was sent is still there: it has not become an order. */
export const isStillCart = (held: ConsumerCart | undefined, { cartId }: Pick<SentCart, 'cartId'>): boolean =>
  held?.cart?.cart_id === cartId && Boolean(held?.items?.length);

/** Reads the cart after an unclear order. A read that is a moment behind must not make anybody order again. */
export const cartAfterOrder = (work: OrderWork, sent: Pick<SentCart, 'cartId'>): Promise<ConsumerCart> =>
  readAfterCut(work.cutOffSince, getCartLive, (cart) => isStillCart(cart, sent));

/**
 * An order takes its cart with it. If the cart that was sent is still there, no order was made, and it may be ordered
 * at the price of now. Otherwise the user has to look at "My orders" before they can order again.
 */
export async function compareUnclearCart({ work, queries }: OrderContext): Promise<void> {
  const { unclear } = work.getView();
  if (!unclear || unclear.canBeFound) return;
  const live = await cartAfterOrder(work, unclear);
  queries.setQueryData(cartQuery.queryKey, live);
  // The user has looked at "My orders" meanwhile.
  if (work.getView().unclear !== unclear) return;
  if (isStillCart(live, unclear)) {
    const text = 'No order was found. Check your cart and total before continuing.';
    work.set({ unclear: undefined, notice: { about: 'failure', text, mayRepeat: true } });
  } else {
    const text = 'Your order may have gone through: its cart is gone. Check My Orders before ordering again.';
    work.set({ notice: { about: 'lost', text } });
  }
}

/** Compares the cart without a tap, so a failed look is repeated once. Back online, the checkout looks again. */
export async function settleUnclearCart(context: OrderContext): Promise<void> {
  try {
    await compareUnclearCart(context);
  } catch (error) {
    // If the agent has left this customer, a second look would read the next customer's cart.
    if (!isLeftBehind(error) && isOnline()) await compareUnclearCart(context).catch(() => undefined);
  }
}

/** Looks what became of an order without a clear answer. */
export async function findOrder(context: OrderContext): Promise<void> {
  const { work, queries } = context;
  const { unclear } = work.getView();
  const tell = (text: string) => work.set({ notice: { about: 'lost', text } });
  // The checkout has already looked by itself before anybody can tap, so the server's reads have caught up by now.
  work.cutOffSince = undefined;
  try {
    if (!unclear?.canBeFound) return await compareUnclearCart(context);
    const orderId = unclear.cartId && (await orderOfCart(recoverBuildCheckout, unclear.cartId));
    if (!orderId) return tell('No confirmed order found yet. Check again or open My Orders.');
    work.set({ unclear: undefined, notice: undefined });
    refreshAfterOrder(queries, unclear.cartId);
    context.openOrder({ orderId });
  } catch (error) {
    if (!isLeftBehind(error)) tell('Could not check your order. Try again.');
  }
}
