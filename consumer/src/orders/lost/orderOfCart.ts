import { recoverFoodCheckout } from '../../api/calls/checkout';
import { forgetFoodCheckout } from '../../cart/food/foodCheckoutVault';
import type { OrderWork } from '../../cart/placed/OrderWork';
import { deliveryPinKeeper } from '../../session/savedDeliveryPins';

/** The id of the order that a cart has become although the answer was lost. Keeps the PIN of that order first. */
export async function orderOfCart(find: typeof recoverFoodCheckout, cartId: string): Promise<string | undefined> {
  const keepPin = deliveryPinKeeper();
  const { order_id: orderId, deliveryPin } = (await find(cartId)) ?? {};
  if (orderId && deliveryPin) await keepPin(orderId, deliveryPin);
  return orderId || undefined;
}

interface Buyer {
  customerId: string;
  work: OrderWork;
}

/** The id of the order that a food cart has become. The phone forgets the cart once its order is found. */
export async function orderOfFood(buyer: Buyer, cartId: string): Promise<string | undefined> {
  const orderId = await orderOfCart(recoverFoodCheckout, cartId);
  // If the phone fails to forget the cart, its order is only found again.
  if (orderId) await forgetFood(buyer, cartId).catch(() => undefined);
  return orderId;
}

export async function forgetFood({ work, customerId }: Buyer, cartId: string): Promise<void> {
  await forgetFoodCheckout(customerId, cartId);
  work.set({ foodCartInFlight: undefined, foodIsGone: false });
}
