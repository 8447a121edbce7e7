import { getCartLive } from '../../api/calls/cart';
import { recoverBuildCheckout } from '../../api/calls/checkout';
import { cartQuery } from '../../cart/cartQuery';
import { cartReviewKey } from '../../cart/cartReviewKey';
import { saveDeliveryPin } from '../../session/savedDeliveryPins';
import type { OrderContext } from './OrderContext';
import { refreshCartAndOrders } from './refreshCartAndOrders';

/** An order takes its cart with it. A cart that is still there as it was sent has not become one, and may be ordered. */
export async function compareUnclearCart({ work, queries }: OrderContext): Promise<void> {
  const { unclear } = work.getView();
  if (!unclear || unclear.isReviewed) return;
  const live = await getCartLive();
  queries.setQueryData(cartQuery.queryKey, live);
  if (cartReviewKey(live) === unclear.key) work.set({ unclear: undefined });
}

/** Looks what became of an order without a clear answer. */
export async function findOrder(context: OrderContext): Promise<void> {
  const { work, queries } = context;
  const { unclear } = work.getView();
  const tell = (text: string) => work.set({ notice: { about: 'lost', text } });
  try {
    if (!unclear?.isReviewed) return await compareUnclearCart(context);
    const found = unclear.cartId ? await recoverBuildCheckout(unclear.cartId) : null;
    if (!found?.order_id) return tell('No confirmed order found yet. Check again or open My Orders.');
    if (found.deliveryPin) void saveDeliveryPin(found.order_id, found.deliveryPin);
    work.set({ unclear: undefined, notice: undefined });
    refreshCartAndOrders(queries);
    context.openOrder(found.order_id);
  } catch {
    tell('Could not check your order. Try again.');
  }
}
