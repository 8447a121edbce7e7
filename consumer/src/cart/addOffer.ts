import { ApiError, readNow } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { addCartItem, type ConsumerCart, type NewCartItem } from '../api/calls/cart';
import { serverMessage } from '../api/serverMessage';
import { cartWork } from './CartWork';
import { CART_FRESH_MS, cartQuery } from './cartQuery';

/** Puts an offer into the customer's cart. After a lost answer the cart tells whether it is there. */
export async function addOffer(queries: QueryClient, item: NewCartItem): Promise<void> {
  const { merchant_product_id: offerId, quantity } = item;
  await cartWork(queries).settled();
  const held = knownCart(queries);
  const isInCart = async () => {
    const cart = await readNow(queries, cartQuery);
    return held !== undefined && piecesOf(offerId, cart) === piecesOf(offerId, held) + quantity;
  };
  try {
    await addCartItem(item).catch((error) => arrivedAnyway(error, isInCart, isAdditionOpen));
  } finally {
    // Also where the cart is being read for the first time, which may answer without it.
    readNow(queries, cartQuery).catch(() => undefined);
  }
}

/** The cart, if it was read just now. Compared with an older one, what somebody else has added would look like ours. */
function knownCart(queries: QueryClient): ConsumerCart | undefined {
  const cart = queries.getQueryCache().find<ConsumerCart>({ queryKey: cartQuery.queryKey });
  return cart?.isStaleByTime(CART_FRESH_MS) ? undefined : cart?.state.data;
}

export const piecesOf = (offerId: string, { items }: ConsumerCart): number =>
  (items ?? []).reduce((sum, item) => sum + (item.merchant_product_id === offerId ? item.quantity : 0), 0);

/** Whether it may have been added all the same. Unlike elsewhere, "too many calls" means that it was not. */
export const isAdditionOpen = (error: unknown): boolean =>
  isOutcomeOpen(error) && !(error instanceof ApiError && error.status === 429);

export const additionProblem = (error: unknown, otherwise: string): string =>
  isAdditionOpen(error)
    ? 'We could not confirm the addition. Check your cart before adding more.'
    : serverMessage(error, otherwise);
