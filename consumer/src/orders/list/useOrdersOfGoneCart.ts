import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { cartQuery, filledCart } from '../../cart/cartQuery';
import { ordersQuery } from '../ordersQuery';

/** A cart that is gone may have become an order on the customer's own phone: the list of orders counts as old then. */
export function useOrdersOfGoneCart(): void {
  const queries = useQueryClient();
  const { data: cartId } = useQuery({ ...cartQuery, enabled: false, select: filledCart });
  const last = useRef(cartId);
  useEffect(() => {
    if (last.current && last.current !== cartId) void queries.invalidateQueries({ queryKey: ordersQuery.queryKey });
    last.current = cartId;
  }, [queries, cartId]);
}
