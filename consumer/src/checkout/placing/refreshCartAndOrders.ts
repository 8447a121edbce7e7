import type { QueryClient } from '@tanstack/react-query';
import { cartQuery } from '../../cart/cartQuery';
import { ordersQuery } from '../../orders/ordersQuery';

/** An order has taken the cart with it, or may have. */
export function refreshCartAndOrders(queries: QueryClient): void {
  for (const { queryKey } of [cartQuery, ordersQuery]) void queries.invalidateQueries({ queryKey });
}
