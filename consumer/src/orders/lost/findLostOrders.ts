import type { QueryClient } from '@tanstack/react-query';
import { recoverBuildCheckout } from '../../api/calls/checkout';
import { captureSessionGuard } from '../../api/clientSession';
import { readFoodCheckout } from '../../cart/food/foodCheckoutVault';
import { lostCart, type OrderWork } from '../../cart/placed/OrderWork';
import { usedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { refreshAfterOrder, refreshAfterPurchase } from '../refreshAfterOrder';
import { orderOfCart, orderOfFood } from './orderOfCart';

interface Buyer {
  customerId: string;
  work: OrderWork;
  queries: QueryClient;
}

/**
 * Finds out what became of this customer's orders whose answer was lost. Only that answer brings the delivery PIN,
 * without which nobody receives what was paid for. So this runs wherever people come to such an order other than
 * through its checkout. It makes no new order, and if it finds none, everything stays as it was.
 */
export async function findLostOrders(buyer: Buyer): Promise<void> {
  await Promise.all([findPurchase(buyer), findCarts(buyer)]);
}

async function findPurchase({ queries, work: orders }: Buyer): Promise<void> {
  const work = usedPurchaseWork();
  const isSameSession = captureSessionGuard();
  await work.run('look', async () => {
    const orderId = await work.findOrder(isSameSession);
    if (!orderId || orderId === 'none') return;
    await orders.restore();
    orders.follow({ orderId, isFromBasket: true });
    refreshAfterPurchase(queries);
  });
}

async function findCarts(buyer: Buyer): Promise<void> {
  const { work, customerId, queries } = buyer;
  // Not while an order is on its way: its answer will still come.
  await work.run('check', async () => {
    await work.restore();
    const foodCart = await readFoodCheckout(customerId).catch(() => undefined);
    const food = foodCart && (await orderOfFood(buyer, foodCart).catch(() => undefined));
    // Until the order of the food cart is found, it may still bring a PIN.
    if (foodCart && !food) work.set({ foodCartInFlight: foodCart });
    const cartId = lostCart(work.getView());
    const goods = cartId && (await orderOfCart(recoverBuildCheckout, cartId).catch(() => null));
    if (goods === undefined) work.noOrderFound();
    const { unclear } = work.getView();
    if (goods) work.set({ unclear: unclear?.cartId === cartId ? undefined : unclear, lostCartId: undefined });
    for (const orderId of [food, goods]) {
      if (!orderId) continue;
      const { unclear: other, notice } = work.getView();
      work.set({ notice: other && notice });
      work.showPayment({ orderId, isFood: orderId === food });
      refreshAfterOrder(queries);
    }
  });
}
