import { warnIfLeftDuring } from '@marevo/ui';
import { ApiError, readNow } from '@marevo/ui/client';
import { isInDoubt } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { type ConsumerCart, getCartLive, getCartPricingLive } from '../../api/calls/cart';
import { type CheckoutResult, postCheckout, quoteDelivery } from '../../api/calls/checkout';
import { mayRepeat } from '../../api/mayRepeat';
import { serverMessage } from '../../api/serverMessage';
import { isPartsOrBuild } from '../../cart/cartKind';
import { cartQuery } from '../../cart/cartQuery';
import { addPlace } from '../../places/addPlace';
import { savedLocationsQuery } from '../../places/placeQueries';
import { DELIVERY_QUOTES, deliveryQuoteQuery } from '../deliveryQuoteQuery';
import { checkoutCartKey } from '../model/checkoutCartKey';
import {
  type CheckoutChoices,
  checkoutChoices,
  isDelivery,
  isMerchantDelivery,
  isTimingOver,
  NEW_PLACE,
} from '../model/checkoutChoices';
import type { CheckoutFacts, OrderProgress } from '../model/checkoutFacts';
import { checkoutRequest } from '../model/checkoutRequest';
import { checkoutTotal } from '../model/checkoutTotal';
import { deliveryRequest } from '../model/deliveryRequest';
import { foodCartKey, foodPriceKey, foodQuoteKey } from '../model/foodKeys';
import { canOrder } from '../model/readiness';
import { cartReviewKey } from '../model/reviewKeys';
import { cartPricingKey } from '../pricing/useCartPricing';
import type { Checkout } from '../useCheckout';
import { CartGoneError } from './orderFailure';

interface OrderEvents {
  queries: QueryClient;
  /** Fails when somebody else is served by now. */
  requireSession: () => void;
  /** Called right before the order goes out. If this fails, the order is not sent. */
  onSend: () => Promise<void>;
  /** The server has made the order; see `checkout`. */
  onArrived: (result: CheckoutResult) => void;
}

/**
 * Sends the order exactly as the screen shows it. What costs money is first compared with what the server holds now: if
 * it differs, the screen gets the new state and nothing is sent. An error carries the text for the user.
 */
export async function sendOrder(checkout: Checkout, events: OrderEvents): Promise<void> {
  const request = await warnIfLeftDuring(lastLook(checkout, events));
  await postCheckout(request, events.onArrived);
}

async function lastLook(checkout: Checkout, { queries, requireSession, onSend }: OrderEvents) {
  const { kind, choices, choosing } = checkout;
  // Takes what is typed at the moment of the tap: `checkout` is not drawn again for each letter.
  const { receiver, choices: typed } = choosing.getView();
  if (kind === 'food') await compareFood(checkout, queries);
  else await compareCart(checkout, queries);
  if (isTimingOver(choices)) {
    checkout.choose({ type: 'opened' });
    throw new Error('It is another day now. Choose again when to deliver.');
  }

  let order: CheckoutFacts = checkout;
  const addsPlace = choices.mode === 'DOOR' && choices.placeId === NEW_PLACE && choices.savesPlace;
  if (addsPlace) {
    order = await withSavedPlace({ ...checkout, choices: { ...choices, newPlace: typed.newPlace } }, queries);
    requireSession();
  }
  // A delivery to the place that was just saved has no price yet, and a shop may change the price of its own delivery.
  const needsQuote = addsPlace || kind === 'food' || !hasQuote(choices);
  if (isDelivery(choices) && needsQuote) order = await withFreshQuote(order, checkout, queries);

  const request = checkoutRequest(order, receiver);
  if (!request) throw new Error('Choose where your order should go.');
  await onSend();
  return request;
}

/** Why the cart is not ordered as it was shown. */
const cartChange = ({ items }: ConsumerCart, text: string) => (items?.length ? new Error(text) : new CartGoneError());

/**
 * The price of the cart; nothing if the server can't price it. If a price was shown and Marevo only could not answer,
 * this fails instead: a second tap may read the price.
 */
const readPricing = ({ pricing }: Checkout) =>
  getCartPricingLive().catch((error) => {
    if (pricing && mayRepeat(error)) throw error;
    return undefined;
  });

async function compareFood(shown: Checkout, queries: QueryClient): Promise<void> {
  const { cart, cartKey, pricing } = shown;
  const [liveCart, livePricing] = await Promise.all([getCartLive(), readPricing(shown)]);
  if (foodCartKey(liveCart) !== foodCartKey(cart)) {
    queries.setQueryData(cartQuery.queryKey, liveCart);
    throw cartChange(liveCart, 'Your food changed. Check your cart again.');
  }
  if (foodPriceKey(livePricing) !== foodPriceKey(pricing)) {
    if (livePricing) queries.setQueryData(cartPricingKey(cartKey), livePricing);
    void queries.invalidateQueries({ queryKey: DELIVERY_QUOTES });
    throw new Error('Your food price changed or could not be checked. Review the total again.');
  }
}

/** Marevo's own delivery goes out at the price of its quote, which the server checks. */
const hasQuote = (choices: CheckoutChoices): boolean => isDelivery(choices) && !isMerchantDelivery(choices);

/**
 * Compares the cart with the goods on screen: the server takes whatever it holds. Even a quote may be newer than these.
 */
async function compareCart(shown: Checkout, queries: QueryClient): Promise<void> {
  const { kind, choices } = shown;
  const [cart, pricing] = await Promise.all([getCartLive(), hasQuote(choices) ? undefined : readPricing(shown)]);
  // For other goods, the cart's version doesn't count: a promo code or points raise it for the same lines.
  const keyOf = (one: ConsumerCart) =>
    isPartsOrBuild(kind) ? checkoutCartKey(one, kind) : cartReviewKey({ items: one.items });
  const isSame = shown.cart && keyOf(cart) === keyOf(shown.cart);
  const now = { ...shown, cart, pricing };
  if (isSame && checkoutTotal(now, NO_OTHER_ORDER) === checkoutTotal(shown, NO_OTHER_ORDER)) return;
  const cartKey = checkoutCartKey(cart, kind);
  if (pricing) queries.setQueryData(cartPricingKey(cartKey), pricing);
  queries.setQueryData(cartQuery.queryKey, cart);
  // The key of other goods names no prices: what the same goods cost is asked for again.
  for (const queryKey of [cartPricingKey(cartKey), [...DELIVERY_QUOTES, cartKey]]) {
    void queries.invalidateQueries({ queryKey });
  }
  throw cartChange(cart, 'Your cart changed. Check the new total before continuing.');
}

/** Saves the new place, and the order goes there from now on: a second try must not save the place again. */
async function withSavedPlace(checkout: Checkout, queries: QueryClient): Promise<CheckoutFacts> {
  const { places, choose } = checkout;
  const placeId = await addPlace(checkout.choices.newPlace, places.saved).catch((cause) => {
    // The server refused the place, or its answer was lost; the order was not sent yet.
    if (isInDoubt(cause)) {
      throw new Error('The new place may not be saved yet, and nothing was ordered. Try again.', { cause });
    }
    throw cause instanceof ApiError ? new Error(serverMessage(cause, 'Could not save this place.'), { cause }) : cause;
  });
  const saved = { type: 'placeSaved', placeId } as const;
  await readNow(queries, savedLocationsQuery).catch(() => undefined);
  choose(saved);
  const choices = checkoutChoices(checkout.choices, saved);
  return { ...checkout, choices, request: deliveryRequest(choices, { doorPoint: places.point }) };
}

const NO_OTHER_ORDER: OrderProgress = { isRunning: false, knowsFoodInFlight: true, isUnclear: false };

/** The order with a new price for its delivery. Fails if that is not the price on screen. */
async function withFreshQuote(order: CheckoutFacts, shown: Checkout, queries: QueryClient): Promise<CheckoutFacts> {
  const { request, cartKey, kind, choices } = order;
  if (!request) return order;
  const fresh = { ...order, quote: await quoteDelivery(request) };
  const priceOf = (facts: CheckoutFacts) =>
    kind === 'food' ? foodQuoteKey(facts.quote, isMerchantDelivery(choices)) : checkoutTotal(facts, NO_OTHER_ORDER);
  if (canOrder(fresh, NO_OTHER_ORDER) && priceOf(fresh) === priceOf(shown)) return fresh;
  queries.setQueryData(deliveryQuoteQuery(cartKey, request).queryKey, fresh.quote);
  throw new Error('The delivery price changed or could not be checked. Review it again.');
}
