import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { addCartItem, type ConsumerCart, type NewCartItem } from '../api/calls/cart';
import { serverMessage } from '../api/serverMessage';
import { cartQuery } from './cartQuery';

/** Puts an offer into the customer's cart. After a lost answer the cart tells whether it is there. */
export async function addOffer(queries: QueryClient, item: NewCartItem): Promise<void> {
  const { merchant_product_id: offerId, quantity } = item;
  const before = piecesOf(offerId, queries.getQueryData(cartQuery.queryKey));
  const isInCart = async () => {
    const cart = await queries.fetchQuery({ ...cartQuery, staleTime: 0 });
    return before !== undefined && piecesOf(offerId, cart) === before + quantity;
  };
  await addCartItem(item).catch((error) => arrivedAnyway(error, isInCart, isOutcomeOpen));
  void queries.invalidateQueries({ queryKey: cartQuery.queryKey });
}

/** Undefined while nobody knows what the cart holds. */
const piecesOf = (offerId: string, cart: ConsumerCart | undefined): number | undefined =>
  cart && (cart.items ?? []).reduce((sum, item) => sum + (item.merchant_product_id === offerId ? item.quantity : 0), 0);

export const additionProblem = (error: unknown, otherwise: string): string =>
  isOutcomeOpen(error)
    ? 'We could not confirm the addition. Check your cart before adding more.'
    : serverMessage(error, otherwise);
