import type { DeliveryQuote } from '../../checkout/model/deliveryQuote';
import { apiFetch, apiFetchLive } from '../apiFetch';
import { getLive, post } from '../call';
import { path } from '../path';

export const quoteDelivery = (request: object) => post<DeliveryQuote>('/consumer/delivery-quote', request);

interface CheckoutResult {
  order: { order_id: string };
  deliveryPin: string;
  /** This cart had already become the order: the answer to an earlier try was lost. */
  recovered?: boolean;
}

export const checkout = (request: object) =>
  apiFetch<CheckoutResult>('/consumer/checkout', { method: 'POST', body: request, mayBeEmpty: false });

/** Whether a cart became an order although the answer was lost. */
type CheckoutOutcome = { order_id?: string | null } | null;

export const recoverBuildCheckout = async (cartId: string) =>
  apiFetchLive<CheckoutOutcome>(path`/consumer/build-checkout/${cartId}`, { mayBeEmpty: true });

export const recoverFoodCheckout = async (cartId: string) =>
  getLive<CheckoutOutcome>(path`/consumer/food-checkout/${cartId}`);
