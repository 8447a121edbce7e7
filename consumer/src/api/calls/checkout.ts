import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import { apiFetch, apiFetchLive } from '../apiFetch';
import { ask, getLive } from '../call';

export const quoteDelivery = (request: object) => ask<DeliveryQuote>('/consumer/delivery-quote', request);

export interface CheckoutResult {
  order: { order_id: string };
  deliveryPin?: string;
  /** This cart had already become the order: the answer to an earlier try was lost. */
  recovered?: boolean;
}

/** `onArrived` is called at once, and also when the session has ended meanwhile. */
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
