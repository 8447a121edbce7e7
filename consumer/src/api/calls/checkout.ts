import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import { apiFetch, apiFetchLive } from '../apiFetch';
import { ask, getLive } from '../call';

export const quoteDelivery = (request: object) => ask<DeliveryQuote>('/consumer/delivery-quote', request);

export interface CheckoutResult {
  order: { order_id: string };
  deliveryPin?: string;
  /** An earlier try had already turned this cart into the order, and its answer was lost. */
  recovered?: boolean;
}

/** `onArrived` is called as soon as the answer is here, even if the session has ended meanwhile. */
export const postCheckout = (request: object, onArrived?: (result: CheckoutResult) => void) =>
  withRecord(
    apiFetch<CheckoutResult | null>('/consumer/checkout', {
      method: 'POST',
      body: request,
      onArrived: (answer) => onArrived?.(answer as CheckoutResult),
    }),
  );

/** Whether a cart became an order although the answer was lost. */
type CheckoutOutcome = { order_id?: string | null; deliveryPin?: string | null } | null;

export const recoverBuildCheckout = async (cartId: string) =>
  apiFetchLive<CheckoutOutcome>(path`/consumer/build-checkout/${cartId}`, { mayBeEmpty: true });

export const recoverFoodCheckout = async (cartId: string) =>
  getLive<CheckoutOutcome>(path`/consumer/food-checkout/${cartId}`);
