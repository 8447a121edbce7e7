import {
  errorMessage,
  formatUgx,
  NetworkUnavailableError,
  OfflineAuthoritativeActionError,
  unreachable,
} from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import type { QueryKey } from '@tanstack/react-query';
import { mayRepeat } from '../../api/mayRepeat';
import { serverMessage } from '../../api/serverMessage';
import { CART_AVAILABILITY } from '../../cart/cartAvailability';
import { cartQuery } from '../../cart/cartQuery';
import type { OrderNotice } from '../../cart/placed/OrderWork';
import { DELIVERY_QUOTES } from '../deliveryQuoteQuery';
import { CART_PRICES } from '../pricing/useCartPricing';

/** The server has refused, and made no order. Unlike elsewhere, "too many calls" is such a refusal, too. */
export const isOrderRefused = (error: unknown): boolean =>
  error instanceof ApiError && error.status >= 400 && error.status < 500 && error.status !== 408;

/** What was ordered is no longer as the checkout shows it. */
export const isOrderConflict = (error: unknown): boolean => error instanceof ApiError && error.status === 409;

/** The cart is empty. Only the list of orders tells whether somebody else has ordered what was in it. */
export class CartGoneError extends Error {
  override message =
    'The cart is empty now. It may have been ordered on another phone. Check My Orders before ordering the same again.';
}

/** The notice of an empty cart that was seen before anybody tapped. */
export const CART_GONE: OrderNotice = { about: 'lost', text: new CartGoneError().message };

interface OrderFailure {
  notice: OrderNotice;
  /** The reads whose answers on screen are no longer true. */
  stale: QueryKey[];
}

/** What to tell if no order was made, and what to read again. `isCartGone`: the cart was empty after a conflict. */
export function orderFailure(error: unknown, isCartGone = false): OrderFailure {
  const body = bodyOf(error);
  const code = body.error_code;
  const message = failureMessage(error);
  const priceNotice = (text: string, ...stale: QueryKey[]): OrderFailure => ({
    notice: { about: 'price', text },
    stale: [...stale, DELIVERY_QUOTES],
  });
  if (code === 'CART_CHANGED' || body.reason_code === 'CART_CHANGED') {
    return priceNotice('Your cart changed. Review the items and price before continuing.', cartQuery.queryKey);
  }
  if (code === 'DELIVERY_QUOTE_CHANGED') return priceNotice(message);
  if (code === 'PROMO_CHANGED') return priceNotice(message, CART_PRICES);
  const isConflict = isOrderConflict(error);
  if (isConflict && 'newPrice' in body) {
    const text = `A price changed since you added this item to your cart (now ${formatUgx(String(body.newPrice))}). Review your cart and try again.`;
    const own = typeof body.priceNotice === 'string' ? body.priceNotice : text;
    // The key of a cart of goods holds no prices, so its price is asked for again too.
    return priceNotice(own, cartQuery.queryKey, CART_PRICES, CART_AVAILABILITY);
  }
  const changed =
    'Something about your order changed while you were checking out. Please review your cart and try again.';
  // An item may be sold out: the notice on the cart's items then names it.
  const stale = isConflict ? [cartQuery.queryKey, CART_AVAILABILITY] : [];
  const about = isCartGone || error instanceof CartGoneError ? 'lost' : 'failure';
  const reason = isCartGone ? new CartGoneError().message : serverMessage(error, '');
  const text = isConflict ? [changed, reason].filter(Boolean).join('\n') : message;
  return { notice: { about, text, mayRepeat: mayRepeat(error) }, stale };
}

function failureMessage(error: unknown): string {
  const isCutOff = error instanceof NetworkUnavailableError || error instanceof OfflineAuthoritativeActionError;
  // This text stays on screen, so it has to be true even after the connection is back.
  if (isCutOff) return unreachable('Nothing was ordered: the connection was lost.');
  // An error of the checkout itself carries its own text.
  const messageOf = error instanceof ApiError ? serverMessage : errorMessage;
  return messageOf(error, 'Could not place your order.');
}

function bodyOf(error: unknown): Record<string, unknown> {
  const body = error instanceof ApiError ? error.body : undefined;
  return typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {};
}
