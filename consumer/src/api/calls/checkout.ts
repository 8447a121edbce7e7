import { getLive, post } from '../call';
import { path } from '../path';

export const quoteDelivery = (request: object) => post('/consumer/delivery-quote', request);

interface CheckoutResult {
  order: { order_id: string };
  deliveryPin: string;
  /** This cart had already become the order: the answer to an earlier try was lost. */
  recovered?: boolean;
}

export const checkout = (request: object) => post<CheckoutResult>('/consumer/checkout', request);

/** Whether a cart became an order although the answer was lost. */
type CheckoutOutcome = { order_id?: string | null } | null;

export const recoverBuildCheckout = async (cartId: string) =>
  getLive<CheckoutOutcome>(path`/consumer/build-checkout/${cartId}`);

export const recoverFoodCheckout = async (cartId: string) =>
  getLive<CheckoutOutcome>(path`/consumer/food-checkout/${cartId}`);
