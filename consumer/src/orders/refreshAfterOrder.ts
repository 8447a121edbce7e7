import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { usedBasketQuery } from '../cart/browseCart/browseBasket';
import { cartQuery } from '../cart/cartQuery';
import { cartWork } from '../cart/changes/CartWork';
import { DELIVERY_PINS, ordersQuery } from './ordersQuery';

function refresh(queries: QueryClient, ...changed: QueryKey[]): void {
  for (const queryKey of [ordersQuery.queryKey, DELIVERY_PINS, ...changed])
    void queries.invalidateQueries({ queryKey });
}

/**
 * After an order that has taken the cart with it, or may have. If it is known which cart, the cart is read until that
 * one is gone.
 */
export function refreshAfterOrder(queries: QueryClient, orderedCartId?: string): void {
  refresh(queries, ...(orderedCartId ? [] : [cartQuery.queryKey]));
  if (orderedCartId) cartWork(queries).noteOrdered(orderedCartId);
}

/** What was bought second-hand is gone from the basket and the market. */
export const refreshAfterPurchase = (queries: QueryClient) =>
  refresh(queries, usedBasketQuery.queryKey, ['c2c-used'], ['c2c-used-item']);
