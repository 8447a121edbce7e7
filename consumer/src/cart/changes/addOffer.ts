import { readNow } from '@marevo/ui/client';
import { arrivedAnyway } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { addCartItem, type ConsumerCart, type NewCartItem } from '../../api/calls/cart';
import { captureSessionGuard } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { CART_FRESH_MS, cartQuery } from '../cartQuery';
import { cartWork, surelyIn } from './CartWork';
import { isAdditionUnclear } from './isAdditionUnclear';
import { withQuantity } from './withQuantity';

/** Puts an offer into the customer's cart. */
export const addOffer = (queries: QueryClient, item: NewCartItem): Promise<unknown> =>
  cartWork(queries).add(() => addOfferNow(queries, item), { isIn: surelyIn, offerId: item.merchant_product_id });

/** As `addOffer`, for what has its turn at the cart already. After a lost answer, the cart tells if it is there. */
export function addOfferNow(queries: QueryClient, item: NewCartItem): Promise<unknown> {
  const { merchant_product_id: offerId, quantity } = item;
  const isSameSession = captureSessionGuard();
  const held = knownCart(queries);
  const isInCart = async () => {
    if (!held || !isSameSession()) return false;
    return piecesOf(offerId, await readNow(queries, cartQuery)) === piecesOf(offerId, held) + quantity;
  };
  const { queryKey } = cartQuery;
  const before = queries.getQueryData(queryKey);
  // Shows the addition at once, unless the cart was read meanwhile: then it may hold it already.
  const showNow = () =>
    isSameSession() && queries.setQueryData(queryKey, (now) => (now === before ? withMore(now, item) : undefined));
  return addCartItem(item).then(showNow, (error) => arrivedAnyway(error, isInCart, isAdditionUnclear));
}

/**
 * The cart with more of what it holds already: a tap on "+" there sends the number on screen plus one, so that number
 * must be right. Each choice of options has a line of its own, and only the server knows which.
 */
function withMore(
  cart: ConsumerCart | undefined,
  { merchant_product_id: offerId, quantity, customization }: NewCartItem,
) {
  const line = cart?.items?.find((one) => one.merchant_product_id === offerId);
  const isPlain = !customization && !line?.customization?.length;
  return line && isPlain ? withQuantity(cart, line, line.quantity + quantity) : undefined;
}

/** The cart, if it was read just now. In an older one, what somebody else has added since would look like ours. */
function knownCart(queries: QueryClient): ConsumerCart | undefined {
  const cart = queries.getQueryCache().find<ConsumerCart>({ queryKey: cartQuery.queryKey });
  return cart?.isStaleByTime(CART_FRESH_MS) ? undefined : cart?.state.data;
}

export const piecesOf = (offerId: string, { items }: ConsumerCart): number =>
  (items ?? []).reduce((sum, item) => sum + (item.merchant_product_id === offerId ? item.quantity : 0), 0);

export const UNCONFIRMED_ADDITION = 'We could not confirm the addition. Check your cart before adding more.';

export const additionProblem = (error: unknown, otherwise: string): string =>
  isAdditionUnclear(error) ? UNCONFIRMED_ADDITION : serverMessage(error, otherwise);
